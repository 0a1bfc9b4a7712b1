import { StyleSheet, Text, View } from 'react-native';
import { colors, FONTS, normalize } from '#/components';
import { useText } from '#/localisation';
import type { EpgEvent } from '#/services/readers/channel';
import { formatProgrammeTime } from '#/utils/dates';
import { textSizes } from '../../parts/sizes';

/** A programme with less visible width than this shows its text only while it has the focus. */
const LEAST_ROOM = normalize(120);
/** If the focused programme has no room for its title, its text gets this width and covers the next programmes. */
const FOCUSED_WIDTH = normalize(360);

const PADDING = normalize(16);
/** An estimate, because devices only measure a text after they have drawn it. */
const widthOf = (title: string) => 0.6 * textSizes.small * title.length + 2 * PADDING;

const BORDER = normalize(3);

type ProgrammeWordsProps = {
  title: string;
  programme?: EpgEvent;
  isFocused: boolean;
  width: number;
  /** `seenFrom` and `seenTo` are the edges of the guide's visible part, relative to the left edge of the programme. */
  seenFrom: number;
  seenTo: number;
};

/** If the beginning of the programme is scrolled out of view, the text moves to the visible part. */
export function ProgrammeWords({
  title,
  programme,
  isFocused,
  width,
  seenFrom,
  seenTo,
}: ProgrammeWordsProps) {
  const text = useText();
  const hidden = Math.max(0, Math.min(seenFrom, width - LEAST_ROOM));
  const room = width - hidden;
  if (room < LEAST_ROOM && !isFocused) return null;
  const isWidened = isFocused && room < Math.min(FOCUSED_WIDTH, widthOf(title));
  const color = isFocused ? colors.textOnLight : colors.text;
  return (
    <View
      style={[
        styles.words,
        isWidened
          ? [styles.widened, { left: Math.min(hidden, seenTo - FOCUSED_WIDTH) }]
          : { left: hidden },
      ]}
    >
      <Text numberOfLines={1} style={[styles.title, { color }]}>
        {title}
      </Text>
      {programme && (
        <Text numberOfLines={1} style={[styles.time, { color }]}>
          {formatProgrammeTime(programme.eventStartUtc, programme.eventEndUtc, text)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  words: {
    position: 'absolute',
    right: 0,
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: PADDING,
  },
  widened: {
    right: 'auto',
    width: FOCUSED_WIDTH,
    height: 'auto',
    // Moves the border of the text onto that of the programme. Otherwise the viewer would see two lines side by side.
    top: -BORDER,
    bottom: -BORDER,
    marginLeft: -BORDER,
    borderWidth: BORDER,
    borderRadius: normalize(8),
    borderColor: colors.light,
    backgroundColor: colors.highlight,
  },
  title: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.small },
  time: { fontFamily: FONTS.ROBOTO_REGULAR, fontSize: textSizes.tiny },
});
