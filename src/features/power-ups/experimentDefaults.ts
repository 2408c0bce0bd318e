import * as ids from '@/core/catalogue/productIds';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { ByMode } from './models/gameModes';

const everywhere = <Value>(value: Value): ByMode<Value> => ({
  classic: value,
  solo_challenge: value,
  daily_word_play: value,
});

/** In moves: how long the app waits before it offers an upgrade, and how long after the player has declined. */
const kPauses: readonly number[] = [3, 5];

const packsOf = (prefix: string) => [1, 5, 15].map(count => `${prefix}${count}`);
const packsByProduct: Readonly<Record<string, readonly string[]>> = {
  [ids.kStoreHindsightProductId]: packsOf('lrm2_hindsight_'),
  [ids.kStoreWordFinderProductId]: packsOf('lrm3_word_finder_'),
  [ids.kStoreSwapPlusProductId]: packsOf('lrm2_tile_swap_plus_'),
  [ids.kStoreHeatMapProductId]: packsOf('lrm2_heat_map_'),
};

export const experimentDefaults = {
  [ColdLaunchOptimizations.HeatMap]: {
    ftue_surface_cap: 3,
    reminder_delay: 7,
    /** In seconds. */
    autoPrompt_surfaceDelay: 1,
    feat_enable_plus_pvp: true,
    feat_enable_plus_sochal: true,
    feat_enable_plus_dwp: true,
    cooldown_autoPrompt: everywhere(kPauses),
    moves_shown: everywhere(12),
    surfacing_minPossibleMoves: everywhere(3),
    unique_locations: everywhere(4),
    /** In percent of the squares of a move. */
    unique_overlapThreshold: everywhere(50),
    /** In percent of the best possible score. */
    moves_boundThreshold: everywhere({ lower_bound: 20, upper_bound: 70 }),
  },
  [ColdLaunchOptimizations.WordFinderTuning]: {
    wc_plus_enable_plus_pvp: true,
    wc_plus_enable_plus_sochal: true,
    wc_plus_enable_plus_dwp: true,
    wc_plus_autoprompt_surfacedelay: 1,
    wc_plus_cooldown_autoprompt: everywhere(kPauses),
  },
  [ColdLaunchOptimizations.SwapPlusSupercharge]: {
    swap_supercharge_enabled_pvp: true,
    swap_supercharge_enabled_sochal: true,
    /** Until the package is known, which has the last word. */
    lrm3_swap_supercharge_classic_coin_cost: 30,
    lrm3_swap_supercharge_sochal_coin_cost: 30,
    swap_supercharge_autoprompt_surfacedelay: 1,
    swap_supercharge_cooldown_autoprompt: { classic: kPauses, solo_challenge: kPauses } as ByMode<readonly number[]>,
    swap_supercharge_tooltip_toggle: true,
    /** In the bag. */
    swap_supercharge_min_letters_left: 14,
  },
  [ColdLaunchOptimizations.WordStrengthMeterv2]: {
    wsm_enabled: true,
    /** Without it the meter is always on. */
    optin: true,
    /** In minutes. */
    wsm_duration: 60,
    /** What an activation costs after the trial: a film ("w2e") or coins. */
    cost: 'w2e',
    /** Costs the coins. */
    w2e_back_up_package: 'lrm3_word_strength_meter',
    /** In moves without the meter: the first reminder, the next, and all that follow. */
    backoff_logic: [3, 5, 10] as readonly number[],
    /** In percent of the best word: the board plays a sound there. */
    mid_sound_ws_threshold: 45,
    hi_sound_ws_threshold: 80,
    next_interstitial: false,
    model_config: {} as object,
  },
  [ColdLaunchOptimizations.OutOfPowerUps]: {
    feature_enable_pvp: true,
    feature_enable_sochal: true,
    /** In moves: how many a game must have, and how many the player makes between two offers. */
    new_game_suppression: { classic: 4, solo_challenge: 4 } as ByMode<number>,
    dialog_cooldown: { classic: 5, solo_challenge: 5 } as ByMode<number>,
    /** Players with more of a power-up than this are not offered it. */
    inventory_display: { classic: 0, solo_challenge: 0 } as ByMode<number>,
    /** By product: the packages for players who have run out of it. The first product comes first. */
    boost_priority: { classic: packsByProduct, solo_challenge: packsByProduct } as ByMode<typeof packsByProduct>,
  },
  [ColdLaunchOptimizations.SwapPlusUpsell]: { feature_enable_pvp: true, feature_enable_sochal: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
