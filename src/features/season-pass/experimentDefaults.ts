import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { InAppDialogConfig } from '@/features/comms';
import type { SeasonPassDynamicRewardType } from './sale/levelGoods';
import type { SeasonPassBundleType } from './sale/passBundles';

/** What the servers can change about seasons. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.SeasonPass]: {
    enabled: true,
    /** Home tells of the season's end when fewer are left. */
    days_before_ending_soon: [3, 1] as readonly number[],
    /** Rewards that wait for longer give way to goals on home's card. 0 for never. */
    seconds_until_override_hud_state: 86_400,
    /** Offers the VIP side with the suggestions after a move: from which move on, and how often in a season. */
    surfacing_banner: true,
    surfacing_banner_moves: 10,
    surfacing_banner_impressions: 5,
    /** Which of its texts stands on the button: for players without ads, and for all others. */
    cta_copy_ads_free: 0,
    cta_copy_ads_eligible: 0,
    /** For seasons whose records do not say which rewards are exclusive: the levels of both tracks, from 0. */
    exclusive_rewards: [] as readonly {
      readonly challenge_id: number;
      readonly free: readonly number[];
      readonly vip: readonly number[];
    }[],

    // The season's start
    /** Its dialog also leads to the VIP side. */
    purchase_cta_enabled: true,
    /** Players without the VIP side see the dialog again after some hours: in the first week, and later on. */
    repop_purchase_dialog_enabled: false,
    repop_cooldown_hours: [24, 72] as readonly number[],
    /** A dialog of the makers' takes its place. What it leaves out the app fills in. */
    marketing_creative_enabled: false,
    marketing_creative: {} as Partial<InAppDialogConfig>,
    /** A tour leads newcomers through goals and path. Without it the explanation comes by itself. */
    nux_ftue_enabled: true,

    // Notifications. Rewards wait:
    claim_reward_available_enabled: true,
    claim_reward_period_seconds: 86_400,
    // Keys of reached goals run out; no two come closer to each other, or to now, than the second time:
    claim_keys_available_enabled: true,
    claim_keys_seconds_before_end: 10_800,
    claim_keys_backup_period_seconds: 3600,
    // The season ends, for owners of the VIP side and for others who have reached all levels; how often:
    season_end_enabled: true,
    tier_complete_upsell_enabled: true,
    seconds_to_end: 259_200,
    cooldown_purchaser_seconds: 86_400,
    cooldown_upsell_seconds: 86_400,
    // The player has been away, with the VIP side and without:
    season_purchaser_enabled: true,
    season_nonpurchaser_enabled: true,
    activity_period_seconds: 259_200,
    /** None of them comes later than this before the end. */
    final_notif_seconds: 3600,
    // The VIP side for sale
    /** For seasons whose records name no package. */
    iap_config: [] as readonly { readonly challenge_id: number; readonly package_identifier: string }[],
    /** Players choose between several passes, and the free one. */
    bundle_choice: false,
    bundle_premium: ['ads_free', 'basic'] as readonly SeasonPassBundleType[],
    /** The part of a pass's identifier that stands for its price. */
    bundle_prices: { ads_free: 4, basic: 4 } as Readonly<Partial<Record<SeasonPassBundleType, string | number>>>,
    /** The pass that the season recommends. */
    upsell_premium: 'basic',
    /** The four kinds of goods that offers show first. */
    main_rewards: ['ProfileFrame', 'TileStyle', 'MysteryBox', 'Coin'] as readonly SeasonPassDynamicRewardType[],
    /** The path shows a banner above it. Without it its offer stands below the player's level. */
    upgrade_banner: true,
    solo_tokens_at_purchase: 3,
    solo_tokens_weekly: 3,

    // Levels for coins
    level_unlock_coins_per_point: 5,
    level_unlock_min_cost: 50,
    level_unlock_max_cost: 500,
    level_unlock_round_cost_to: 25,
    /** Days until the price says again what it is for. 0 for never. */
    catch_up_tooltip_days: 14,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
