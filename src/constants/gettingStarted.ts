/** What televisions tell a new viewer, slide by slide: the keys of the texts. */
export const GETTING_STARTED_DATA = [
  { id: 0, heading: 'exploreLimitlessContent', subHeading: 'discoverVastArrayContent' },
  { id: 1, heading: 'immersiveViewingExperience', subHeading: 'enjoyStunningVisuals' },
  { id: 2, heading: 'anywhereAnytimeAccess', subHeading: 'experienceEntertainmentAnytime' },
] as const;
