import { StyleSheet, View } from 'react-native';
import { GradientButton, normalize, ProgressBar, twoToneGradient, useTheme } from '#/components';
import type { Resume } from '#/flows/title/useResume';
import { useWatchLabel } from '#/flows/title/useWatchLabel';
import platformFlags from '#/platform/flags';
import type { ContentMeta } from '#/services/readers/title';

interface PlayButtonProps {
  contentData: ContentMeta;
  resume: Resume;
  isBusy: boolean;
  onPress: () => void;
}

export function PlayButton({ contentData, resume, isBusy, onPress }: PlayButtonProps) {
  const label = useWatchLabel(contentData, resume);
  const { headingsColor } = useTheme();
  return (
    <View style={styles.place}>
      <GradientButton
        icon="Play"
        text={label}
        colors={twoToneGradient}
        loading={isBusy}
        onPress={onPress}
        style={styles.button}
        textStyle={!!headingsColor && { color: headingsColor }}
      />
      {resume.progress > 0 && (
        <View style={styles.progress}>
          <ProgressBar progress={resume.progress} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  /** The button fills a line on phones. In wider windows the other buttons fit beside it. */
  place: { flexGrow: 1, flexBasis: normalize(280), alignSelf: 'flex-start' },
  button: { minHeight: normalize(platformFlags.isTab ? 56 : 48), borderRadius: normalize(8) },
  // Positioned in the gap below the button, so that the layout doesn't shift when the watch history arrives.
  progress: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -normalize(10),
    height: normalize(4),
    borderRadius: normalize(2),
    overflow: 'hidden',
  },
});
