/*
 * Sorts store items into kinds and answers whether the player owns, wears or can pay for them.
 * `kindOfItem` is the base: the questions about owning and wearing use it to decide which store to
 * ask. Nothing is cached here, so each answer reflects the stores at the time of the call.
 */
import { kGuildsCoin, kWordCoins } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { StoreItemRecord } from './storeItems';

/** What can be done with a thing from the store. */
export const StoreItemKind = {
  Box: 'box',
  /** Coins, tickets and power-ups: there can always be more. */
  Counted: 'counted',
  Frame: 'frame',
  Sticker: 'sticker',
  Tileset: 'tileset',
  Other: 'other',
} as const;
/**
 * The union of the values above, such as 'box' and 'frame'. It shares its name with the object, so
 * one import serves as both type and value.
 */
export type StoreItemKind = (typeof StoreItemKind)[keyof typeof StoreItemKind];

const economy = () => DependencyContainer.get(DomainStoreTypes.Economy);

export const isPowerUp = (productId: string): boolean =>
  economy().isProductPowerup(productId) || economy().isProductGuildsDailyPuzzlePowerup(productId);

const isCounted = (productId: string): boolean =>
  isPowerUp(productId) ||
  economy().isProductEnergy(productId) ||
  economy().isProductCoinType(productId) ||
  economy().isProductGuildsCoin(productId);

/**
 * The first match wins, so the order matters: a frame with a `roll_definition` is still a frame,
 * but a sticker with one is a box.
 */
export function kindOfItem({ product_identifier: id, roll_definition }: StoreItemRecord): StoreItemKind {
  if (isCounted(id)) return StoreItemKind.Counted;
  if (economy().isProductCustomTile(id)) return StoreItemKind.Tileset;
  if (economy().isProductCustomProfileFrame(id)) return StoreItemKind.Frame;
  if (roll_definition) return StoreItemKind.Box;
  return economy().isProductSticker(id) ? StoreItemKind.Sticker : StoreItemKind.Other;
}

/** What can be bought again is never the player's for good. Observable. */
export function isItemOwned(item: StoreItemRecord): boolean {
  const { product_identifier: id } = item;
  const kind = kindOfItem(item);
  // Leaves before `hasProduct` is asked, since holding some of these must not make them count as
  // owned.
  if (kind === StoreItemKind.Counted || kind === StoreItemKind.Box) return false;
  if (kind === StoreItemKind.Tileset) return DependencyContainer.get(DomainStoreTypes.CustomTiles).isTilesetOwned(id);
  if (kind === StoreItemKind.Frame)
    return DependencyContainer.get(ScreenStoreTypes.ProfileFrames).isProfileFrameOwned(id);
  return economy().hasProduct(id);
}

/**
 * `wearItem` treats what is not a tileset as a frame, so another wearable kind would need its own
 * branch there and in `isItemWorn`.
 */
export const canWear = (item: StoreItemRecord): boolean =>
  [StoreItemKind.Frame, StoreItemKind.Tileset].some(kind => kind === kindOfItem(item));

/** Observable. */
export function isItemWorn(item: StoreItemRecord): boolean {
  const { product_identifier: id } = item;
  const kind = kindOfItem(item);
  if (kind === StoreItemKind.Tileset)
    return DependencyContainer.get(DomainStoreTypes.CustomTiles).equippedTilesetId === id;
  return kind === StoreItemKind.Frame && DependencyContainer.get(ScreenStoreTypes.ProfileFrames).isWorn(id);
}

export const isForClubCoins = (item: StoreItemRecord): boolean => item.currency_product_identifier === kGuildsCoin;

/** How much the player has of what a thing costs. Nothing of a currency that the app does not know. Observable. */
export function purseFor({ currency_product_identifier: currency }: StoreItemRecord): number {
  // No entry in the inventory means a balance of 0, so only a free item would be affordable.
  if (currency === kGuildsCoin) return economy().inventoryItemMap.get(kGuildsCoin)?.uses ?? 0;
  // The -1 lies below a price of 0, so `cost <= purse` fails even for a free item in an unknown
  // currency.
  return currency === kWordCoins ? economy().coinBalance : -1;
}
