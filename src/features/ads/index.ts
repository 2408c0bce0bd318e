import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { boardData, boardDialogs, RNDialogName } from '@/features/board';
import { carouselPages } from '@/features/games-list';
import { storeExtras, StoreTabType } from '@/features/store';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BannerAdBackground } from '@/shell/tablet/featureParts';
import { featurePart } from '@/ui/featurePart';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { AdsStore } from './banner/AdsStore';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { TapjoyOfferwallStore, kTapjoyOfferwallStore } from './offerwall/TapjoyOfferwallStore';
import {
  kTapjoyOfferwallStoreSubtabId,
  TapjoyOfferwallStoreCellPosition,
} from './offerwall/TapjoyOfferwallStoreCellPosition';
import { TapjoyOfferwallUIStore } from './offerwall/TapjoyOfferwallUIStore';
import { kWatchToEarnPowerupsUIStore, WatchToEarnPowerupsUIStore } from './power-ups/WatchToEarnPowerupsUIStore';
import './texts/adTexts';
import { WatchToEarnUIStore } from './videos/WatchToEarnUIStore';

export { useFilmOffer } from './videos/useFilmOffer';
export { whenNoAdShows } from './whenNoAdShows';
export { WatchToEarnSurfacingPoint } from './videos/WatchToEarnSurfacingPoint';
export { WatchToEarnTaxonomy } from './videos/WatchToEarnTaxonomy';
export type { AdsStore, WatchToEarnUIStore };

const WatchToEarnCarouselCell = featurePart(
  'WatchToEarnCarouselCell',
  () => import('./videos/WatchToEarnCarouselCell'),
);

const OfferwallInStore = featurePart('OfferwallInStore', () => import('./offerwall/TapjoyOfferwallStoreCell'));

/** The board offers a film for a word finder. */
function registerPowerUpOffer(): void {
  DependencyContainer.bind(kWatchToEarnPowerupsUIStore, WatchToEarnPowerupsUIStore);
  boardDialogs.register({
    name: RNDialogName.RNWatchToEarnPowerupsDialog,
    load: () => import('./power-ups/WatchToEarnPowerupsDialog'),
  });
  boardData.register({
    watchToEarnPowerupsConfig: {
      value: () => ({ isOffered: DependencyContainer.get(kWatchToEarnPowerupsUIStore).isOffered }),
      isWanted: () => DependencyContainer.get(ScreenStoreTypes.Gameboard).isAttachedToClassic,
    },
  });
}

/** The ad that the native part would show before the player goes on. It says when one is due. */
function registerPrestitial(): void {
  const ads = () => DependencyContainer.get(ScreenStoreTypes.Ads);
  const onGameList = { screens: [NavigationRouteName.GameList] };
  scheduledPopups.register({
    key: ScheduledPopup.TavoPrestitial,
    config: {},
    shouldShow: () => ads().shouldShowPrestitial(),
    show: () => ads().showPrestitial(),
    surfacingRequirements: {
      [PopupSurfacingEvent.ColdLaunch]: onGameList,
      [PopupSurfacingEvent.WarmLaunch]: onGameList,
    },
  });
}

/** Its place in the store, and the news of what it has paid since the last visit. */
function registerOfferwall(): void {
  const offerwall = () => DependencyContainer.get(ScreenStoreTypes.TapjoyOfferwall);
  storeExtras.register({
    id: kTapjoyOfferwallStoreSubtabId,
    tab: StoreTabType.Premiums,
    isFirst: true,
    isBestOffer: () => offerwall().mainStorePosition === TapjoyOfferwallStoreCellPosition.BEST_OFFERS,
    isShown: () => offerwall().shouldDisplayStoreCell,
    Content: OfferwallInStore,
  });
  popupContents.register({
    [PopupContentKey.TapjoyRewardGranted]: {
      group: PopupGroup.Owed,
      shouldShow: () => offerwall().shouldCelebrateAtLaunch(),
      show: () => offerwall().displayRewardsGranted(),
    },
  });
}

/** Banners, films for rewards and the offerwall. */
export function registerAds(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ScreenStoreTypes.Ads, AdsStore).bind(ScreenStoreTypes.WatchToEarn, WatchToEarnUIStore);
  DependencyContainer.bind(kTapjoyOfferwallStore, TapjoyOfferwallStore).bind(
    ScreenStoreTypes.TapjoyOfferwall,
    TapjoyOfferwallUIStore,
  );
  debugSections.register(() => import('./debug'));
  registerOfferwall();
  registerPowerUpOffer();
  registerPrestitial();
  BannerAdBackground.register(() => import('./banner/BannerAdBackground'));
  carouselPages.register({
    section: 'WatchToEarn',
    isShown: () => DependencyContainer.get(ScreenStoreTypes.WatchToEarn).includeInFeatureCarousel,
    Cell: WatchToEarnCarouselCell,
  });
}
