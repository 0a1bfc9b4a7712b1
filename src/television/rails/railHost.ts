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
  /** Called without an item when the focused tile isn't a film, series or channel, but for instance "View all". */
  onFocus: (title?: RailItem) => void;
}

/** What the rails need to know about the page that shows them. */
export interface RailHost {
  /** The id of the open page. The page of a sport has the same id as the sport. */
  linkToPage: string;
  opener: Opener;
  open: (content: Content) => void;
}

const RailHostContext = createContext<RailHost>({ linkToPage: '', opener: {}, open: () => {} });

export const RailHostProvider = RailHostContext.Provider;
export const useRailHost = () => useContext(RailHostContext);
