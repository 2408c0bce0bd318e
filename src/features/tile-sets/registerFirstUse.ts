import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';
import type { FirstUseDialog } from './dialogs/firstUseDialogs';
import { inventoryVersion } from './inventory/inventoryVersion';

const once = { Frequency: PopupFrequency.LifeTime, ViewCap: 1 };
/** What explains the inventory waits until the player opens it. */
const inInventory = { [PopupSurfacingEvent.NavigateToInventory]: { screens: [] } };

const tiles = () => DependencyContainer.get(DomainStoreTypes.CustomTiles);
/** Beside the usual ones. */
const ownedCount = (): number => tiles().ownedTilesets.length - 1;
const hasInventory = (): boolean => DependencyContainer.find(ScreenStoreTypes.Inventory) !== undefined;

const hasSeenInventory = (): boolean =>
  DependencyContainer.get(ScreenStoreTypes.CustomTilesInventory).hasSeenInventoryFTUE ||
  (DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.hasSeenCustomTilesInventoryFtue ?? false);

const introduction = (
  key: ScheduledPopup,
  dialog: FirstUseDialog,
  isWanted: () => boolean,
  surfacingRequirements?: typeof inInventory,
) =>
  ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
    key,
    config: once,
    shouldShow: () => tiles().isFeatureEnabled && isWanted(),
    show: async () => {
      const dialogs = await loadedAtHome(import('./dialogs/firstUseDialogs'));
      return dialogs ? dialogs.showFirstUseDialog(dialog) : false;
    },
    ...(surfacingRequirements && { surfacingRequirements }),
  });

const isFavoritingNew = (): boolean => hasInventory() && hasSeenInventory() && ownedCount() > 2;

/** It waits in the inventory. The number on an older inventory's tab counts it. */
export const isFavoritingIntroductionDue = (): boolean =>
  !inventoryVersion.isSecond() &&
  isFavoritingNew() &&
  !DependencyContainer.get(ScreenStoreTypes.ScheduledPopup).isOnCooldown(ScheduledPopup.CustomTilesFavoritingFTUE);

/** The introductions: each once, when the player has use for it. Those of the inventory come one a visit. */
export const registerFirstUse = (): void =>
  scheduledPopups.register(
    // Explains the first paint. Players who own a set already know what it is good for.
    introduction(
      ScheduledPopup.CustomTilesFTUE,
      'CustomTilesFTUEDialog',
      () => ownedCount() === 0 && tiles().inProgressTilesets.length > 0,
    ),
    introduction(
      ScheduledPopup.CustomTilesInventoryFTUE,
      'CustomTilesInventoryFTUEDialog',
      () => hasInventory() && ownedCount() > 0 && !hasSeenInventory(),
      inInventory,
    ),
    introduction(
      ScheduledPopup.CustomTilesPerGameFTUE,
      'CustomTilesPerGameFTUEDialog',
      () => hasInventory() && hasSeenInventory() && ownedCount() > 1 && tiles().isCustomTilesPerGameEnabled,
      inInventory,
    ),
    introduction(
      ScheduledPopup.CustomTilesFavoritingFTUE,
      'CustomTilesFavoriteFTUEDialog',
      isFavoritingNew,
      inInventory,
    ),
  );
