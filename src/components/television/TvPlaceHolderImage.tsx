import { PixelRatio } from 'react-native';
import platformFlags from '#/platform/flags';
import { imageUrlConfig } from '#/store/images';
import { PlaceHolderImage, type PlaceHolderImageProps } from '../pictures/PlaceHolderImage';

/** A picture of the catalogue on a television, asked for at the size that its screen shows. */
export function TvPlaceHolderImage(props: PlaceHolderImageProps) {
  const separator = platformFlags.isAndroidTv
    ? ',f_webp,q_auto,fl_lossy/'
    : imageUrlConfig.getURL().pixoralUrlParams;
  return <PlaceHolderImage {...props} request={{ scale: PixelRatio.get(), separator }} />;
}
