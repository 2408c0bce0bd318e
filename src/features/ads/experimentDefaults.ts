import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { TapjoyOfferwallStoreCellPosition } from './offerwall/TapjoyOfferwallStoreCellPosition';

/** The experiments that ads read. */
export const experimentDefaults = {
  /** A place may have a cap of its own: its name and `DailyViewCap`. */
  [ColdLaunchOptimizations.WatchToEarn]: {
    enabled: true,
    /** Films a day, at each place. */
    UniversalDailyViewCap: 5,
    /** What the server pays rises from film to film. */
    varying_rewards_enabled: true,
    /** Coins for each film where it does not. */
    watch_to_earn_coin_reward: 5,
    /** On offer in home's carousel. */
    fc_enabled: true,
    /** On offer in place of the wait in solo series. */
    sc_advance_enabled: true,
  },
  [ColdLaunchOptimizations.TapjoyOfferwall]: {
    enabled: true,
    main_store_enabled: true,
    main_store_position: TapjoyOfferwallStoreCellPosition.BEST_OFFERS as string,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
