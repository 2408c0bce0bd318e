import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, UtilTypes } from '@/core/container';

// What the board knows of power-ups whatever game it shows. Each model hands on the values of its store.

export class GameboardHeatMapGlobalConfig extends InjectableBase {
  constructor(private readonly heatMapStore = inject(DomainStoreTypes.HeatMap)) {
    super(UtilTypes.GameboardHeatMapGlobalConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const { autoPromptSurfaceDelay, enabled, ftueSurfaceCap, ftueSurfaceCount, reminderDelay } = this.heatMapStore;
    return { autoPromptSurfaceDelay, enabled, ftueSurfaceCap, ftueSurfaceCount, reminderDelay };
  }
}

export class GameboardVisionGlobalConfig extends InjectableBase {
  constructor(private readonly visionStore = inject(DomainStoreTypes.Vision)) {
    super(UtilTypes.GameboardVisionGlobalConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const { autoPromptSurfaceDelay, enabled } = this.visionStore;
    return { autoPromptSurfaceDelay, enabled };
  }
}

export class GameboardTileBoostGlobalConfig extends InjectableBase {
  constructor(private readonly tileBoostStore = inject(DomainStoreTypes.TileBoost)) {
    super(UtilTypes.GameboardTileBoostGlobalConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const { enabled, numGamesReminderThrottle, numMovesReminderThrottle, numTiles, pointsPerTile } =
      this.tileBoostStore;
    return { enabled, numGamesReminderThrottle, numMovesReminderThrottle, numTiles, pointsPerTile };
  }
}

export class GameboardWordStrengthMeterConfig extends InjectableBase {
  constructor(private readonly wordStrengthMeterStore = inject(DomainStoreTypes.WordStrengthMeter)) {
    super(UtilTypes.GameboardWordStrengthMeterConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const meter = this.wordStrengthMeterStore;
    return {
      hasFreeWordStrengthMeter: meter.hasFreeWordStrengthMeterItem,
      isActive: meter.isActive,
      modelConfig: meter.modelConfig,
      numberOfMovesBeforeFtue: meter.numberOfMovesBeforeFtue,
      shouldShowFtue: meter.shouldShowFtue,
      shouldShowNextInterstitial: meter.shouldShowNextInterstitial,
      shouldShowReminder: meter.shouldShowReminder,
      soundThresholdHigh: meter.soundThresholdHigh,
      soundThresholdMid: meter.soundThresholdMid,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardHeatMapGlobalConfig: GameboardHeatMapGlobalConfig;
    GameboardTileBoostGlobalConfig: GameboardTileBoostGlobalConfig;
    GameboardVisionGlobalConfig: GameboardVisionGlobalConfig;
    GameboardWordStrengthMeterConfig: GameboardWordStrengthMeterConfig;
  }
}
