import type { Programme } from './programmes';
import type { Access } from './titles';

export type Channel = {
  id: string;
  title: string;
  kind: 'tv' | 'radio';
  /** The channel number, or the frequency of a station. */
  number: number;
  genres: string[];
  languages: string[];
  description: string;
  access: Access;
  stream: string;
  /** File format of the channel's pictures. The default is "webp". */
  pictures?: 'webp' | 'svg';
  /** Broadcast in this order, again and again. */
  programmes: Programme[];
};
