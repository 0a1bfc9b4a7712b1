/** On devices the tabs can be reached from everywhere. */
export const TabsLink = (_props: { label: string }) => null;
