import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import type { SwapPlusStats } from '@/core/bridge/PowerupGameboardRequest';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kindOfGame, openGameOf } from './models/OpenGame';

const words = {
  dialog: 'swap_plus_supercharge_dialog',
  prompt: 'upgrade_auto_prompt',
  purchased: 'swap_plus_supercharge_purchased',
  supercharge: 'swap_plus_supercharge',
  upgrade: 'upgrade',
} as const;

const countSupercharge = (kingdom: string, phylum: string, details: Partial<CountRecord> = {}): void => {
  const gameType = kindOfGame(openGameOf(DependencyContainer.get(ScreenStoreTypes.Gameboard)));
  count({
    counter: 'iap_quick_hits',
    kingdom,
    phylum,
    ...(gameType && { class: gameType }),
    family: words.supercharge,
    value: DependencyContainer.get(DomainStoreTypes.Economy).coinBalance,
    ...details,
  });
};

/** Counts what players think of the supercharge. */
export class SwapPlusTaxonomy {
  static trackSwapPlusAutoPromptView = () => countSupercharge(Taxonomy.view, words.prompt);
  static trackSwapPlusAutoPromptUpgrade = () => countSupercharge(words.upgrade, words.prompt);
  static trackSwapPlusAutoPromptDismiss = () => countSupercharge(Taxonomy.dismiss, words.prompt);
  static trackSwapPlusSuperchargeDialogView = () => countSupercharge(Taxonomy.view, words.dialog);
  static trackSwapPlusSuperchargeDialogDismiss = () => countSupercharge(Taxonomy.dismiss, words.dialog);

  /** The price stands in the package. */
  static trackSwapPlusSuperchargeDialogUpgrade = () => {
    const coinCost = DependencyContainer.get(DomainStoreTypes.SwapPlus).swapPlusSuperchargePackage?.coin_cost;
    countSupercharge(words.upgrade, words.dialog, coinCost === undefined ? {} : { genus: String(coinCost) });
  };

  static trackSwapPlusSuperchargeUpgradeStats = (stats: SwapPlusStats) =>
    countSupercharge(Taxonomy.info, words.purchased, {
      family: stats.swapPlusLetters,
      genus: stats.swapPlusSuperchargeLetters,
      value: stats.moveIndex,
    });
}
