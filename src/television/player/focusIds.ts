import type { PlayerModalType } from '#/player/constants';

/** The picture, which has the focus while the controls are hidden. */
export const PICTURE = 'player-picture';
export const PLAY = 'player-play';
/** The group of buttons that skip a part of the title. */
export const OFFER = 'player-offer';

/** Returns the `focusId` of the control that opens a panel. It gets the focus back when the panel closes. */
export const openerOf = (panel: PlayerModalType) => `player-${panel}`;
