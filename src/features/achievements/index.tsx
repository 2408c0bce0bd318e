import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { FeatureSource, isAchievementRewardItem } from '@/features/economy';
import { hudCaption } from '@/features/games-list';
import { earnableSources, type GoodsDialog, goodsDialogs } from '@/features/inventory';
import { ownProfileCards } from '@/features/profile';
import { AchievementsListNavigationOptions } from '@/shell/headers/gameScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { featurePart } from '@/ui/featurePart';
import { AchievementEmblem } from '@/ui/players/avatarParts';
import { AchievementUtils } from './AchievementUtils';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { AchievementsHUDInfoButton } from './hud/AchievementsHUDInfoButton';
import { earnableLevelGoods } from './inventory/earnableLevelGoods';
import { LevelMap } from './map/LevelMapPart';
import { registerLevelPopups } from './registerLevelPopups';
import { AchievementsService } from './services/AchievementsService';
import { AchievementScreenStore } from './stores/AchievementScreenStore';
import { AchievementsStore } from './stores/AchievementsStore';
import { LevelMapScreenStore } from './stores/LevelMapScreenStore';

const AchievementProfileCell = featurePart('AchievementProfileCell', () => import('./profile/AchievementProfileCell'));
const HUDAchievementsProgressBar = featurePart(
  'HUDAchievementsProgressBar',
  () => import('./home/HUDAchievementsProgressBar'),
);
const LevelGoodsDialog = featurePart<Parameters<GoodsDialog['draw']>[0]>(
  'LevelGoodsDialog',
  () => import('./inventory/levelGoodsDialogs'),
);

/** Goals for a whole career, and the levels that players reach with them. */
export function registerAchievements(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(ServiceTypes.Achievements, AchievementsService)
    .bind(DomainStoreTypes.Achievements, AchievementsStore)
    .bind(ScreenStoreTypes.Achievement, AchievementScreenStore)
    .bind(ScreenStoreTypes.LevelMap, LevelMapScreenStore);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.AchievementList]: {
      load: () => import('./list/AchievementsScreen'),
      isWide: true,
      options: screen => ({
        ...AchievementsListNavigationOptions(screen),
        headerRight: () => <AchievementsHUDInfoButton />,
      }),
    },
  });
  LevelMap.register(() => import('./map/LevelMap'));
  AchievementEmblem.register(() => import('./emblem/AchievementEmblemSmall'));
  registerLevelPopups();
  ownProfileCards.register({ place: 'Achievements', isShown: () => true, Card: AchievementProfileCell });
  hudCaption.register({
    isShown: () =>
      SkuUtils.isFeatureEnabled(SkuFeature.HUDAchievementsProgressBar) &&
      DependencyContainer.get(DomainStoreTypes.Achievements).maxLevel > 0,
    Caption: HUDAchievementsProgressBar,
  });
  earnableSources.register(earnableLevelGoods);
  goodsDialogs.register({ source: FeatureSource.Achievements, draw: goods => <LevelGoodsDialog {...goods} /> });
  isAchievementRewardItem.register(AchievementUtils.isAchievementRewardItem);
}
