import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import { COLORS, colors, normalize, ProgressBar, typography } from '#/components';

type TileCaptionProps = {
  title?: string;
  detail?: string;
  /** How much of the film or episode was watched, in percent. */
  progress?: number;
  /** The picture has the film's name on its left half. A gradient hides that half, so the name isn't shown twice. */
  isOnCover?: boolean;
};

export const TileCaption = ({ title, detail, progress, isOnCover = false }: TileCaptionProps) => (
  <>
    {isOnCover && (
      <LinearGradient
        colors={[COLORS.COLOR_000000, COLORS.COLOR_00000000]}
        locations={[0.5, 0.8]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    )}
    <LinearGradient
      // Many pictures have text printed at the bottom. The gradient hides it, so that the caption can be read.
      colors={[COLORS.COLOR_00000000, COLORS.COLOR_000000CC, COLORS.COLOR_000000D9]}
      locations={[0.1, 0.5, 1]}
      style={[StyleSheet.absoluteFill, styles.words]}
    >
      {!!detail && (
        <Text numberOfLines={2} style={styles.detail}>
          {detail}
        </Text>
      )}
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </LinearGradient>
    {progress !== undefined && <ProgressBar progress={progress} />}
  </>
);

const styles = StyleSheet.create({
  words: { justifyContent: 'flex-end', padding: normalize(14), paddingBottom: normalize(16) },
  title: typography.strong,
  detail: {
    ...typography.hint,
    color: colors.textSoft,
  },
});
