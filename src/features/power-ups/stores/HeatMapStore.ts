import { kStoreHeatMapProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { HeatMapColors } from '../featureColours';
import type { GameMode } from '../models/gameModes';
import { MovePowerUpTaxonomy } from '../MovePowerUpTaxonomy';
import { kUnrecorded, type MovePowerUpNames, MovePowerUpStore } from './MovePowerUpStore';

const names: MovePowerUpNames = {
  productId: kStoreHeatMapProductId,
  packageIds: {
    classic: 'lrm3_heat_map_plus_classic',
    solo_challenge: 'lrm3_heat_map_plus_sochal',
    daily_word_play: 'lrm3_heat_map_plus_dwp',
  },
  base: {
    field: 'last_heat_map_move_index',
    flag: 'isActiveForMove',
    unrecorded: kUnrecorded,
    sharedFlag: 'isHeatMapActivatedForLastMove',
  },
  plus: {
    field: 'last_heat_map_plus_move_index',
    flag: 'isPlusActiveForMove',
    unrecorded: kUnrecorded,
    sharedFlag: 'isHeatMapPlusActivatedForLastMove',
  },
  taxonomy: new MovePowerUpTaxonomy('heat_map'),
  texts: 'heat_map',
  superCharge: { image: 'icon_super_charge', colour: HeatMapColors.superChargeTitle },
};

const plusSwitches = {
  classic: 'feat_enable_plus_pvp',
  solo_challenge: 'feat_enable_plus_sochal',
  daily_word_play: 'feat_enable_plus_dwp',
} as const;

/** Marks where on the board words can be laid. How many and which, the experiment says. */
export class HeatMapStore extends MovePowerUpStore {
  constructor() {
    super(DomainStoreTypes.HeatMap, names);
  }

  private get tuning() {
    return this.initialized ? this.optimizationStore.getOptimization(ColdLaunchOptimizations.HeatMap) : undefined;
  }

  protected isUpgradeSoldIn({ key }: GameMode): boolean {
    return Boolean(this.tuning?.getVariable(plusSwitches[key]));
  }

  // By the names under which the board knows it

  get heatMapPlusEnabled(): boolean {
    return this.isPlusEnabled;
  }

  get isHeatMapActivated(): boolean {
    return this.isActivated;
  }

  get isHeatMapPlusActivated(): boolean {
    return this.isPlusActivated;
  }

  /** How often the board explains the power-up. */
  get ftueSurfaceCap(): number {
    return this.tuning?.getVariable('ftue_surface_cap') ?? -1;
  }

  get reminderDelay(): number {
    return this.tuning?.getVariable('reminder_delay') ?? -1;
  }

  get autoPromptSurfaceDelay(): number {
    return this.tuning?.getVariable('autoPrompt_surfaceDelay') ?? 1;
  }

  get autoPromptCooldowns() {
    return this.tuning?.getVariable('cooldown_autoPrompt');
  }

  get movesShown() {
    return this.tuning?.getVariable('moves_shown');
  }

  get minimumPossibleMovesForSurfacing() {
    return this.tuning?.getVariable('surfacing_minPossibleMoves');
  }

  get uniqueLocations() {
    return this.tuning?.getVariable('unique_locations');
  }

  get uniqueOverlapThresholds() {
    return this.tuning?.getVariable('unique_overlapThreshold');
  }

  get moveScoreBoundsThresholds() {
    return this.tuning?.getVariable('moves_boundThreshold');
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HeatMapStore: HeatMapStore;
  }
}
