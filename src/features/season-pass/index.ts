import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { experimentDefaults } from './experimentDefaults';

export { SeasonPassColor } from './featureColours';
export { PointsFlight, type PointsFlightRequest } from './flight/PointsFlight';
export { PersonalDooberEventChallengeModel } from './models/PersonalDooberEventChallengeModel';
export { SeasonPassVIPUnlockFlowResult } from './models/SeasonPassVIPUnlockFlowResult';
export { SeasonPassTheme, type SeasonGradient, type SeasonThemeConfig } from './models/SeasonTheme';

/** Levels that players climb with the points of their goals. */
export function registerSeasonPass(): void {
  experimentRegistry.register(experimentDefaults);
}
