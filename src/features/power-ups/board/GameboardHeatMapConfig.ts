import { computed, computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { type ByMode, entryFor, modeOf } from '../models/gameModes';

interface Bounds {
  readonly lower_bound?: number;
  readonly upper_bound?: number;
}

/** What the board takes for "no such value". */
const kNone = -1;
const kNoBounds: Bounds = { lower_bound: kNone, upper_bound: kNone };

/** How the heat map is to look in the game on the board, and whether it is paid for. */
export class GameboardHeatMapConfig extends InjectableBase {
  constructor(
    private readonly heatMapStore = inject(DomainStoreTypes.HeatMap),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(UtilTypes.GameboardHeatMapConfig);
    this.awaitDependenciesAndInit();
  }

  @computed get moveScoreThresholds(): Bounds | undefined {
    return this.getVariableForGameType(this.heatMapStore.moveScoreBoundsThresholds, kNoBounds);
  }

  @computedStruct get serializedModel(): object {
    const { gameboardStore, heatMapStore, moveScoreThresholds: bounds } = this;
    return {
      autoPromptCooldown: entryFor(gameboardStore.attachedGameType, heatMapStore.autoPromptCooldowns) ?? [],
      isHeatMapActivated: heatMapStore.isHeatMapActivated,
      isHeatMapPlusActivated: heatMapStore.isHeatMapPlusActivated,
      minimumPossibleMovesForSurfacing: this.getVariableForGameType(
        heatMapStore.minimumPossibleMovesForSurfacing,
        kNone,
      ),
      numberOfMovesToShow: this.getVariableForGameType(heatMapStore.movesShown, kNone),
      numberOfUniqueLocationsToShow: this.getVariableForGameType(heatMapStore.uniqueLocations, kNone),
      scoreLowerBound: bounds?.lower_bound ?? 0,
      scoreUpperBound: bounds?.upper_bound ?? 0,
      uniqueOverlapThreshold: this.getVariableForGameType(heatMapStore.uniqueOverlapThresholds, kNone),
      wordRadarPlusEnabled: heatMapStore.heatMapPlusEnabled,
    };
  }

  /**
   * Games of other kinds get the stand-in, and without a table all games do. A value that the table lacks is missing in
   * the model, too.
   */
  private getVariableForGameType<Value>(table: ByMode<Value> | undefined, standIn: Value): Value | undefined {
    const mode = modeOf(this.gameboardStore.attachedGameType);
    return table && mode ? table[mode.key] : standIn;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardHeatMapConfig: GameboardHeatMapConfig;
  }
}
