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
  /** Its numbers for width and height are also the size asked for. */
  style?: StyleProp<ViewStyle>;
  resizeMode?: keyof typeof contentFits;
  /** For small pictures in rows and headers: a small logo and no colour behind it. */
  header?: boolean;
  /** For channel logos and faces: a small logo. */
  topcast?: boolean;
  /** For banners: the tenant's logo large, or none. */
  bannerCard?: boolean;
  placeholderBG?: string;
  /** Written where the picture would be when there is none. */
  title?: string;
  /** For screen readers, when it shows what stands nowhere else. */
  'aria-label'?: string;
  /** Laid over the settings with which the resizing service is asked. */
  request?: { scale: number; separator: string };
};

/** A picture of the catalogue, with a faint logo in its place until it is there. */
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
