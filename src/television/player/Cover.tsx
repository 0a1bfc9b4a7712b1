import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/components';
import { usePlayer } from '#/player/PlayerContext';
import { getFullImagePath } from '#/store/images';
import { edge } from '../parts/sizes';
import { TopSection } from './controls/TopSection';
import { Spinner } from './Spinner';

/** Covers the video until playback has started. */
export function Cover({ picture }: { picture?: string }) {
  const { metaData } = usePlayer();
  return (
    <View style={styles.cover}>
      <Image
        source={getFullImagePath(picture) ?? metaData.posterUrl}
        accessibilityLabel=""
        contentFit="cover"
        style={[StyleSheet.absoluteFill, styles.picture]}
      />
      <TopSection />
      <Spinner />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    paddingHorizontal: edge.x,
    paddingVertical: edge.y,
    backgroundColor: colors.background,
  },
  // Dimmed, so that the text and the spinner are readable on any picture.
  picture: { opacity: 0.4 },
});
