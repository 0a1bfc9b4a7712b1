import { StyleSheet, View } from 'react-native';
import { GradientButton, normalize, ProgressBar, twoToneGradient } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import type { Resume } from '#/flows/title/useResume';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import type { ContentMeta } from '#/services/content';
import { useAppSelector } from '#/store';
import { selectAccess } from '#/store/selectors';

interface PlayButtonProps {
  contentData: ContentMeta;
  resume: Resume;
  isBusy: boolean;
  onPress: () => void;
}

/** "Watch Now", "Rent Now", or where the viewer goes on: "Resume S2 E3". */
function useLabel(contentData: ContentMeta, resume: Resume) {
  const text = useText();
  const access = useAppSelector(selectAccess(contentData));
  const isSeries = contentData.contentType === V3_CONTENT_TYPE.SERIES;
  if (access === 'buyTitle') return text(isSeries ? 'watch' : 'rent_now');
  if (!resume.isResumeContent) return text('watch');
  const { seasonNumber, episodeNo } = resume.recentContentWatched ?? {};
  return [text('resume'), seasonNumber && `S${seasonNumber}`, episodeNo && `E${episodeNo}`]
    .filter(Boolean)
    .join(' ');
}

export function PlayButton({ contentData, resume, isBusy, onPress }: PlayButtonProps) {
  const label = useLabel(contentData, resume);
  return (
    <View style={styles.place}>
      <GradientButton
        icon="Play"
        text={label}
        colors={twoToneGradient}
        loading={isBusy}
        onPress={onPress}
        style={styles.button}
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
  /** Fills its line; the other actions join it where there is room. */
  place: { flexGrow: 1, flexBasis: normalize(280), alignSelf: 'flex-start' },
  button: { minHeight: normalize(platformFlags.isTab ? 56 : 48), borderRadius: normalize(8) },
  // In the gap below the button, so that nothing moves when the history comes.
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
