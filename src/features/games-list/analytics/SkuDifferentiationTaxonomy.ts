/*
 * Counts views and clicks of games-list controls in the analytics store of the container. The
 * static methods choose kingdom, control and sometimes the counter, and one function builds the
 * record. It asks the container at each count, so importing this needs no registered store.
 */
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const count = (kingdom: string, control: string, counter = 'sku_differentiation'): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter,
    kingdom,
    phylum: Taxonomy.gamesList,
    class: control,
  });

/**
 * False gives undefined, not null, because only undefined makes `count` fall back to
 * 'sku_differentiation'.
 */
const counterFor = (isRewardsPass: boolean) => (isRewardsPass ? 'lrm2_rewards_pass' : undefined);

/** Counts what only some editions have on the games list. */
export class SkuDifferentiationTaxonomy {
  static trackPglButtonView = () => count(Taxonomy.view, 'pgl_progress_bar');
  static trackRewardsButtonView = () => count(Taxonomy.view, 'rewards_button');
  static trackCreateButtonCellView = () => count(Taxonomy.view, 'create_game_button');
  static trackCreateButtonCellClick = () => count(Taxonomy.click, 'create_game_button');
  static trackMigrationCellView = (isRewardsPass: boolean) =>
    count(Taxonomy.view, 'upgrade', counterFor(isRewardsPass));
  static trackMigrationCellClick = (isRewardsPass: boolean) =>
    count(Taxonomy.click, 'upgrade', counterFor(isRewardsPass));
}
