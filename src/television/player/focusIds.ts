import type { PlayerModalType } from '#/player/constants';

/** The picture has the focus while there are no controls. */
export const PICTURE = 'player-picture';
export const PLAY = 'player-play';
/** To skip a part of the title. */
export const OFFER = 'player-offer';

/** The control that opens a panel, and has the focus again when that closes. */
export const openerOf = (panel: PlayerModalType) => `player-${panel}`;
