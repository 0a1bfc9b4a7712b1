import { useText } from '#/localisation';
import type { PanelProps } from '#/player/controls/prompts/PlayerModal';
import type { OptionPanel } from '#/player/controls/useOptionLists';
import { useField } from '#/utils/observableRecord';
import { OptionSheet } from './OptionSheet';
import { useParts, usePlayer } from './parts';
import { useQualities } from './qualities';
import { filterSupportedAudioTracks } from './soundTracks';

type SheetProps = { kind: OptionPanel; onClose: () => void };

function TrackSheet({ kind, onClose }: SheetProps) {
  const { useOptionLists } = useParts();
  return <OptionSheet lists={useOptionLists(kind)} onClose={onClose} />;
}

function SoundSheet({ onClose }: Pick<SheetProps, 'onClose'>) {
  const { useOptionLists } = useParts();
  const tracks = useField(usePlayer().control$, 'audioTracks');
  const offered = filterSupportedAudioTracks(tracks).map(({ index }) => index);
  const lists = useOptionLists('AUDIO_TRACK').map((list) => ({
    ...list,
    options: list.options.filter(({ key }) => offered.includes(key)),
  }));
  return <OptionSheet lists={lists} onClose={onClose} />;
}

function QualitySheet({ onClose }: Pick<SheetProps, 'onClose'>) {
  return <OptionSheet lists={[useQualities()]} onClose={onClose} />;
}

/** As the service for reports knows them, with the keys of their texts. */
const issues = {
  BUFFERING_ISSUE: 'Buffering Issue',
  PLAYBACK_FAILURE: 'Playback Failure',
  RESOLUTION: 'Resolution Related',
  BLANK_SCREEN: 'Blank Screen',
  AUDIO: 'Audio Related',
};

function ReportForm({ onClose }: Pick<SheetProps, 'onClose'>) {
  const { TroubleshootModal } = useParts();
  const text = useText();
  const knownIssues = Object.entries(issues).map(([issueTypeName, name]) => ({
    issueTypeName,
    issueValue: text(name),
  }));
  return <TroubleshootModal knownIssues={knownIssues} onClose={onClose} />;
}

/** The lists fill the picture here. Failures are told as everywhere. */
export function Panel({ kind, onClose }: PanelProps) {
  const { InactivePlaybackPrompt, PlayerPanel } = useParts();
  switch (kind) {
    case 'VIDEO_TRACK':
      return <QualitySheet onClose={onClose} />;
    case 'AUDIO_TRACK':
      return <SoundSheet onClose={onClose} />;
    case 'PLAYBACK_SPEED':
    case 'TEXT_TRACK':
      return <TrackSheet kind={kind} onClose={onClose} />;
    case 'TROUBLESHOOT':
      return <ReportForm onClose={onClose} />;
    case 'INACTIVE_PLAYBACK':
      return <InactivePlaybackPrompt hasClock onContinue={onClose} />;
    default:
      return <PlayerPanel kind={kind} onClose={onClose} />;
  }
}
