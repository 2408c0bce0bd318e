import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { SeasonPassRewardThumbnail } from '@/ui/tooltip/anchors/WrappedSeasonPassRewardThumbnail';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { registerSeasonOnHome } from './home/registerSeasonOnHome';
import { SeasonPassMockStore } from './mock/SeasonPassMockStore';
import { registerElsewhere } from './registerElsewhere';
import { PersonalGoalsList, SeasonPassInlineNotification, SeasonPassLogoHeader } from './slots';
import { SeasonPassStore } from './stores/SeasonPassStore';
import { SeasonPassUIStore } from './stores/SeasonPassUIStore';

export { PersonalGoalsList, SeasonPassInlineNotification, SeasonPassLogoHeader };
export {
  PersonalGoalsInfoTooltipFTUEDialog,
  PersonalGoalsIntroTooltipFTUEDialog,
  SeasonPassUnsupportedVersionUpdateDialog,
  type TourTabsProps,
} from './slots';
export { UpgradePlace, upgradePlaceHeight } from './sale/places/UpgradePlace';
export { SeasonPassColor } from './featureColours';
export { pointsImageSource, PointsPicture } from './controls/PointsPicture';
export { PointsFlight, type PointsFlightRequest } from './flight/PointsFlight';
export { SeasonPassUnsupportedVersionUpdateDialogContext } from './models/UpdateDialogContext';
export { PersonalGoalsSeasonPassTab } from './models/PersonalGoalsSeasonPassTab';
export { PersonalDooberEventChallengeModel } from './models/PersonalDooberEventChallengeModel';
export { SeasonPassLevelState } from './models/SeasonPassLevelState';
export { SeasonPassVIPUnlockFlowResult } from './models/SeasonPassVIPUnlockFlowResult';
export { SeasonPassTheme, type SeasonGradient, type SeasonThemeConfig } from './models/SeasonTheme';
export { SeasonPassRewardStatus } from './models/SeasonPassRewardStatus';
export { SeasonPassTaxonomy } from './taxonomy/SeasonPassTaxonomy';
export { SeasonPassDialogTaxonomy, SeasonPassPurchaseDialogTaxonomy } from './taxonomy/words';
export { isLevelOptimisticallyUnlocked } from './models/isLevelOptimisticallyUnlocked';
export type { SeasonPassStore } from './stores/SeasonPassStore';
export type { SeasonPassUIStore } from './stores/SeasonPassUIStore';

/** Levels that players climb with the points of their goals. */
export function registerSeasonPass(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  SeasonPassRewardThumbnail.register(() => import('./path/SeasonPassRewardThumbnail'));
  SeasonPassLogoHeader.register(() => import('./notices/SeasonPassLogoHeader'));
  SeasonPassInlineNotification.register(() => import('./notices/SeasonPassInlineNotification'));
  registerElsewhere();
  registerSeasonOnHome();
  debugSections.register(() => import('./debug'));
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.TabbedPersonalGoalsSeasonPassScreen]: {
      // Its first tab is there when the screen is.
      load: async () => {
        const [screen] = await Promise.all([
          import('./screen/TabbedPersonalGoalsSeasonPassScreen'),
          PersonalGoalsList.load(),
        ]);
        return screen;
      },
      isPreloaded: true,
      options: { headerShown: false },
    },
  });
  DependencyContainer.bind(DomainStoreTypes.SeasonPassMock, SeasonPassMockStore)
    .bind(DomainStoreTypes.SeasonPass, SeasonPassStore)
    .bind(ScreenStoreTypes.SeasonPass, SeasonPassUIStore);
}
