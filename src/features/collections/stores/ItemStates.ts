/*
 * Judges one collection item at a time, without keeping any state of its own. Three sources feed
 * the answers: the item's own `unlocked` flag and cost, the balance and product lists of the
 * stores taken in by the constructor, and the tile set store, which is looked up when needed.
 * State goes by the item's flag, while ownership goes by the stores, so the two can differ for a
 * while. Code that equips something has to ask for both.
 */
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CoinProductType } from '@/features/economy';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';

const { ProfileFrame, Sticker, Tileset } = CoinProductType;

/** What the player can do with a thing of a collection. */
export const CollectionItemState = {
  Locked: 'locked',
  Unlockable: 'unlockable',
  UnlockedEquipped: 'unlocked_equipped',
  UnlockedUnequipped: 'unlocked_unequipped',
  /** Stickers are sent, not worn. */
  UnlockedUneqippable: 'unlocked_unequippable',
} as const;
export type CollectionItemState = (typeof CollectionItemState)[keyof typeof CollectionItemState];

/**
 * Fetched at every call and not held in a field, so it is whatever the container gives at that
 * moment.
 */
const tilesets = () => DependencyContainer.get(DomainStoreTypes.CustomTiles);

/** Says what a thing of a collection is, and whether the player has it, wears it or can pay for it. */
export class ItemStates {
  constructor(
    private readonly collectionsStore = inject(DomainStoreTypes.Collections),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /**
   * The kind decides what "worn" means: stickers have no such state, tile sets compare with the
   * equipped id, and frames with the id in the profile of the logged-in player. Without a
   * logged-in player or profile, an unlocked frame counts as unequipped.
   */
  readonly itemStateFromItem = (item: CollectionItemModel): CollectionItemState => {
    const { Locked, Unlockable, UnlockedEquipped, UnlockedUneqippable, UnlockedUnequipped } = CollectionItemState;
    const { cost, product_identifier: id, product_type, unlocked } = item;
    if (unlocked && product_type === Sticker) return UnlockedUneqippable;
    if (unlocked && product_type === Tileset)
      return tilesets().equippedTilesetId === id ? UnlockedEquipped : UnlockedUnequipped;
    if (unlocked && product_type === ProfileFrame)
      return this.userStore.loggedInUser?.profile?.profile_frame_id === id ? UnlockedEquipped : UnlockedUnequipped;
    // A missing cost becomes 0, and a price of 0 is `Locked` whatever the balance. With a price of
    // 10, a balance of 10 gives `Unlockable` and 9 gives `Locked`.
    const price = cost?.cost ?? 0;
    return price > 0 && this.collectionsStore.collectionCoinBalance(cost?.collectionCoin) >= price
      ? Unlockable
      : Locked;
  };

  /** By the economy and the tile sets, which know it a moment later than the collection. */
  readonly isItemOwned = ({ product_identifier: id, product_type }: CollectionItemModel): boolean => {
    if (product_type === Tileset) return tilesets().isTilesetOwned(id);
    // The kind is checked first: anything but a sticker or frame is not owned here, even if the
    // economy has the product.
    return (product_type === Sticker || product_type === ProfileFrame) && this.economyStore.hasProduct(id);
  };

  readonly getLocalizedNameForItem = ({ product_identifier: id, product_type }: CollectionItemModel): string =>
    product_type === Tileset
      ? tilesets().nameOfTileset(id)
      : (this.economyStore.productMap.get(id)?.localizedProductName ?? '');

  readonly itemDescription = ({ product_identifier: id, product_type }: CollectionItemModel): string => {
    switch (product_type) {
      case Sticker: {
        const setName = DependencyContainer.get(ScreenStoreTypes.Stickers).getSetName(id);
        return sprintf(loc('collection_dialog_sticker_description'), setName);
      }
      case ProfileFrame:
        return loc('collection_dialog_profile_frame_description');
      case Tileset:
        return sprintf(loc('collection_dialog_tileset_description'), tilesets().getTypeNameForTileset(id));
      default:
        return product_type ?? '';
    }
  };

  /** Things for which the coins suffice, each for itself. */
  readonly unlockableItems = ({ items }: CollectionModel, balance: number): readonly CollectionItemModel[] =>
    items.filter(({ cost, unlocked }) => !unlocked && cost !== undefined && cost.cost > 0 && cost.cost <= balance);
}
