/**
 * The kinds between which `kindOfDevice` and `kindOfWindow` choose.
 */
export type DeviceKind = 'phone' | 'tablet' | 'tv';
