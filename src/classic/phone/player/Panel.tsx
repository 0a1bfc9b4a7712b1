/*
 * Chooses what to show for each kind of player panel. Track and speed kinds pass through
 * `TrackSheet`, which adapts the player's own option lists, while quality takes its list from
 * `useQualities`. Both end in `OptionSheet`. Every branch hands `onClose` down, so the panel's
 * owner keeps control of closing.
 */
import { useText } from '#/localisation';
import type { PanelProps } from '#/player/controls/prompts/PlayerModal';
import type { OptionPanel } from '#/player/controls/useOptionLists';
import { useField } from '#/utils/observableRecord';
import { OptionSheet } from './OptionSheet';
import { useParts, usePlayer } from './parts';
import { useQualities } from './qualities';
import { filterSupportedAudioTracks } from './soundTracks';

type SheetProps = { kind: OptionPanel; onClose: () => void };

type TrackSheetProps = SheetProps & {
  /** Text key of the heading. */
  title?: string;
  /** The indexes of the tracks to show. Without it, all tracks are shown. */
  offered?: number[];
};

function TrackSheet({ kind, title, offered, onClose }: TrackSheetProps) {
  const text = useText();
  const { useOptionLists } = useParts();
  // A given `title` replaces the heading of every list of this kind.
  const lists = useOptionLists(kind).map((list) => ({
    title: title ? text(title) : list.title,
    options: list.options.filter(({ key }) => offered?.includes(key) ?? true),
  }));
  return <OptionSheet lists={lists} onClose={onClose} />;
}

function SoundSheet(props: SheetProps) {
  const tracks = useField(usePlayer().control$, 'audioTracks');
  // The filter works on tracks but the sheet on options, so the track's `index` has to equal the
  // option's `key`.
  const offered = filterSupportedAudioTracks(tracks).map(({ index }) => index);
  return <TrackSheet {...props} title="audioTrack" offered={offered} />;
}

function QualitySheet({ onClose }: Pick<SheetProps, 'onClose'>) {
  // Shows the fixed ladder of heights, not the stream's own tracks. `pictureFor` maps the choice
  // to a real track.
  return <OptionSheet lists={[useQualities()]} onClose={onClose} />;
}

/** The keys are the ids that the backend expects, the values are text keys. */
const CONTENT_PLAYBACK_ISSUES = {
  BUFFERING_ISSUE: 'Buffering Issue',
  PLAYBACK_FAILURE: 'Playback Failure',
  RESOLUTION: 'Resolution Related',
  BLANK_SCREEN: 'Blank Screen',
  AUDIO: 'Audio Related',
};

function ReportForm({ onClose }: Pick<SheetProps, 'onClose'>) {
  const { TroubleshootModal } = useParts();
  const text = useText();
  // The id stays untranslated and only the name is looked up: `AUDIO` gives `issueTypeName`
  // "AUDIO" and `issueValue` `text('Audio Related')`.
  const knownIssues = Object.entries(CONTENT_PLAYBACK_ISSUES).map(([issueTypeName, name]) => ({
    issueTypeName,
    issueValue: text(name),
  }));
  return <TroubleshootModal knownIssues={knownIssues} onClose={onClose} />;
}

/** Only contains the panels that differ from those in `src/player`, whose `PlayerPanel` shows the others. */
export function Panel({ kind, onClose }: PanelProps) {
  const { InactivePlaybackPrompt, PlayerPanel } = useParts();
  switch (kind) {
    case 'VIDEO_TRACK':
      return <QualitySheet onClose={onClose} />;
    case 'AUDIO_TRACK':
      return <SoundSheet kind={kind} onClose={onClose} />;
    case 'TEXT_TRACK':
      return <TrackSheet kind={kind} title="subTitle" onClose={onClose} />;
    case 'PLAYBACK_SPEED':
      return <TrackSheet kind={kind} onClose={onClose} />;
    case 'TROUBLESHOOT':
      return <ReportForm onClose={onClose} />;
    // Continuing to watch just closes the prompt.
    case 'INACTIVE_PLAYBACK':
      return <InactivePlaybackPrompt hasClock onContinue={onClose} />;
    default:
      return <PlayerPanel kind={kind} onClose={onClose} />;
  }
}
