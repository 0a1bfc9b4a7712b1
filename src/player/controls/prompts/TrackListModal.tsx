import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gaEvents } from '#/analytics';
import { COLORS, FONTS, IconButton, TickRow } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import { defaultSubtitleValue } from '../../constants';
import { usePlayer } from '../../PlayerContext';
import { scaled, scaledFont } from '../../scaled';
import type { AudioEntry, SubtitleEntry } from '../../types';
import { logPlayerEvent } from '../logPlayerEvent';
import { qualityTitle } from '../qualityTitle';

type ListProps<Entry> = {
  title: string;
  entries: Entry[];
  titleOf: (entry: Entry) => string;
  isChosen: (entry: Entry) => boolean;
  onChoose: (entry: Entry) => void;
};

function List<Entry extends { index: number }>(props: ListProps<Entry>) {
  const text = useText();
  const { entries, titleOf, isChosen, onChoose } = props;
  const title = text(props.title);
  return (
    <View role="radiogroup" aria-label={title}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {entries.map((entry) => (
        <TickRow
          key={entry.index}
          label={text(titleOf(entry))}
          ticked={isChosen(entry)}
          onPress={() => onChoose(entry)}
        />
      ))}
    </View>
  );
}

function QualityList() {
  const player = usePlayer();
  const { control$ } = player;
  const chosen = useField(control$, 'selectedVideoTrack');
  return (
    <List
      title="videoTrack"
      entries={useField(control$, 'videoTracks')}
      titleOf={qualityTitle}
      isChosen={({ height }) => (height || 0) === (chosen.height || 0)}
      onChoose={(entry) => {
        control$.set('selectedVideoTrack', entry);
        logPlayerEvent(player, gaEvents.PLAYER_VIDEO_QUALITY, {
          content_id: player.metaData.contentId,
          video_quality: entry.height ? `${entry.height}p` : 'auto',
        });
      }}
    />
  );
}

function SpeedList() {
  const player = usePlayer();
  const { control$ } = player;
  const chosen = useField(control$, 'selectedPlaybackSpeed');
  return (
    <List
      title="playBackSpeed"
      entries={useField(control$, 'playbackSpeed')}
      titleOf={({ title }) => title}
      isChosen={({ index }) => index === chosen.index}
      onChoose={(entry) => {
        control$.set('selectedPlaybackSpeed', entry);
        logPlayerEvent(player, gaEvents.PLAYER_SPEED_CHANGE, { playback_speed: entry.title });
      }}
    />
  );
}

type LanguageListProps = {
  title: string;
  from: 'audioTracks' | 'textTracks';
  to: 'selectedAudioTrack' | 'selectedTextTrack';
  event: string;
  /** What analytics calls the chosen language. */
  parameter: string;
};

function LanguageList({ title, from, to, event, parameter }: LanguageListProps) {
  const player = usePlayer();
  const { control$ } = player;
  const tracks: (AudioEntry | SubtitleEntry)[] = useField(control$, from);
  const chosen = useField(control$, to);
  return (
    <List
      title={title}
      entries={tracks}
      // A track without a name is told apart by its place, if there is another.
      titleOf={({ title: name, language, index }) => {
        if (language === defaultSubtitleValue.language) return 'off';
        return name || language || (tracks.length === 1 ? 'originalAudio' : String(index));
      }}
      isChosen={({ language }) => language === chosen.value}
      onChoose={({ language, title: name }) => {
        control$.set(to, { type: 'language', value: language });
        logPlayerEvent(player, event, { [parameter]: name });
      }}
    />
  );
}

const audioList = (
  <LanguageList
    title="audio"
    from="audioTracks"
    to="selectedAudioTrack"
    event={gaEvents.PLAYER_AUDIO_CHANGE}
    parameter="audio_language"
  />
);

const subtitleList = (
  <LanguageList
    title="subtitle"
    from="textTracks"
    to="selectedTextTrack"
    event={gaEvents.PLAYER_SUBTITLE_CHANGE}
    parameter="subtitle_language"
  />
);

const lists = {
  VIDEO_TRACK: <QualityList />,
  PLAYBACK_SPEED: <SpeedList />,
  AUDIO_TRACK: audioList,
  TEXT_TRACK: subtitleList,
  AUDIO_AND_TEXT_TRACK: (
    <>
      {audioList}
      {subtitleList}
    </>
  ),
};

type TrackListModalProps = { kind: keyof typeof lists; onClose: () => void };

/** What can be chosen from, beside the picture. A choice counts at once and leaves the list open. */
export function TrackListModal({ kind, onClose }: TrackListModalProps) {
  const text = useText();
  const { top, right, bottom } = useSafeAreaInsets();
  return (
    <View style={styles.layer}>
      {/* Not for the keyboard or a screen reader, which have the cross. */}
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.outside} />
      <View style={[styles.panel, { paddingTop: top, paddingRight: right }]}>
        <ScrollView contentContainerStyle={{ paddingBottom: bottom + scaled(16) }}>
          {lists[kind]}
        </ScrollView>
        <IconButton
          size={ICON}
          icon="Close"
          label={text('close')}
          preferredFocus
          onPress={onClose}
          style={[styles.close, { top: top + scaled(6), right: right + scaled(10) }]}
        />
      </View>
    </View>
  );
}

const ICON = scaled(24);

const styles = StyleSheet.create({
  layer: { flex: 1, flexDirection: 'row' },
  outside: { flex: 1 },
  panel: {
    width: '36%',
    minWidth: scaled(280),
    borderLeftWidth: 1,
    borderLeftColor: COLORS.COLOR_FFFFFF33,
    backgroundColor: COLORS.COLOR_091E38E5,
  },
  title: {
    paddingTop: scaled(16),
    paddingBottom: scaled(6),
    paddingHorizontal: scaled(16),
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: scaledFont(20),
  },
  close: { position: 'absolute', margin: 0 },
});
