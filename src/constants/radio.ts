/** The default name of the menu's radio tab. */
export const RADIO = 'Radio';
export const RADIO_HEADING = 'R  A  D  I  O';
export const RADIO_SLOGAN = 'Always with you';
