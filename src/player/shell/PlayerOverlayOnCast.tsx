/*
 * Covers the video with a dimmed poster and a text about the connection while playback runs on
 * another screen. `useOtherScreen` decides whether there is one; any value other than 'AirPlay'
 * gets the Chromecast text.
 */
import { Image } from 'expo-image';
import { StyleSheet, Text, View } from 'react-native';
import { colors, typography } from '#/components';
import { useText } from '#/localisation';
import { useOtherScreen } from '../casting/useOtherScreen';
import { usePlayer } from '../PlayerContext';
import { playerTextSizes, scaled } from '../scaled';

export function PlayerOverlayOnCast() {
  const text = useText();
  const { metaData } = usePlayer();
  const otherScreen = useOtherScreen();
  if (!otherScreen) return null;
  return (
    <View style={styles.cover}>
      <Image
        source={metaData.posterUrl}
        accessibilityLabel=""
        contentFit="cover"
        style={[StyleSheet.absoluteFill, styles.picture]}
      />
      <Text style={styles.receiver}>
        {text(otherScreen === 'AirPlay' ? 'airplay_connected' : 'chromecastConnected')}
      </Text>
    </View>
  );
}

/**
 * The picture fills the cover without taking part in its layout, so only the text is centred. Its
 * bottom margin counts in the centring and moves it up by half, `scaled(60)`.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.background,
  },
  picture: { opacity: 0.2 },
  receiver: {
    ...typography.label,
    // Leaves room for the play button in the middle.
    marginBottom: scaled(120),
    fontSize: playerTextSizes.regular,
  },
});
