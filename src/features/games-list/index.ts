import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { GamesBesideBoard, NextGameOnStage } from '@/shell/tablet/featureParts';
import { featurePart } from '@/ui/featurePart';
import { offlineGameList } from '@/ui/loading/offlineGameList';
import { hasPlus } from './controls/HomeFloatingButton';
import { experimentDefaults } from './experimentDefaults';
import { featureSections, FloatingButton, GameClock, HomeCard, SmallGameCell } from './slots';
import { carouselHeight } from './models/carouselHeight';
import { GameListConstants } from './models/GameListConstants';
import { FeatureCarouselStore } from './stores/FeatureCarouselStore';
import { GameListStore } from './stores/GameListStore';
import { HudStore } from './stores/HudStore';
import { kLaunchDayStore, LaunchDayStore } from './stores/LaunchDayStore';

export { SkuDifferentiationTaxonomy } from './SkuDifferentiationTaxonomy';
export { CarouselCellTaxonomy } from './carousel/CarouselCellTaxonomy';
export { CarouselCellLayout, pressOnCell, type CarouselCellProps } from './carousel/carouselCells';
export { GameListFeatureTaxonomy, GameListTaxonomy } from './GameListTaxonomy';
export * from './slots';
export { GameListConstants } from './models/GameListConstants';
export { GameListSectionType } from './models/GameListSectionType';
export { shownHeadsUpCard } from './models/shownHeadsUpCard';
export type { CarouselSection } from './stores/FeatureCarouselStore';
export type { GameListStore } from './stores/GameListStore';

const OfflineGameList = featurePart('OfflineGameList', () => import('./controls/OfflineGameList'));
const FeatureCarousel = featurePart('FeatureCarousel', () => import('./controls/FeatureCarousel'));
const CreateGameButton = featurePart('CreateGameButton', () => import('./controls/CreateGameButton'));

/** Home with the player's games. */
export function registerGamesList(): void {
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(kLaunchDayStore, LaunchDayStore)
    .bind(ScreenStoreTypes.FeatureCarousel, FeatureCarouselStore)
    .bind(ScreenStoreTypes.GameList, GameListStore)
    .bind(ScreenStoreTypes.Hud, HudStore);
  routes.register(NavigationRouteName.Home, {
    [NavigationRouteName.GameList]: { load: () => import('./screens/GameListScreen') },
  });
  GamesBesideBoard.register(() => import('./screens/GamesBesideBoard'));
  NextGameOnStage.register(() => import('./stage/NextGame'));
  offlineGameList.register(OfflineGameList);
  HomeCard.register(() => import('./controls/HomeCard'));
  SmallGameCell.register(async () => ({ default: (await import('./controls/rows/SmallGameCell')).SmallGameCell }));
  GameClock.register(async () => ({ default: (await import('./controls/rows/GameClock')).GameClock }));
  FloatingButton.register(() => import('./fab/Fab'));
  // Without any game the first thing on home is somebody to play with.
  const mayOffer = () => {
    const { firstWeek, games } = DependencyContainer.get(DomainStoreTypes.Game);
    return games.length > 0 && firstWeek.hasMet('Carousel');
  };
  featureSections.register(
    {
      type: 'FeatureCarousel',
      isShown: () => {
        const { carouselSections, urgentSections } = DependencyContainer.get(ScreenStoreTypes.FeatureCarousel);
        return urgentSections.length > 0 || (mayOffer() && carouselSections.length > 0);
      },
      isLikely: mayOffer,
      Cell: FeatureCarousel,
      // Less air stands above it than above the cards.
      get height() {
        return GameListConstants.FeatureCarouselGap + carouselHeight() - GameListConstants.SpacerHeight;
      },
    },
    {
      type: 'CreateGame',
      isShown: () => !hasPlus() && DependencyContainer.isBound(ScreenStoreTypes.CreateGame),
      Cell: CreateGameButton,
      height: 44,
    },
  );
}
