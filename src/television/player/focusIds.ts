import type { PlayerModalType } from '#/player/constants';

/** The invisible button that has the focus while the controls are hidden. */
export const PICTURE = 'player-picture';
export const PLAY = 'player-play';
/** The buttons of `SkipOffer`. */
export const OFFER = 'player-offer';

/** The button that opens a panel gets the focus back when the panel closes. */
export const openerOf = (panel: PlayerModalType) => `player-${panel}`;
