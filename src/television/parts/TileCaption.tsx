import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import { COLORS, colors, normalize, ProgressBar, typography } from '#/components';

type TileCaptionProps = {
  title?: string;
  detail?: string;
  /** How much of the film or episode was watched, in percent. */
  progress?: number;
};

export const TileCaption = ({ title, detail, progress }: TileCaptionProps) => (
  <>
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
