import { createContext, useContext } from 'react';
import type { Content, Opener } from '#/flows/openContent';
import type { RailContent } from '#/flows/rails/pageRails';
import type { RailData } from '#/services/records/rail';
import type { RailItem } from '#/services/records/railItem';

export interface RailProps {
  rail: RailData;
  items: RailItem[];
  seeAllFlag: boolean;
  content: RailContent;
  /** Called when a tile gets the focus; without an item if the tile isn't a title. */
  onFocus: (title?: RailItem) => void;
}

/** What rails need to know about their page. */
export interface RailHost {
  /** The link of the page. On the page of a sport, it is also the sport's id. */
  linkToPage: string;
  opener: Opener;
  open: (content: Content) => void;
}

const RailHostContext = createContext<RailHost>({ linkToPage: '', opener: {}, open: () => {} });

export const RailHostProvider = RailHostContext.Provider;
export const useRailHost = () => useContext(RailHostContext);
