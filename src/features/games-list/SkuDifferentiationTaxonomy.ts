/*
 * Sends an analytics count for the view or click of a games-list control. The static methods hand
 * a view or click as the kingdom, and the control's name as the class, to one shared function that
 * fixes the phylum.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countControl = (kingdom: string, control: string, counter = 'sku_differentiation'): void =>
  count({
    counter,
    kingdom,
    phylum: Taxonomy.gamesList,
    class: control,
  });

/**
 * Undefined lets the default of `countControl` apply: false counts under 'sku_differentiation',
 * true under 'lrm2_rewards_pass'.
 */
const counterFor = (isRewardsPass: boolean) => (isRewardsPass ? 'lrm2_rewards_pass' : undefined);

/** Counts what only some editions have on the games list. */
export class SkuDifferentiationTaxonomy {
  static trackPglButtonView = () => countControl(Taxonomy.view, 'pgl_progress_bar');
  static trackRewardsButtonView = () => countControl(Taxonomy.view, 'rewards_button');
  static trackCreateButtonCellView = () => countControl(Taxonomy.view, 'create_game_button');
  static trackCreateButtonCellClick = () => countControl(Taxonomy.click, 'create_game_button');
  static trackMigrationCellView = (isRewardsPass: boolean) =>
    countControl(Taxonomy.view, 'upgrade', counterFor(isRewardsPass));
  static trackMigrationCellClick = (isRewardsPass: boolean) =>
    countControl(Taxonomy.click, 'upgrade', counterFor(isRewardsPass));
}
