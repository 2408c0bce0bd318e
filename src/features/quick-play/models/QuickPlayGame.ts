/*
 * Ties each game of quick play to the names of two experiment variables and looks their values up
 * only when asked. Both getters share one private lookup, so building the two games at import
 * reads nothing from the container.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { QuickPlayGameType } from './quickPlayNames';

type Variable = 'duels_energy_cost' | 'duels_win_stars' | 'word_rivals_energy_cost' | 'word_rivals_win_stars';

/** One of the games of quick play, with what it costs and brings. Both are observable. */
export class QuickPlayGameModel {
  constructor(
    readonly gameType: QuickPlayGameType,
    private readonly energyCostIVRAVariable: Variable,
    private readonly starsOnWinIVRAVariable: Variable,
  ) {}

  /** In tickets. */
  get energyCost(): number {
    return this.variable(this.energyCostIVRAVariable);
  }

  get starsOnWin(): number {
    return this.variable(this.starsOnWinIVRAVariable);
  }

  /**
   * Nothing is kept between calls. A value stored in the constructor would be the one from import
   * time and would miss whatever the experiment says later.
   */
  private variable(name: Variable): number {
    const experiments = DependencyContainer.get(DomainStoreTypes.Optimization);
    return experiments.getOptimization(ColdLaunchOptimizations.QuickPlayEvents).getVariable(name);
  }
}

const { LightningDuel, WordRivals } = QuickPlayGameType;

export const QuickPlayGame = {
  Duel: new QuickPlayGameModel(LightningDuel, 'duels_energy_cost', 'duels_win_stars'),
  WordRivals: new QuickPlayGameModel(WordRivals, 'word_rivals_energy_cost', 'word_rivals_win_stars'),
} as const;
