import { useText } from '#/localisation';
import type { PanelProps } from '#/player/controls/prompts/PlayerModal';
import type { OptionPanel } from '#/player/controls/useOptionLists';
import { OptionSheet } from './OptionSheet';
import { useParts } from './parts';
import { useQualities } from './qualities';

type SheetProps = { kind: OptionPanel; onClose: () => void };

function TrackSheet({ kind, onClose }: SheetProps) {
  const { useOptionLists } = useParts();
  return <OptionSheet lists={useOptionLists(kind)} onClose={onClose} />;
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
    case 'PLAYBACK_SPEED':
    case 'AUDIO_TRACK':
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
