import type { Programme } from './programmes';
import type { Access } from './titles';

export type Channel = {
  id: string;
  title: string;
  kind: 'tv' | 'radio';
  /** Where viewers find it on the dial. */
  number: number;
  genres: string[];
  languages: string[];
  description: string;
  access: Access;
  stream: string;
  /** How its pictures are saved. */
  pictures?: 'webp' | 'svg';
  /** Shown in this order around the clock. */
  programmes: Programme[];
};
