/*
 * Holds the fixed strings of the season's analytics and derives types from them. Each object is
 * declared `as const`, so its values stay literals and a union type can be read off it. Where such
 * a type bears the object's name, one import serves for both the value and the type. The purchase
 * origins take in the store's places by a spread, which needs the store's object at runtime.
 * PassOrigin widens them by two words of the solo series through a type import, which leaves no
 * trace at runtime.
 */
import type { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { SeasonPassOfferOrigin } from '@/features/store';

// The servers' tables know these words, and links carry two of them: they never change.

/** The season's own words for its analytics. */
export const FeatureTaxonomy = {
  afterTurn: 'after_turn',
  autoAll: 'auto_all',
  autoClaim: 'auto_claim',
  autoPopped: 'auto_popped',
  autoScroll: 'auto_scroll',
  baseFtue: 'base_ftue',
  catchUpTooltip: 'catch_up_tooltip',
  claimAll: 'claim_all',
  claimUnlockedRewardError: 'claim_unlocked_reward_error',
  claimableNotFound: 'claimable_not_found',
  clickFail: 'click_fail',
  collectionsRewardsPass: 'collections_rewards_pass',
  collectionsTokens: 'collections_tokens',
  exitScreen: 'exit_screen',
  fromGoals: 'from_goals',
  fromRewards: 'from_rewards',
  inventoryItem: 'inventory_item',
  itemDeeplink: 'item_deeplink',
  levelDisplayed: 'level_displayed',
  manual: 'manual',
  manual_click: 'manual_click',
  notNow: 'not_now',
  nullHUD: 'null_hud',
  overlay: 'overlay',
  premiumGoalDirect: 'premium_goal_direct',
  premiumGoalIndirect: 'premium_goal_indirect',
  premiumUpgrade: 'premium_upgrade',
  premiumUpsellFTUE: 'premium_upsell_ftue',
  purchase: 'purchase',
  purchaseFail: 'purchase_fail',
  purchaseOverlay: 'purchase_overlay',
  purchaseSuccess: 'purchase_success',
  reward: 'reward',
  rewardCarousel: 'reward_carousel',
  rewardFree: 'reward_free',
  rewardPremium: 'reward_premium',
  rewardTooltip: 'reward_tooltip',
  rpNuxFtue: 'rp_nux_ftue',
  seasonHUD: 'season_hud',
  seasonPassUpgrade: 'season_pass_upgrade',
  swipe: 'swipe',
  tierUpgrade: 'tier_upgrade',
  tokenTooltip: 'token_tooltip',
  userScroll: 'user_scroll',
} as const;

/** The season's dialogs. */
export const SeasonPassDialogTaxonomy = {
  AdsFreeReward: 'ads_free_reward',
  EndOfSeason: 'end_of_season',
  EndingSoon: 'ending_soon',
  PremiumUpsellEmptyTier: 'premium_upsell_empty_tier',
  PurchasePremiumDuplicate: 'purchase_premium_duplicate',
  PurchasePremiumSuccess: 'purchase_premium_success',
  RampNotice: 'ramp_notice',
  Rewards: 'rewards',
  RolloverNotice: 'rollover_notice',
  UnsupportedVersionDialog: 'unsupported_version_dialog',
} as const;
/**
 * The union of the values, not of the keys: 'ads_free_reward' fits, 'AdsFreeReward' does not. An
 * entry added above widens it without a change here.
 */
export type SeasonPassDialogTaxonomy = (typeof SeasonPassDialogTaxonomy)[keyof typeof SeasonPassDialogTaxonomy];

/** Where an offer of the VIP side was opened. The store knows its own places. */
export const SeasonPassPurchaseDialogTaxonomy = {
  ...SeasonPassOfferOrigin,
  AdsEligibleUpsellAtux: 'ads_eligible_upsell_atux',
  AdsFreeUpsell: 'ads_free_upsell',
  AdsFreeUpsellAtux: 'ads_free_upsell_atux',
  LocalNotif: 'local_notif',
  MarketingDeeplink: 'marketing_deeplink',
  Other: 'other',
  PremiumGoal: 'premium_goal',
  PremiumUpsell: 'premium_upsell',
  PremiumUpsellEmptyTier: 'premium_upsell_empty_tier',
  SoloUpsell: 'solo_upsell',
  StartOfSeasonPurchase: 'start_of_season_purchase',
  StartOfSeasonRepop: 'start_of_season_repop',
  UpgradeBannerRewards: 'upgrade_banner_rewards',
} as const;
/**
 * Covers the spread-in values of the store, too. Should a key stand in both, the entry written
 * after the spread wins, in the object as in this type.
 */
export type SeasonPassPurchaseDialogTaxonomy =
  (typeof SeasonPassPurchaseDialogTaxonomy)[keyof typeof SeasonPassPurchaseDialogTaxonomy];

/** Ladders of the solo series lead to an offer, too, and their words go with it. */
export type PassOrigin =
  | SeasonPassPurchaseDialogTaxonomy
  | (typeof SoloChallengeFeatureTaxonomy)['sochalEOGScreen' | 'sochalLadder'];

export const SeasonPassPurchaseDialogVariant = { Default: 'default', MarketingCreative: 'marketing_creative' } as const;
/**
 * Comes to 'default' | 'marketing_creative'.
 */
export type SeasonPassPurchaseDialogVariant =
  (typeof SeasonPassPurchaseDialogVariant)[keyof typeof SeasonPassPurchaseDialogVariant];

/** Why there is no season at the start. */
export const SeasonPassDisabledReason = {
  InvalidSeasonConfig: 'invalid_season_config',
  MinimumVersion: 'minimum_version',
  PGLDisabled: 'pgl_disabled',
  PGLDisabledLocale: 'pgl_disabled_locale',
} as const;
/**
 * One of the four strings above. As it is a closed union, the compiler can check that a switch
 * over it handles each reason, which a plain string would not allow.
 */
export type SeasonPassDisabledReason = (typeof SeasonPassDisabledReason)[keyof typeof SeasonPassDisabledReason];
