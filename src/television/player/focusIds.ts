import type { PlayerModalType } from '#/player/constants';

/** The invisible button that has the focus while the controls are hidden. */
export const PICTURE = 'player-picture';
export const PLAY = 'player-play';
/** The buttons of `SkipOffer`. */
export const OFFER = 'player-offer';

/** Returns the `focusId` of the button that opens a panel, and that gets the focus back when the panel closes. */
export const openerOf = (panel: PlayerModalType) => `player-${panel}`;
