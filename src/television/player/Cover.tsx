import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/components';
import { usePlayer } from '#/player/PlayerContext';
import { getFullImagePath } from '#/store/images';
import { edge } from '../parts/sizes';
import { TopSection } from './controls/TopSection';
import { Spinner } from './Spinner';

/** Stands over the video until it moves. */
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
  // Dim enough for the spinner and the title to be seen on it.
  picture: { opacity: 0.4 },
});
