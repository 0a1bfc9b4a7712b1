import { createContext, useContext } from 'react';
import type { Content, Opener } from '#/flows/openContent';
import type { RailContent } from '#/flows/rails/pageRails';
import type { RailData } from '#/services/readers/rail';
import type { RailItem } from '#/services/readers/railItem';

export interface RailProps {
  rail: RailData;
  items: RailItem[];
  seeAllFlag: boolean;
  content: RailContent;
  /** The height of the whole rail, with its heading. */
  height: number;
}

/** Banners report a press to analytics themselves. They set `carousalPressed`, so that it isn't reported again. */
export type HostedContent = Content & { carousalPressed?: boolean };

/** Provided to the rails by the page that shows them. */
export interface RailHost {
  /** The id of the page. On the page of a sport, this is the id of the sport. */
  linkToPage: string;
  opener: Opener;
  open: (content: HostedContent) => void;
  /** Call this after a change to the favourites or to "continue watching": it refreshes the rails that show them. */
  onOwnChange: () => void;
}

const nobody: RailHost = {
  linkToPage: '',
  opener: {},
  open: () => {},
  onOwnChange: () => {},
};

const RailHostContext = createContext(nobody);

export const RailHostProvider = RailHostContext.Provider;
export const useRailHost = () => useContext(RailHostContext);
