/** The `defaultTabName` of the menu entry that opens the radio. */
export const RADIO = 'Radio';
export const RADIO_HEADING = 'R  A  D  I  O';
