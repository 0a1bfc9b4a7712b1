/** The slides that introduce the app on televisions. `heading` and `subHeading` are text keys. */
export const GETTING_STARTED_DATA = [
  { id: 0, heading: 'exploreLimitlessContent', subHeading: 'discoverVastArrayContent' },
  { id: 1, heading: 'immersiveViewingExperience', subHeading: 'enjoyStunningVisuals' },
  { id: 2, heading: 'anywhereAnytimeAccess', subHeading: 'experienceEntertainmentAnytime' },
] as const;
