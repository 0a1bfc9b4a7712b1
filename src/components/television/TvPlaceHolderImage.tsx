import { PixelRatio } from 'react-native';
import platformFlags from '#/platform/flags';
import { imageUrlConfig } from '#/store/images';
import { PlaceHolderImage, type PlaceHolderImageProps } from '../pictures/PlaceHolderImage';

/** Requests the picture in physical pixels. Phones use the scale that is set in the backend's configuration. */
export function TvPlaceHolderImage(props: PlaceHolderImageProps) {
  const separator = platformFlags.isAndroidTv
    ? ',f_webp,q_auto,fl_lossy/'
    : imageUrlConfig.getURL().pixoralUrlParams;
  return <PlaceHolderImage {...props} request={{ scale: PixelRatio.get(), separator }} />;
}
