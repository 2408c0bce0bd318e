import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { hasPlus } from './controls/HomeFloatingButton';
import { configDefaults } from './fab/configDefaults';
import { NuxTooltipState } from './fab/fabConstants';
import { FabStore } from './fab/FabStore';

export { CarouselLine, useIsCarouselLine, useIsPageOfHome } from './carousel/CarouselLine';
export { GameEventsHelpers } from './carousel/GameEventsHelpers';
export { GenericVerticalCarouselCell } from './carousel/GenericVerticalCarouselCell';
export { LeftImageCarouselCell } from './carousel/LeftImageCarouselCell';
export { RightImageCarouselCell } from './carousel/RightImageCarouselCell';
export { GameListHeaderPillButton } from './controls/GameListHeaderPillButton';
export { GameSectionHeader } from './controls/headers/GameSectionHeader';
export { CardRow } from './controls/rows/CardRow';
export { CellStripe } from './controls/stripes';

const hasGames = () => DependencyContainer.get(DomainStoreTypes.Game).runningGames.length > 0;
const isGameWaiting = () => DependencyContainer.find(ScreenStoreTypes.Nux)?.shouldShowMoreGamesDialog === false;
const fabStore = () => DependencyContainer.get(ScreenStoreTypes.Fab);

/** What the plus over the games list opens. */
export function registerFab(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.Fab, FabStore);
  popupContents.register({
    [PopupContentKey.MoreGamesMoreFunDialog]: {
      group: PopupGroup.Owed,
      // Without any game the row of opponents says what to do, and a game that waits for the player goes first.
      shouldShow: async () => hasPlus() && fabStore().nuxTooltipEnabled && hasGames() && !isGameWaiting(),
      show: () => fabStore().setNuxTooltipState(NuxTooltipState.Show),
    },
  });
}
