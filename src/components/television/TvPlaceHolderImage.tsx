import { Image } from 'expo-image';
import { imageAssets } from '#/assets/images';
import platformFlags from '#/platform/flags';
import { imageUrlConfig } from '#/store/images';
import { PlaceHolderImage, type PlaceHolderImageProps } from '../pictures/PlaceHolderImage';
import { normalize } from '../theme/scaling';

const logoOf = (width: number) => (
  <Image
    source={imageAssets.MIVOLOGO}
    accessibilityLabel=""
    contentFit="contain"
    style={{ width: normalize(width), height: normalize(width / 4), opacity: 0.5 }}
  />
);
const logo = logoOf(80);
const smallLogo = logoOf(30);

/** A picture of the catalogue on a television, which has about two pixels for every unit of its layout. */
export function TvPlaceHolderImage(props: PlaceHolderImageProps) {
  const separator = platformFlags.isAndroidTv
    ? ',f_webp,q_auto,fl_lossy/'
    : imageUrlConfig.getURL().pixoralUrlParams;
  return (
    <PlaceHolderImage
      ownLogo={props.header || props.topcast ? smallLogo : logo}
      {...props}
      request={{ scale: 2, separator }}
    />
  );
}
