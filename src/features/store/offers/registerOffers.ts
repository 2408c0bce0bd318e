import { when } from 'mobx';
import {
  kStoreNoAdsProductId,
  kStoreTempNoAdsProductId,
  kStoreTempNoBannerAdsProductId,
} from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { GameboardNotificationDialogType, dueDialogs } from '@/features/board';
import { carouselPages } from '@/features/games-list';
import { rewardDescriptions } from '@/features/rewards';
import { featurePart } from '@/ui/featurePart';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';
import { AdsFreeForCoinsStore, kAdsFreeForCoins } from './ads-free-for-coins/AdsFreeForCoinsStore';
import { AdsXUpsellUIStore } from './ads-removal/AdsXUpsellUIStore';
import { AfterAdOffersUIStore } from './after-ads/AfterAdOffersUIStore';
import { experimentDefaults } from './experimentDefaults';
import { NewUserAdsFreePackageStore } from './new-player/NewUserAdsFreePackageStore';
import { NewUserAdsFreePackageUIStore } from './new-player/NewUserAdsFreePackageUIStore';

const OfferCarouselCell = featurePart('OfferCarouselCell', () => import('./OfferCarouselCell'));
const NewUserAdsFreeFeatureCarousel = featurePart(
  'NewUserAdsFreeFeatureCarousel',
  () => import('./new-player/NewUserAdsFreeFeatureCarousel'),
);

const adsFreeGoods: readonly string[] = [
  kStoreNoAdsProductId,
  kStoreTempNoAdsProductId,
  kStoreTempNoBannerAdsProductId,
];

const afterAds = () => DependencyContainer.get(ScreenStoreTypes.AfterAdOffers);
const newPlayers = () => DependencyContainer.get(ScreenStoreTypes.NewUserAdsFreePackage);

/** What the app offers before the player has looked for it. */
export function registerOffers(): void {
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(DomainStoreTypes.NewUserAdsFreePackage, NewUserAdsFreePackageStore)
    .bind(ScreenStoreTypes.NewUserAdsFreePackage, NewUserAdsFreePackageUIStore)
    .bind(ScreenStoreTypes.AfterAdOffers, AfterAdOffersUIStore)
    .bind(ScreenStoreTypes.AdsXUpsell, AdsXUpsellUIStore)
    .bind(kAdsFreeForCoins, AdsFreeForCoinsStore);
  rewardDescriptions.register({ isKind: id => adsFreeGoods.includes(id), describe: id => loc(`${id}_description`) });
  carouselPages.register({
    section: 'Offers',
    isShown: () =>
      DependencyContainer.get(DomainStoreTypes.Offers).includeInFeatureCarousel &&
      !DependencyContainer.get(DomainStoreTypes.Game).isBeginner,
    Cell: OfferCarouselCell,
  });
  registerPopups();
  registerNewPlayersOffer();
}

function registerPopups(): void {
  /** One offer is enough. */
  const hasOtherOffer = () => afterAds().isResting || newPlayers().includeInFeatureCarousel;
  scheduledPopups.register(
    {
      key: ScheduledPopup.AfterAdOffers,
      // The store knows how often.
      config: {},
      // On the daily challenge the player still looks at what the word has brought.
      shouldShow: async () =>
        !DependencyContainer.get(ScreenStoreTypes.Gameboard).isAttachedToDailyChallenge &&
        afterAds().findNextOffer() !== undefined,
      show: async () => {
        const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
        if (await afterAds().showNextOfferDialog()) await when(() => !dialogUIStore.isShowingDialog);
      },
      surfacingRequirements: { [PopupSurfacingEvent.PostMove]: { screens: [] } },
    },
    // How often it may show, only the servers say.
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.AdsFreeForCoins,
      config: undefined,
      shouldShow: () => DependencyContainer.get(kAdsFreeForCoins).shouldOffer && !hasOtherOffer(),
      show: async () => {
        const dialogs = await loadedAtHome(import('./ads-free-for-coins/AdsFreeForCoinsDialog'));
        return dialogs ? dialogs.showAdsFreeForCoinsDialog() : false;
      },
      surfacingRequirements: { [PopupSurfacingEvent.NavigateToGameList]: { screens: ['GameList'] } },
    }),
  );
}

/** It comes after a move, or else on home, and stands in the carousel for as long as it holds. */
function registerNewPlayersOffer(): void {
  carouselPages.register({
    section: 'NewUserAdsFree',
    isShown: () => newPlayers().includeInFeatureCarousel,
    Cell: NewUserAdsFreeFeatureCarousel,
  });
  dueDialogs.register({
    group: PopupGroup.Request,
    afterMove: { place: 5, isDue: () => newPlayers().shouldShowDialog },
    show: { [GameboardNotificationDialogType.NewUserAdsFree]: () => newPlayers().showDialog() },
  });
  popupContents.register({
    [PopupContentKey.NewUserAdsFree]: {
      group: PopupGroup.Request,
      // The board asks by itself, and one offer an hour is enough.
      shouldShow: async () =>
        !DependencyContainer.get(ServiceTypes.Navigation).isOnGameboard &&
        newPlayers().shouldShowDialog &&
        !afterAds().isResting,
      show: () => newPlayers().showDialog(),
    },
  });
}
