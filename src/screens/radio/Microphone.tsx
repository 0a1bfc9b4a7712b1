/*
 * Draws the radio's play button as a microphone and scales it to the window. The measures are
 * written for a drawing 345 units high, and `Microphone` multiplies each of them by one `unit`, so
 * the proportions stay the same at every size. The playback state comes in from outside: it picks
 * the border colour, the sign, the label and whether the `SoundBars` are lit. The component holds
 * no state of its own and hands presses to `onPress`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ActivityIndicator, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Button, COLORS, colors, FONTS, Icon, normalize, PlaceHolderImage } from '#/components';
import { RADIO } from '#/constants/radio';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import type { RadioStation } from '#/services/radio';
import type { Radio } from './useRadio';

/**
 * The vertical measures below have to fit into this height: the stand ends at 140 + 158 = 298,
 * where the stem starts; the stem ends at 298 + 40 = 338, where the foot starts; and the foot ends
 * at 340.
 */
const DESIGN_HEIGHT = 345;
/** The largest part of the window's height that the microphone takes. */
const SHARE = { upright: 0.43, wide: 0.36 };
/**
 * A tablet may enlarge the drawing by up to 1.6, as far as the share of the window's height
 * allows.
 */
const LARGEST = platformFlags.isTab ? 1.6 : 1;

interface MicrophoneProps {
  station: RadioStation;
  state: Radio['state'];
  onPress: () => void;
}

/**
 * The play button, in the shape of a microphone that is lit while the station plays. Its texts belong to the drawing and
 * don't grow with the system's letters; `StationChips` shows them, too.
 */
export function Microphone({ station, state, onPress }: MicrophoneProps) {
  const text = useText();
  const { width, height } = useWindowDimensions();
  // A window wider than it is high gets the smaller share, which leaves more of its scarce height
  // to the rest of the screen.
  const share = width > height ? SHARE.wide : SHARE.upright;
  // The smaller of two heights wins, divided by the design height. If `normalize(345)` gives 345,
  // a phone window 360 high and wider than that allows 360 × 0.36 = 129.6, so `unit` is about
  // 0.376 and the panel is 190 × 0.376 ≈ 71 wide. In an upright window 900 high the share would
  // allow 387, so 345 wins and `unit` is 1.
  const unit = Math.min(normalize(DESIGN_HEIGHT) * LARGEST, height * share) / DESIGN_HEIGHT;
  const { radioName, stationNumber, radioNumber, thumbnailImage, boxCoverImage } = station;
  const isPlaying = state === 'playing';
  // Buffering has a mixed look: the label already says "pause" and a spinner replaces the sign,
  // but the microphone isn't lit until the station plays.
  const isBusy = state === 'buffering';
  const outline = {
    borderWidth: 2 * unit,
    borderColor: isPlaying ? colors.light : colors.lineStrong,
  };
  // The stem and the foot are thin filled views without a border, so they take the outline's
  // colour as their background to change together with it.
  const line = { backgroundColor: outline.borderColor };
  // Font sizes follow `unit` as well; otherwise the words would outgrow their part of the capsule.
  // That part is 118 high and the picture 166, which makes up the capsule's 284.
  const sized = (fontSize: number) => ({ fontSize: fontSize * unit });

  return (
    <Button
      aria-label={`${text(isPlaying || isBusy ? 'pause' : 'play')} ${radioName}`}
      aria-busy={isBusy}
      onPress={onPress}
      style={[
        styles.panel,
        { width: 190 * unit, height: DESIGN_HEIGHT * unit, borderRadius: 95 * unit },
      ]}
    >
      <View
        style={[
          outline,
          styles.stand,
          {
            top: 140 * unit,
            width: 184 * unit,
            height: 158 * unit,
            borderBottomLeftRadius: 92 * unit,
            borderBottomRightRadius: 92 * unit,
          },
        ]}
      />
      <View style={[line, styles.part, { top: 298 * unit, width: 2 * unit, height: 40 * unit }]} />
      <View style={[line, styles.part, { top: 338 * unit, width: 60 * unit, height: 2 * unit }]} />

      <View
        style={[
          outline,
          styles.capsule,
          { width: 160 * unit, height: 284 * unit, borderRadius: 80 * unit },
        ]}
      >
        <View style={[styles.words, { height: 118 * unit, paddingTop: 16 * unit, gap: 2 * unit }]}>
          <SoundBars unit={unit} isLit={isPlaying} />
          <Text allowFontScaling={false} style={[styles.caption, sized(11)]}>
            {`${RADIO} ${radioNumber}`}
          </Text>
          <Text allowFontScaling={false} numberOfLines={1} style={[styles.name, sized(15)]}>
            {radioName}
          </Text>
          <Text allowFontScaling={false} style={[styles.name, sized(28)]}>
            {stationNumber}
          </Text>
        </View>
        <PlaceHolderImage
          source={{ uri: thumbnailImage || boxCoverImage }}
          resizeMode="cover"
          style={{ width: 160 * unit, height: 166 * unit }}
        />
        {isPlaying && <LinearGradient colors={glow} style={StyleSheet.absoluteFill} />}
        <View
          style={[
            styles.sign,
            { bottom: 14 * unit, width: 44 * unit, height: 44 * unit, borderRadius: 22 * unit },
          ]}
        >
          {isBusy ? (
            <ActivityIndicator color={colors.text} />
          ) : (
            <Icon name={isPlaying ? 'Pause' : 'Play'} filled size={22 * unit} />
          )}
        </View>
      </View>
    </Button>
  );
}

/**
 * Heights in design units. The highest, 26, equals the height of the row in `SoundBars`, so a
 * higher bar would stick out. Unlit bars all shrink to 3, which is also their width.
 */
const BARS = [8, 16, 24, 13, 20, 26, 16, 22, 10];

function SoundBars({ unit, isLit }: { unit: number; isLit: boolean }) {
  return (
    <View style={[styles.bars, { height: 26 * unit, gap: 3 * unit }]}>
      {BARS.map((height, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change
          key={index}
          style={{
            width: 3 * unit,
            height: (isLit ? height : 3) * unit,
            borderRadius: 2 * unit,
            backgroundColor: isLit ? COLORS.COLOR_C90E0E : colors.surfaceHigh,
          }}
        />
      ))}
    </View>
  );
}

const glow = [COLORS.COLOR_FFFFFF4D, COLORS.TRANSPARENT, COLORS.COLOR_FFFFFF4D] as const;

/**
 * `stand` and `part` set no horizontal position; the panel's `alignItems` centres them. `stand`
 * has no top border, which leaves the holder open above, and the capsule's `overflow` cuts the
 * picture to its round ends.
 */
const styles = StyleSheet.create({
  panel: { alignSelf: 'center', alignItems: 'center' },
  part: { position: 'absolute' },
  stand: { position: 'absolute', borderTopWidth: 0 },
  capsule: { alignItems: 'center', overflow: 'hidden', backgroundColor: COLORS.COLOR_101519 },
  words: { alignItems: 'center', justifyContent: 'center', alignSelf: 'stretch' },
  caption: { color: COLORS.COLOR_FFFFFFE5, fontFamily: FONTS.ROBOTO_REGULAR },
  name: { color: colors.text, fontFamily: FONTS.ROBOTO_BOLD },
  bars: { flexDirection: 'row', alignItems: 'center' },
  sign: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.shade,
  },
});
