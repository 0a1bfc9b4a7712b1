import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { onConnectionBack } from '#/platform/network';
import { imageUrlConfig } from '#/store/images';
import { normalize, normalizeHeight } from '../theme/scaling';
import { colors, typography } from '../theme/themeTokens';
import { PlaceholderLogo } from './PlaceholderLogo';
import { type PictureSource, requestUrl } from './requestUrl';

const contentFits = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

export type PlaceHolderImageProps = {
  source?: PictureSource;
  /** If width and height are numbers, the picture is also requested in that size from the resizing service. */
  style?: StyleProp<ViewStyle>;
  resizeMode?: keyof typeof contentFits;
  /** For small pictures in rows and headers: the placeholder has a small logo and no background colour. */
  header?: boolean;
  /** For channel logos and portraits: the placeholder has a small logo. */
  topcast?: boolean;
  /** For banners: the placeholder is the tenant's logo in a large size. Without a tenant's logo it is empty. */
  bannerCard?: boolean;
  placeholderBG?: string;
  /** Shown as text when the picture is missing or fails to load. */
  title?: string;
  /** Leave this out when a text beside the picture says the same. */
  'aria-label'?: string;
  /** Passed to `requestUrl`, which asks the backend for a picture of the right size. Televisions need other values. */
  request?: { scale: number; separator: string };
};

export function PlaceHolderImage({
  source = {},
  style,
  resizeMode = 'contain',
  header = false,
  topcast = false,
  bannerCard = false,
  placeholderBG = header ? undefined : colors.picture,
  title,
  'aria-label': label = '',
  request,
}: PlaceHolderImageProps) {
  const size = StyleSheet.flatten([styles.frame, style]);
  const address = requestUrl(source, size, { ...imageUrlConfig.getURL(), ...request });
  const [loadedAddress, setLoadedAddress] = useState<string>();
  const [failedAddress, setFailedAddress] = useState<string>();
  const isLoaded = !!address && loadedAddress === address;
  const hasFailed = !!address && failedAddress === address;
  useEffect(() => {
    if (hasFailed) return onConnectionBack(() => setFailedAddress(undefined));
  }, [hasFailed]);
  const logoSize = header || topcast ? 'small' : bannerCard ? 'banner' : 'regular';

  return (
    <View style={[styles.frame, { backgroundColor: placeholderBG }, style]}>
      {title && (hasFailed || !address) ? (
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
      ) : (
        !isLoaded && <PlaceholderLogo size={logoSize} />
      )}
      {!!address && !hasFailed && (
        <Image
          source={address}
          accessibilityLabel={label}
          contentFit={contentFits[resizeMode]}
          transition={200}
          onLoad={() => setLoadedAddress(address)}
          onError={() => setFailedAddress(address)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: normalize(100),
    height: normalizeHeight(80),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  title: {
    ...typography.label,
    padding: normalize(8),
    color: colors.textSoft,
    textAlign: 'center',
  },
});
