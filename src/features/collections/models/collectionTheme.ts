/*
 * Turns a collection's flat, unchecked map of settings into the grouped colours and the light or
 * dark theme that its views draw with. collectionThemeFrom reads each colour by its key, and
 * FallbackCollectionColors serves it twice: its keys are the names that can be asked for, and its
 * values stand in where a setting gives no usable colour. The result is a plain object made anew
 * at each call, with no shared state.
 */
import { sanitizeColor } from '@/core/utils/colours';
import { AccentColors } from '@/ui/theme/tokens';

const kTag = 'CollectionTheme';

/** Whether texts on a collection's ground are light or dark ink: "dark" is a dark ground. */
export const CollectionTheme = { Dark: 'dark', Light: 'light' } as const;
/**
 * Type of the values, 'dark' or 'light', under the same name as the constant, so that one import
 * serves for both.
 */
export type CollectionTheme = (typeof CollectionTheme)[keyof typeof CollectionTheme];

/** What a collection looks like that does not say it. */
export const FallbackCollectionColors = {
  lobby_header_gradient_start: '#e76969',
  lobby_header_gradient_middle: '#726ca0',
  lobby_header_gradient_end: '#fbfa00',
  lobby_background_gradient_start: '#e76969',
  lobby_background_gradient_end: '#fbfa00',
  capstone_border_gradient_start: '#e76969',
  capstone_border_gradient_end: '#fbfa00',
  capstone_background_gradient_start: '#e76969',
  capstone_background_gradient_middle: '#726ca0',
  capstone_background_gradient_end: '#fbfa00',
  capstone_innercell_background_gradient_start: '#e76969',
  capstone_innercell_background_gradient_end: '#fbfa00',
  progress_bar_fill_gradient_start: '#e76969',
  progress_bar_fill_gradient_end: '#fbfa00',
  progress_bar_background: '#726ca066',
  collection_coin_wallet_background: '#726ca0b3',
  item_card_locked_background_gradient_start: '#e76969',
  item_card_locked_background_gradient_end: '#fbfa00',
  item_card_unlocked_background_gradient_start: '#e76969',
  item_card_unlocked_background_gradient_middle: '#726ca0',
  item_card_unlocked_background_gradient_end: '#fbfa00',
  item_card_border_gradient_start: '#e76969',
  item_card_border_gradient_middle: '#726ca0',
  item_card_border_gradient_end: '#fbfa00',
  inventory_card_border_gradient_start: '#e76969',
  inventory_card_border_gradient_end: '#fbfa00',
  inventory_card_background_gradient_start: '#e76969',
  inventory_card_background_gradient_end: '#fbfa00',
  dialog_border: '#e76969',
  theme: CollectionTheme.Dark,
} as const;
/**
 * The theme is left out because it is a word and not a colour. A key that is missing from the
 * fallbacks does not compile, so each colour read below has one to fall back on.
 */
type Key = Exclude<keyof typeof FallbackCollectionColors, 'theme'>;

/**
 * Follows what the function returns, so a colour added there reaches this type without a second
 * edit.
 */
export type CollectionThemeConfig = ReturnType<typeof collectionThemeFrom>;

/**
 * Matches exactly: 'light' gives Light, while 'dark', 'LIGHT', null or a missing value gives Dark,
 * the same theme as in the fallbacks.
 */
export const getThemeFromStyle = (style: unknown): CollectionTheme =>
  style === CollectionTheme.Light ? CollectionTheme.Light : CollectionTheme.Dark;

/** Only colours that the app can draw get through. */
export function collectionThemeFrom(configs: Readonly<Record<string, unknown>> = {}) {
  const colour = (key: Key): string => {
    // Settings may hold anything, so a number or an object is handed on as undefined. A string
    // still has to be a colour: dialog_border 'url(x)' comes out as the fallback '#e76969'.
    const given = configs[key];
    return sanitizeColor(typeof given === 'string' ? given : undefined, FallbackCollectionColors[key], kTag);
  };
  // The groups are the same whatever the settings hold, so readers need no checks for missing
  // ones. progressBarFillComplete is the app's own colour, which no setting changes.
  return {
    theme: getThemeFromStyle(configs['theme']),
    lobbyHeaderBackground: {
      start: colour('lobby_header_gradient_start'),
      middle: colour('lobby_header_gradient_middle'),
      end: colour('lobby_header_gradient_end'),
    },
    lobbyScreenBackground: {
      start: colour('lobby_background_gradient_start'),
      end: colour('lobby_background_gradient_end'),
    },
    capstoneBorder: { start: colour('capstone_border_gradient_start'), end: colour('capstone_border_gradient_end') },
    capstoneBackground: {
      start: colour('capstone_background_gradient_start'),
      middle: colour('capstone_background_gradient_middle'),
      end: colour('capstone_background_gradient_end'),
    },
    capstoneInnercellBackground: {
      start: colour('capstone_innercell_background_gradient_start'),
      end: colour('capstone_innercell_background_gradient_end'),
    },
    progressBarFill: {
      start: colour('progress_bar_fill_gradient_start'),
      end: colour('progress_bar_fill_gradient_end'),
    },
    progressBarFillComplete: AccentColors.leaf,
    progressBarBackground: colour('progress_bar_background'),
    coinWalletBackground: colour('collection_coin_wallet_background'),
    itemCardLockedBackground: {
      start: colour('item_card_locked_background_gradient_start'),
      end: colour('item_card_locked_background_gradient_end'),
    },
    itemCardUnlockedBackground: {
      start: colour('item_card_unlocked_background_gradient_start'),
      middle: colour('item_card_unlocked_background_gradient_middle'),
      end: colour('item_card_unlocked_background_gradient_end'),
    },
    itemCardBorder: {
      start: colour('item_card_border_gradient_start'),
      middle: colour('item_card_border_gradient_middle'),
      end: colour('item_card_border_gradient_end'),
    },
    inventoryCardBorder: {
      start: colour('inventory_card_border_gradient_start'),
      end: colour('inventory_card_border_gradient_end'),
    },
    inventoryCardBackground: {
      start: colour('inventory_card_background_gradient_start'),
      end: colour('inventory_card_background_gradient_end'),
    },
    dialogBorder: colour('dialog_border'),
  };
}
