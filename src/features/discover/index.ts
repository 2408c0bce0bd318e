import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loadedWithTexts } from '@/core/text/translations';
import { showPlayerCards as chatPlayerCards } from '@/features/chat';
import { createGameCards, CreateGameItem } from '@/features/games';
import { featureSections } from '@/features/games-list';
import { UserSelectorCell } from '@/features/players';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { carouselSize } from './carousel/carouselSize';
import { CreateGameDiscover, DiscoverCarousel, HomeDiscover } from './carousel/carouselParts';
import { experimentDefaults } from './experimentDefaults';
import { MultiOpponentSelectorUIStore } from './first-games/MultiOpponentSelectorUIStore';
import { NuxStartGameDialogUIStore } from './first-games/NuxStartGameDialogUIStore';
import { NuxUIStore } from './first-games/NuxUIStore';
import { showPlayerCards } from './showPlayerCards';
import { DiscoverStore } from './stores/DiscoverStore';

export * from './slots';
export { DiscoverBackgroundGradient, DiscoverCellBackground } from './cards/DiscoverCellBackground';
export { ProfileCard, type ProfileCardProps } from './cards/ProfileCard';
export { DiscoverCarousel } from './carousel/carouselParts';
export { carouselSize } from './carousel/carouselSize';
export {
  IncentivizedFbConnectButton,
  IncentivizedFbConnectCell,
  type IncentivizedFbConnectButtonProps,
  type IncentivizedFbConnectCellProps,
} from './connectOfferParts';
export { DialogType } from './models/DialogType';
export { DiscoverUtils } from './models/DiscoverUtils';
export { MatchMakingCellTypes } from './models/MatchMakingCellTypes';
export type { DiscoverCandidate } from './models/orderCandidates';
export { showPlayerCards } from './showPlayerCards';
export { SocialTaxonomy, type FriendPlace } from './SocialTaxonomy';
export type { DiscoverStore } from './stores/DiscoverStore';

const isCarouselShown = () => DependencyContainer.get(DomainStoreTypes.Discover).isCarouselShown;

/** Suggests opponents. */
export function registerDiscover(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.Discover, DiscoverStore)
    .bind(ScreenStoreTypes.MultiOpponentSelector, MultiOpponentSelectorUIStore)
    .bind(ScreenStoreTypes.Nux, NuxUIStore)
    .bind(ScreenStoreTypes.NuxStartGameDialog, NuxStartGameDialogUIStore);
  DiscoverCarousel.register(() => import('./carousel/DiscoverCarousel'));
  featureSections.register({
    type: 'Discover',
    isShown: isCarouselShown,
    Cell: HomeDiscover,
    height: carouselSize.height,
  });
  createGameCards.register(() =>
    isCarouselShown() ? { item: CreateGameItem.discover, Content: CreateGameDiscover } : undefined,
  );
  popupContents.register({
    [PopupContentKey.NuxStartGameDialog]: {
      group: PopupGroup.Owed,
      shouldShow: () => DependencyContainer.get(ScreenStoreTypes.NuxStartGameDialog).shouldShow(),
      show: async () => {
        const [{ showNuxStartGameDialog }] = await Promise.all([
          loadedWithTexts(import('./first-games/NuxStartGameDialog')),
          // The dialog comes up with its rows.
          UserSelectorCell.load(),
        ]);
        showNuxStartGameDialog();
      },
    },
  });
  chatPlayerCards.register(users => showPlayerCards({ users }));
}
