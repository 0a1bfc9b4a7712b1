import { getFullImagePath } from '#/store/images';

export type PictureSource = {
  /** A full address, or a path below the image base address. */
  uri?: string;
  /** The address already asks the resizing service. */
  isPixoralUrl?: boolean;
};

type ImageSettings = {
  pixoralUrl?: string;
  pixoralEnable?: boolean;
  scale?: number;
  /** Between the size and the picture's own address. */
  separator?: string;
};
type Size = { width?: unknown; height?: unknown };

/** Asks the resizing service for a picture as large as it is shown, where there is such a service. */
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
