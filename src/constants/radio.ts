/** The `defaultTabName` of the radio in the menu. */
export const RADIO = 'Radio';
export const RADIO_HEADING = 'R  A  D  I  O';
export const RADIO_SLOGAN = 'Always with you';
