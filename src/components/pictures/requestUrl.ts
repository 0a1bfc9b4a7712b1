import { getFullImagePath } from '#/store/images';

export type PictureSource = {
  /** A full URL, or a path below the base URL of images. */
  uri?: string;
  /** `uri` already points to the resizing service, so `requestUrl` adds no size. */
  isPixoralUrl?: boolean;
};

type ImageSettings = {
  pixoralUrl?: string;
  pixoralEnable?: boolean;
  scale?: number;
  /** The part of the request URL between the size and the picture's address. */
  separator?: string;
};
type Size = { width?: unknown; height?: unknown };

/** If there is a resizing service, the URL requests the picture in the size in which it is shown. */
export function requestUrl(
  { uri, isPixoralUrl }: PictureSource,
  { width, height }: Size,
  { pixoralUrl, pixoralEnable, scale = 1, separator = '/' }: ImageSettings,
) {
  if (!uri) return undefined;
  const address = getFullImagePath(uri);
  const canResize = pixoralUrl && pixoralEnable && !isPixoralUrl;
  if (!canResize || typeof width !== 'number' || typeof height !== 'number') return address;
  const size = `h_${Math.trunc(height * scale)},w_${Math.trunc(width * scale)}`;
  return `${pixoralUrl}${size}${separator}${address}`;
}
