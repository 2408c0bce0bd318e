/** What a link does. */
export const DeepLinkAction = {
  Chat: 'chat',
  Create: 'create',
  Discover: 'discover',
  Game: 'game',
  Navigate: 'navigate',
  Open: 'open',
  /** Nothing. */
  Undefined: 'undefined',
} as const;
export type DeepLinkAction = (typeof DeepLinkAction)[keyof typeof DeepLinkAction];

const supported: ReadonlySet<unknown> = new Set(
  Object.values(DeepLinkAction).filter(action => action !== DeepLinkAction.Undefined),
);

export const isSupportedAction = (action: unknown): action is DeepLinkAction => supported.has(action);

/** A way to play that a link begins. */
export const DeepLinkGame = {
  FlashSoloChallenge: 'flash_solo_challenge',
  OpenPracticePartners: 'open_practice_partners',
  PracticeMode: 'practice_mode',
  QuickPlayEventDuels: 'quick_play_event_duels',
  QuickPlayEventWordRivals: 'quick_play_event_word_rivals',
  SoloChallenge: 'solo_challenge',
} as const;
export type DeepLinkGame = (typeof DeepLinkGame)[keyof typeof DeepLinkGame];

/** Links of an older kind name a feature and no action. */
export const DeepLinkLegacyFeature = {
  IncentivizedFbConnect: 'incentivized_fb_connect',
  Referrals: 'referrals',
  SkuMigration: 'sku_migration',
  TieredReferrals: 'tiered_referrals',
} as const;
export type DeepLinkLegacyFeature = (typeof DeepLinkLegacyFeature)[keyof typeof DeepLinkLegacyFeature];
