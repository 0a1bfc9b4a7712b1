/*
 * Draws a round picture of a person over a user icon. The icon is rendered in every case, so it
 * remains visible when there is no photo or while the photo loads.
 */
import { Image } from 'expo-image';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getFullImagePath } from '#/store/images';
import { Icon } from '../icons/Icon';
import { COLORS, colors } from '../theme/themeTokens';

type AvatarProps = {
  /** A full URL, or a path below the base URL of images. */
  photo?: string;
  /**
   * Diameter of the circle: 40 gives a corner radius of 20 and an icon of 24.
   */
  size: number;
  style?: StyleProp<ViewStyle>;
};

export function Avatar({ photo, size, style }: AvatarProps) {
  // Without a photo this is not a usable address, and the image is left out.
  const address = photo?.includes('http') ? photo : photo && getFullImagePath(photo);
  return (
    <View style={[styles.frame, { width: size, height: size, borderRadius: size / 2 }, style]}>
      <Icon name="User" size={size * 0.6} color={colors.textMuted} />
      {!!address && (
        <Image
          source={address}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          accessibilityLabel=""
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLORS.COLOR_384659,
  },
});
