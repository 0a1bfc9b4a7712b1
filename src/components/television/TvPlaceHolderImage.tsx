import { PixelRatio } from 'react-native';
import platformFlags from '#/platform/flags';
import { imageUrlConfig } from '#/store/images';
import { PlaceHolderImage, type PlaceHolderImageProps } from '../pictures/PlaceHolderImage';

/** A picture from the catalogue, requested in the number of pixels that the television shows. */
export function TvPlaceHolderImage(props: PlaceHolderImageProps) {
  const separator = platformFlags.isAndroidTv
    ? ',f_webp,q_auto,fl_lossy/'
    : imageUrlConfig.getURL().pixoralUrlParams;
  return <PlaceHolderImage {...props} request={{ scale: PixelRatio.get(), separator }} />;
}
