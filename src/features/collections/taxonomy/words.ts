// The servers' tables know these words: they never change.

/** The collections' own words for their analytics. */
export const FeatureTaxonomy = {
  capstone: 'capstone',
  click_cta: 'click_cta',
  collectionCoinFTUE: 'collection_coin_ftue',
  collectionEnd: 'collection_end',
  collectionFTUE: 'collection_ftue',
  collectionInfoButton: 'collection_info_button',
  collectionPage: 'collection_page',
  collectionPageFTUETooltip: 'collection_page_ftue_tooltip',
  collectionReminder: 'collection_reminder',
  collectionStart: 'collection_start',
  collectionTokensPGL: 'collection_tokens_pgl',
  collectionsCurrency: 'collections_currency',
  collectionsEquipScreen: 'collections_equip_screen',
  collectionsExcessTokens: 'collections_excess_tokens',
  collectionsRewardsPass: 'collections_rewards_pass',
  collectionsUnlockScreen: 'collections_unlock_screen',
  complete: 'complete',
  cosmeticOverlay: 'cosmetic_overlay',
  enoughCollectionCoins: 'enough_collection_coins',
  errorDialog: 'error_dialog',
  excessTokensDialog: 'excess_tokens_dialog',
  exchange: 'exchange',
  expiredComplete: 'expired_complete',
  expiredIncomplete: 'expired_incomplete',
  getMoreTokensDialog: 'get_more_tokens_dialog',
  inProgress: 'in_progress',
  inventory: 'inventory',
  locked: 'locked',
  lockedActive: 'locked_active',
  lockedExpired: 'locked_expired',
  unlockError: 'unlock_error',
  unlockable: 'unlockable',
  unlocked: 'unlocked',
  unlockedActive: 'unlocked_active',
  unlockedExpired: 'unlocked_expired',
  view_item: 'view_item',
} as const;

/** What has opened the dialog that exchanges coins left over. */
export const CollectionExcessTokensDialogTrigger = {
  collectionAutoDialog: 'collection_auto_dialog',
  collectionPage: 'collection_page',
  debug: 'debug',
} as const;
/**
 * This type shares its name with the object above and is the union of that object's values, not of
 * its keys: 'collection_auto_dialog', 'collection_page' or 'debug'. It rests on `as const`,
 * without which each value would widen to string and the type would accept any text. An entry
 * added to the object joins the union by itself.
 */
export type CollectionExcessTokensDialogTrigger =
  (typeof CollectionExcessTokensDialogTrigger)[keyof typeof CollectionExcessTokensDialogTrigger];

/** Where the player has earned the coins that now suffice for something. */
export const CollectionsUnlockAvailableOverlayActionSource = {
  flashEvent: 'flash_event',
  goalList: 'goal_list',
  memoryMatch: 'memory_match',
  rewardsPassClaimAll: 'rewards_pass_claim_all',
  rewardsPassSingleToken: 'rewards_pass_single_token',
} as const;
/**
 * Derived in the same way, so a caller may pass either
 * CollectionsUnlockAvailableOverlayActionSource.goalList or the literal 'goal_list', but not the
 * key 'goalList'. Importing the name without `type` brings both the object and the union. Taking
 * an entry out of the object makes the compiler point at typed callers that still use its value.
 */
export type CollectionsUnlockAvailableOverlayActionSource =
  (typeof CollectionsUnlockAvailableOverlayActionSource)[keyof typeof CollectionsUnlockAvailableOverlayActionSource];
