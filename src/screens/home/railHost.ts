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
  /** The whole rail's. */
  height: number;
}

/** Slides of the hero carousel report their presses themselves. */
export type HostedContent = Content & { carousalPressed?: boolean };

/** The page that rails lie on, as they need to know it. */
export interface RailHost {
  /** The page's link, which is also the id of the sport that it shows. */
  linkToPage: string;
  opener: Opener;
  open: (content: HostedContent) => void;
  /** What the viewer likes, or has begun, was changed on this page. */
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
