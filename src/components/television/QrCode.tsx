/*
 * Shows a QR code in a square frame whose size doesn't depend on the picture.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { getFullImagePath } from '#/store/images';
import { normalize } from '../theme/scaling';
import { colors } from '../theme/themeTokens';

type QrCodeProps = {
  /** Without a picture the frame is empty, so the layout doesn't change when the picture arrives. */
  picture?: string;
  /**
   * Screen readers read it in place of the picture.
   */
  label?: string;
};

export const QrCode = ({ picture, label }: QrCodeProps) => (
  <View style={styles.frame}>
    {!!picture && (
      <Image
        source={getFullImagePath(picture)}
        accessibilityLabel={label}
        contentFit="contain"
        style={styles.picture}
      />
    )}
  </View>
);

/**
 * The padding leaves 420 - 2 × 20 = 380 for the code, before scaling. Scanners need such a plain
 * margin around it.
 */
const styles = StyleSheet.create({
  frame: {
    width: normalize(420),
    height: normalize(420),
    alignSelf: 'center',
    padding: normalize(20),
    borderRadius: normalize(25),
    backgroundColor: colors.light,
  },
  picture: { flex: 1 },
});
