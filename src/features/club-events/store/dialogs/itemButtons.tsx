/*
 * Turns the state of a store item, and the place from which its dialog was opened, into the button
 * props of that dialog. `buttonsFor` chooses the case, and small builders supply the parts: a
 * disabled face, a secondary button, or a purchase. Whether the item is worn and whether it can be
 * paid for are read from the stores when the buttons are built, while `purchased` and `unlocked`
 * are taken from the caller as given.
 */
import type { ReactNode } from 'react';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { standardButtonColours } from '@/ui/buttons/StandardGradientButton';
import { Piece } from '@/ui/controls/Piece';
import type { StandardDialogProps } from '@/ui/dialog/standard/StandardDialog';
import { NeutralColors } from '@/ui/theme/tokens';
import { GuildsLeaderboardFeatureTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardFeatureTaxonomy';
import { canWear, isForClubCoins, isItemWorn, kindOfItem, purseFor, StoreItemKind } from '../models/itemKinds';
import { playNow, wearItem } from '../models/itemUses';
import type { StoreItem } from '../models/storeItems';
import { StoreColors } from '../storeColours';

const { rewardDetailDialog } = GuildsLeaderboardFeatureTaxonomy;

/** Where the dialog of a thing was opened. */
export type SurfacingContext = 'guilds_store' | 'inventory';

export interface ShownItem {
  readonly item: StoreItem;
  /** The club has reached its league. */
  readonly unlocked: boolean;
  readonly purchased: boolean;
  readonly surfacingContext: SurfacingContext;
}

type Buttons = Pick<
  StandardDialogProps,
  'buttonProps' | 'buttonText' | 'onPress' | 'onPressSecondary' | 'secondaryButtonText'
>;
type Way = Required<Pick<Buttons, 'buttonText' | 'onPress'>>;

/**
 * Looked up at each use, so importing this module does not need the screen store to be there yet.
 */
const store = () => DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);

const flat = (buttonText: ReactNode, color: string): Buttons => ({
  buttonText,
  buttonProps: {
    disabled: true,
    style: { backgroundColor: StoreColors.flatPrice, opacity: 1 },
    textProps: { style: { color } },
  },
});

const paleColours = standardButtonColours({ buttonType: 'Secondary' });
/** For a button that leads elsewhere before anything is bought. */
const pale: Buttons['buttonProps'] = {
  style: { backgroundColor: 'transparent' },
  textProps: { style: { color: paleColours.fontColor } },
  drawFace: label => (
    <Piece
      face={[paleColours.gradientTopColor, paleColours.gradientBottomColor]}
      back={paleColours.shadowColor}
      radius={20}
      style={{ alignSelf: 'stretch', flexGrow: 1 }}
    >
      {label}
    </Piece>
  ),
};

/**
 * Moves a main button's text and handler into the secondary slots, so one `Way` can serve in
 * either place: `toStore` is the main button for a sticker in the inventory, but the second one
 * for a frame there.
 */
const second = ({ buttonText, onPress }: Way): Buttons => ({
  secondaryButtonText: buttonText,
  onPressSecondary: onPress,
});

/** What the player can do with a thing now. Observable. */
export function buttonsFor({ item, purchased, surfacingContext, unlocked }: ShownItem): Buttons {
  const { itemData, league } = item;
  const { product_identifier: id } = itemData;
  const isWorn = isItemWorn(itemData);
  const isInInventory = surfacingContext === 'inventory';
  const toStore: Way = {
    buttonText: loc('guilds_store_item_dialog_view_club_store'),
    onPress: () => store().navigateToGuildsStoreScreen(league),
  };
  const toInventory: Way = {
    buttonText: loc('guilds_store_item_dialog_go_to_inventory'),
    onPress: () => void store().navigateToInventoryScreen(id, isWorn, rewardDetailDialog),
  };
  // Wearable things that are bought end here in both contexts. Below this block, `purchased`
  // therefore means bought but not wearable.
  if (purchased && canWear(itemData)) {
    // The second button leads to the place where the player is not: from the inventory to the
    // store, and from the store to the inventory.
    const other = second(isInInventory ? toStore : toInventory);
    if (isWorn) return { ...flat(loc('inventory_equipped'), StoreColors.yours), ...other };
    const buttonText = loc('guilds_store_item_dialog_purchased_equip_cta');
    return { buttonText, onPress: () => wearItem(itemData, rewardDetailDialog), ...other };
  }
  // This must come before the next check, or a bought sticker in the inventory would get a button
  // to the inventory it is already in. Bought things of the remaining kinds get no buttons here.
  if (isInInventory) return !purchased || kindOfItem(itemData) === StoreItemKind.Sticker ? toStore : {};
  if (purchased)
    return { buttonText: loc('guilds_store_item_dialog_purchased_cta'), onPress: playNow, ...second(toInventory) };
  return unlocked ? toBuy(item) : flat(priceOf(item), NeutralColors.slate);
}

const priceOf = ({ itemData }: StoreItem, text?: string) => (
  <PriceLabel
    text={text}
    price={itemData.cost}
    currency={isForClubCoins(itemData) ? Images.icon_clubcoin_large : Images.icon_coin_small}
  />
);

function toBuy(item: StoreItem): Buttons {
  const { itemData } = item;
  // A price equal to the balance is still affordable: 50 against 50 gives false, 50 against 30
  // gives true. An unknown currency has a purse of -1, so even a price of 0 is too dear.
  const isTooDear = itemData.cost > purseFor(itemData);
  // Both outcomes below call the same store method; only the face of the button and
  // `keepOpenOnPress` tell them apart here.
  const onPress = () => store().onGuildsItemPurchasePress(item, rewardDetailDialog);
  if (isTooDear && isForClubCoins(itemData)) {
    return { buttonText: loc('guilds_store_earn_cta'), onPress, buttonProps: pale };
  }
  // A player who needs coins first comes back here with them.
  const buttonProps = { keepOpenOnPress: isTooDear };
  return { buttonText: priceOf(item, loc('guilds_store_item_dialog_buy')), onPress, buttonProps };
}
