/*
 * Builds the texts shown for a store item: its title, what can be done with it once bought, and
 * its origin. Titles depend on the product id and quantity, while the other two look up a text key
 * by kind and give undefined where the kind has none.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import '../texts/storeTexts';
import { isPowerUp, kindOfItem, StoreItemKind } from './itemKinds';
import { productName } from './productName';
import type { StoreItemRecord } from './storeItems';

const economy = () => DependencyContainer.get(DomainStoreTypes.Economy);

/** "Crest", or "3 heat maps". */
export function titleOfItem({ product_identifier: id, quantity = 1, thumbnail }: StoreItemRecord): string {
  // The formatted count is only for display; the raw `quantity` goes to `loc` as the count.
  const count = numberText(quantity);
  if (isPowerUp(id)) {
    // The product id is itself the text key of the power-up's name. For a quantity of 3, the
    // template receives "3" first and then the name, fitted to follow a number.
    return sprintf(
      loc('guilds_store_powerup_item_dialog_title', { count: quantity }),
      count,
      afterNumber(loc(id, { count: quantity })),
    );
  }
  if (economy().isProductCoinType(id))
    return sprintf(loc('guilds_store_coin_item_dialog_title', { count: quantity }), count);
  if (economy().isProductSoloChallengeTicket(id))
    return sprintf(loc('guilds_store_solo_challenge_ticket_item_dialog_title', { count: quantity }), count);
  // A product without a name gives an empty title, so callers always get a string.
  return productName(id, thumbnail) ?? '';
}

const subtextKeys: Readonly<Partial<Record<StoreItemKind, string>>> = {
  [StoreItemKind.Frame]: 'guilds_store_item_dialog_profile_frame_subtext',
  [StoreItemKind.Sticker]: 'guilds_store_item_dialog_sticker_subtext',
  [StoreItemKind.Tileset]: 'guilds_store_item_dialog_custom_tile_subtext',
};

/** What can be done with a thing that the player has just bought. */
export function subtextOfItem(item: StoreItemRecord): string | undefined {
  const key = subtextKeys[kindOfItem(item)];
  // A missing key is returned as undefined before `loc` is reached.
  return key && sprintf(loc(key), titleOfItem(item));
}

const originKeys: Readonly<Partial<Record<StoreItemKind, string>>> = {
  [StoreItemKind.Frame]: 'guilds_store_item_dialog_subtitle_profile_frame',
  [StoreItemKind.Sticker]: 'guilds_store_item_dialog_subtitle_sticker',
  [StoreItemKind.Tileset]: 'guilds_store_item_dialog_subtitle_tile_style',
};

/** What the inventory says of it. */
export function originOfItem(item: StoreItemRecord): string | undefined {
  const key = originKeys[kindOfItem(item)];
  return key && loc(key);
}
