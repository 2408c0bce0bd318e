export { SeasonPassColor } from './featureColours';
export { PointsFlight, type PointsFlightRequest } from './flight/PointsFlight';
export { PersonalDooberEventChallengeModel } from './models/PersonalDooberEventChallengeModel';
export { SeasonPassVIPUnlockFlowResult } from './models/SeasonPassVIPUnlockFlowResult';
export { SeasonPassTheme, type SeasonGradient, type SeasonThemeConfig } from './models/SeasonTheme';
