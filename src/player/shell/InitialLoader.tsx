import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, colors, IconButton, Loader } from '#/components';
import { useText } from '#/localisation';
import { getFullImagePath } from '#/store/images';
import { usePlayer } from '../PlayerContext';
import { ICON, scaled } from '../scaled';
import { TitleInfo } from './TitleInfo';

/** A gradient that darkens the upper and lower edge of the picture, so that texts and buttons on it are readable. */
export const overlayColors = [
  COLORS.COLOR_030A1AB2,
  COLORS.COLOR_00000000,
  COLORS.COLOR_00000000,
  COLORS.COLOR_030A1AB2,
] as const;

/** Covers the video until playback starts. */
export function InitialLoader({ coverImage }: { coverImage?: string }) {
  const text = useText();
  const { metaData, videoType, onBackPress } = usePlayer();
  const { left, right } = useSafeAreaInsets();
  const picture = getFullImagePath(coverImage) ?? metaData.posterUrl;
  return (
    <View style={styles.cover}>
      {!!picture && (
        <Image
          source={picture}
          accessibilityLabel=""
          contentFit="contain"
          style={[StyleSheet.absoluteFill, styles.picture]}
        />
      )}
      <LinearGradient colors={overlayColors} style={StyleSheet.absoluteFill} />
      <Loader overlay={false} color={colors.accent} style={StyleSheet.absoluteFill} />
      {videoType === 'vod' && (
        <View style={[styles.header, { marginLeft: left, marginRight: right }]}>
          <IconButton size={ICON} icon="BackArrow" label={text('back')} onPress={onBackPress} />
          <TitleInfo metaData={metaData} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Dims the picture, so that the spinner can be seen on it.
  picture: { opacity: 0.45 },
  cover: { flex: 1, backgroundColor: colors.background },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: scaled(16),
    paddingTop: scaled(16),
    paddingHorizontal: scaled(20),
  },
});
