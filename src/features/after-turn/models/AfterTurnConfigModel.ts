import { computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { AfterTurnCellType } from './AfterTurnCellType';
import type { AfterTurnCellCategory } from './AfterTurnCellCategory';

/** How games that wait for the player are ordered. */
export const PvpSortingMethod = {
  OldestFirst: 'oldest_first',
  /** The streak that ends next comes first. */
  StreakExpiration: 'streak_expiration',
} as const;
export type PvpSortingMethod = (typeof PvpSortingMethod)[keyof typeof PvpSortingMethod];

/** The order of a kind that has no place of its own. */
export const kUnusedCellOrder = 99;

export const maximumFields = {
  Pvp: 'maxPvpCells',
  CreateGame: 'maxCreateGameCells',
  Pve: 'maxPveCells',
  Action: 'maxActionCells',
  MinigameEvent: 'maxMinigameCells',
} as const satisfies Readonly<Record<AfterTurnCellCategory, string>>;

type Maximums = Readonly<Record<(typeof maximumFields)[AfterTurnCellCategory], number>>;

/** Which suggestions may show, how many of each group, and in which order. */
export interface AfterTurnConfig extends Maximums {
  readonly enabledCardTypes: readonly AfterTurnCellType[];
  /** The kinds that come first when there is not room for all. */
  readonly cellPriority: readonly AfterTurnCellType[];
  /** Each kind's place in the drawer. */
  readonly cellOrder: ReadonlyMap<AfterTurnCellType, number>;
  readonly pvpSortingMethod: PvpSortingMethod;
}

/** As the player's group in the experiment has it. */
export class AfterTurnConfigModel implements AfterTurnConfig {
  readonly enabledCardTypes = Object.values(AfterTurnCellType);

  get optimization() {
    const optimizationStore = DependencyContainer.get(DomainStoreTypes.Optimization);
    return optimizationStore.getOptimization(ColdLaunchOptimizations.AfterTurnUX);
  }

  get cellPriority(): readonly AfterTurnCellType[] {
    return this.optimization.getVariable('cell_priority');
  }

  @computed get cellOrder(): ReadonlyMap<AfterTurnCellType, number> {
    const order = new Map(this.enabledCardTypes.map(type => [type, kUnusedCellOrder]));
    for (const [place, type] of this.optimization.getVariable('global_card_order').entries()) order.set(type, place);
    return order;
  }

  get maxPvpCells(): number {
    return this.optimization.getVariable('pvp_section_length');
  }
  get maxCreateGameCells(): number {
    return this.optimization.getVariable('create_game_section_length');
  }
  get maxPveCells(): number {
    return this.optimization.getVariable('pve_section_length');
  }
  get maxActionCells(): number {
    return this.optimization.getVariable('action_section_length');
  }
  get maxMinigameCells(): number {
    return this.optimization.getVariable('minigame_section_length');
  }

  get totalCells(): number {
    return Object.values(maximumFields).reduce((sum, field) => sum + this[field], 0);
  }

  get pvpSortingMethod(): PvpSortingMethod {
    return this.optimization.getVariable('pvp_sorting_method');
  }
}
