import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { SeasonPassRewardThumbnail } from '@/ui/tooltip/anchors/WrappedSeasonPassRewardThumbnail';
import { experimentDefaults } from './experimentDefaults';
import { SeasonPassStore } from './stores/SeasonPassStore';
import { SeasonPassUIStore } from './stores/SeasonPassUIStore';

export { SeasonPassColor } from './featureColours';
export { PointsFlight, type PointsFlightRequest } from './flight/PointsFlight';
export { PersonalGoalsSeasonPassTab } from './models/PersonalGoalsSeasonPassTab';
export { PersonalDooberEventChallengeModel } from './models/PersonalDooberEventChallengeModel';
export { SeasonPassLevelState } from './models/SeasonPassLevelState';
export { SeasonPassVIPUnlockFlowResult } from './models/SeasonPassVIPUnlockFlowResult';
export { SeasonPassTheme, type SeasonGradient, type SeasonThemeConfig } from './models/SeasonTheme';
export { SeasonPassTaxonomy } from './SeasonPassTaxonomy';
export type { SeasonPassStore } from './stores/SeasonPassStore';
export type { SeasonPassUIStore } from './stores/SeasonPassUIStore';

/** Levels that players climb with the points of their goals. */
export function registerSeasonPass(): void {
  experimentRegistry.register(experimentDefaults);
  SeasonPassRewardThumbnail.register(() => import('./path/SeasonPassRewardThumbnail'));
  DependencyContainer.bind(DomainStoreTypes.SeasonPass, SeasonPassStore).bind(
    ScreenStoreTypes.SeasonPass,
    SeasonPassUIStore,
  );
}
