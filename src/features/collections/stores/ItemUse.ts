/*
 * Takes an item that is already unlocked to the place where it is useful. A sticker leads to a
 * game or to friends, while a tile set or frame is equipped after a pause. Equipping passes two
 * gates: the state from `ItemStates`, then ownership according to the stores.
 */
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { CoinProductType } from '@/features/economy';
import type { SocialEntry } from '@/features/friends';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import { CollectionItemState, type ItemStates } from './ItemStates';

/** In milliseconds: the inventory hears of what is new first. */
const kBeforeEquipping = 2500;

/** Stickers go along with a move. */
const boards: readonly unknown[] = [GameType.Classic, GameType.FastPlay];

/** Puts things of collections to use. */
export class ItemUse {
  constructor(
    private readonly states: ItemStates,
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** The player wants to use what they have just unlocked. */
  readonly onUnlockedItemCTAPress = (
    item: CollectionItemModel,
    dialogController?: Pick<ContentSurfacingController, 'dismiss'>,
    callback?: () => unknown,
  ): void => {
    // Runs first and for every kind, before any navigation or waiting begins.
    callback?.();
    const { ProfileFrame, Sticker, Tileset } = CoinProductType;
    if (item.product_type === Sticker) this.sendSticker();
    else if (item.product_type === Tileset || item.product_type === ProfileFrame) {
      // Must be taken before the timer starts: it remembers who is playing now. If that has
      // changed when the 2500 ms are over, nothing is equipped.
      const isSamePlayer = samePlayer();
      setTimeout(() => isSamePlayer() && this.equipCollectionItem(item), kBeforeEquipping);
    } else void dialogController?.dismiss();
  };

  /** Where it can be sent: into a game that waits for the player, or to friends. */
  private sendSticker(): void {
    const { yourTurnGames } = DependencyContainer.get(ScreenStoreTypes.GameList);
    // The first match in the list's own order wins. Games of other types are passed over, so a
    // list without a match leads to the friends' screen, just as an empty one does.
    const game = yourTurnGames.find(({ gameType }) => boards.includes(gameType));
    if (game) DependencyContainer.get(DomainStoreTypes.Game).openGame(game.id);
    else {
      void DependencyContainer.get(ServiceTypes.Navigation).navigate({
        routeName: NavigationRouteName.Social,
        params: { entry: 'collection' satisfies SocialEntry },
      });
    }
  }

  readonly equipCollectionItem = (item: CollectionItemModel): void => {
    // Locked items, stickers and whatever is worn already end here silently, so a repeated call
    // for an equipped item does nothing.
    if (this.states.itemStateFromItem(item) !== CollectionItemState.UnlockedUnequipped) return;
    const { product_identifier: id, product_type } = item;
    const isTileset = product_type === CoinProductType.Tileset;
    // The item can say unlocked while the stores do not know it yet. Then the failure is logged
    // and shown, and no equip call is made.
    if (!this.states.isItemOwned(item)) {
      const problem = isTileset
        ? `tileset ${id} but it is not owned`
        : `profile frame ${id} but its package was not found`;
      const message = `Tried to make equip action for collection ${problem}, can not be equipped`;
      this.loggingService.error('CollectionsScreenStore', message);
      void showErrorDialog({ debugMessage: message });
      return;
    }
    // No third kind can get here: `UnlockedUnequipped` is given to tile sets and frames alone.
    if (isTileset) void DependencyContainer.get(DomainStoreTypes.CustomTiles).equipTileset({ tileset_id: id });
    else void DependencyContainer.get(ScreenStoreTypes.ProfileFrames).equipProfileFrameWithProductId(id);
  };
}
