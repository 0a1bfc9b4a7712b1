/** Only needed in browsers, for keyboard users. */
export const TabsLink = (_props: { label: string }) => null;
