import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { AfterAdOffer } from './after-ads/AfterAdOffer';

/** Players without a group get no offers. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.AfterAdOffers]: {
    enabled: false,
    /** In the order in which they are tried. */
    offers: [] as readonly AfterAdOffer[],
    /** Whether the servers know which offers a player likes best. */
    dd_prediction_enabled: false,
    /** Their ids, in that order. */
    dd_prediction: [] as readonly string[],
    /** By offer: how many seconds no other one comes. */
    dd_cooldowns: {} as Readonly<Record<string, number>> | null,
  },
  [ColdLaunchOptimizations.AdsXUpsell]: {
    enabled: false,
    /** Sells the season pass in place of the package. */
    rewards_pass_upsell_enabled: false,
    package_id: '',
    /** The address of another picture for the cross on the banner. */
    x_button_thumbnail: '',
  },
  [ColdLaunchOptimizations.NewUserAdsFreePackage]: {
    enabled: false,
    /** Moves that a new player has made before. */
    min_moves: undefined as number | undefined,
    package_id: '',
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
