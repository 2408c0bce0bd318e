import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { hasFloatingButton } from './controls/HomeFloatingButton';
import { configDefaults } from './fab/configDefaults';
import { NuxTooltipState } from './fab/fabConstants';
import { FabStore } from './fab/FabStore';

const fabStore = () => DependencyContainer.get(ScreenStoreTypes.Fab);

/** What the plus over the games list opens. */
export function registerFab(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.Fab, FabStore);
  popupContents.register({
    [PopupContentKey.MoreGamesMoreFunDialog]: {
      shouldShow: async () => hasFloatingButton() && fabStore().nuxTooltipEnabled,
      show: () => fabStore().setNuxTooltipState(NuxTooltipState.Show),
    },
  });
}
