/** Only needed in browsers, where the link lets keyboard users skip to the tab bar. */
export const TabsLink = (_props: { label: string }) => null;
