import { createContext, useContext } from 'react';
import type { RailContent } from '#/components';
import type { Content, Opener } from '#/flows/openContent';
import type { RailData } from '#/services/records/rail';
import type { RailItem } from '#/services/records/railItem';

/** What every kind of rail is drawn from. */
export interface RailProps {
  rail: RailData;
  items: RailItem[];
  seeAllFlag: boolean;
  content: RailContent;
  /** Something in the rail has the focus, and a title may stand behind it. */
  onFocus: (title?: RailItem) => void;
}

/** The page that rails lie on, as they need to know it. */
export interface RailHost {
  /** The page's link, which is also the id of the sport that it shows. */
  linkToPage: string;
  opener: Opener;
  open: (content: Content) => void;
}

const RailHostContext = createContext<RailHost>({ linkToPage: '', opener: {}, open: () => {} });

export const RailHostProvider = RailHostContext.Provider;
export const useRailHost = () => useContext(RailHostContext);
