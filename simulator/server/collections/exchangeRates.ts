import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { currentWorld } from '../worlds';

/** What so many coins, or fewer, become when a collection is over. The last line also holds for more. */
const worth = (...lines: readonly (readonly [coins: number, quantity: number])[]) =>
  lines.map(([excess_tokens_upper_threshold, quantity]) => ({ excess_tokens_upper_threshold, quantity }));

export const exchangeRates = {
  coins: worth([25, 40], [60, 100], [200, 350]),
  hindsight: worth([25, 1], [60, 3], [200, 8]),
  paint: worth([25, 4], [60, 10], [200, 30]),
  wordfinder: worth([25, 1], [60, 2], [200, 6]),
};

export function worthOf(type: string, balance: number): number {
  const lines = exchangeRates[type as keyof typeof exchangeRates];
  const line = lines.find(({ excess_tokens_upper_threshold: most }) => balance <= most) ?? lines.at(-1);
  return line?.quantity ?? 0;
}

/** Where the app finds the rates. */
export const collectionVariables = (name: string) =>
  name === ColdLaunchOptimizations.Collections
    ? { excess_tokens_rewards_config_url: `http://${currentWorld().host}/api/collections/rates` }
    : {};
