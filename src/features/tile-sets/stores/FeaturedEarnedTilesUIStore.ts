import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';

/** The steps of the first use, in their order. */
export enum FeatureEarnedTilesFTUEState {
  NotStarted,
  /** Home says where to find them. */
  GamesList,
  Shown,
}

/** Tile sets of live events: what the player has been shown of them, and when their end is near. */
export class FeaturedEarnedTilesUIStore extends InjectableBase {
  @serialisable() @observable accessor featuredTilesFTUEState = FeatureEarnedTilesFTUEState.NotStarted;
  @serialisable() @observable accessor hasShownTileUnlockTooltip = false;

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly customTilesStore = inject(DomainStoreTypes.CustomTiles),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(ScreenStoreTypes.FeatureEarnedTiles);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const isFirst = () =>
      this.inProgressFeaturedTilesetsCount > 0 &&
      this.featuredTilesFTUEState === FeatureEarnedTilesFTUEState.NotStarted;
    this.follow('firstFeaturedTiles', isFirst, isDue => isDue && this.startFeaturedTilesFTUE());
  }

  @action startFeaturedTilesFTUE(): void {
    this.featuredTilesFTUEState = FeatureEarnedTilesFTUEState.GamesList;
  }

  @action incrementFTUEState(): void {
    if (this.featuredTilesFTUEState < FeatureEarnedTilesFTUEState.Shown) this.featuredTilesFTUEState += 1;
  }

  /** The tiles that home tells of. */
  get tilesetOnHome(): string | undefined {
    const { customTilesStore } = this;
    const [first] = customTilesStore.inProgressFeaturedTilesets;
    const isDue = first && this.featuredTilesFTUEState === FeatureEarnedTilesFTUEState.GamesList;
    return isDue ? customTilesStore.nameOfTileset(first.tileset_id) : undefined;
  }

  @action setHasShownTileUnlockTooltip(): void {
    this.hasShownTileUnlockTooltip = true;
  }

  private variable(name: 'highlight_time_remaining_hours' | 'tile_desperate_buy_available_days'): number {
    return Number(this.optimizationStore.getOptimization(ColdLaunchOptimizations.CustomTiles).getVariable(name)) || 0;
  }

  /** A set with less time left is ending soon. */
  get tileExpiryHighlightThresholdMillis(): number {
    return this.variable('highlight_time_remaining_hours') * kHourInMillis;
  }

  /** How long before its end the rest of a set is sold. */
  get tileDesperateBuyAvailableDaysMillis(): number {
    return this.variable('tile_desperate_buy_available_days') * kDayInMillis;
  }

  get inProgressFeaturedTilesetsCount(): number {
    return this.customTilesStore.inProgressFeaturedTilesets.length;
  }

  /** The player has begun the set, and its last days have come. */
  isDesperateBuyAvailable(tilesetId: string): boolean {
    const tileset = this.customTilesStore.getStaticDataForTileset(tilesetId);
    const isBegun = this.customTilesStore.inProgressTilesets.some(({ tileset_id }) => tileset_id === tilesetId);
    if (!tileset?.desperate_buy_available || !isBegun) return false;
    return !tileset.isExpired && tileset.timeRemaining <= this.tileDesperateBuyAvailableDaysMillis;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FeaturedEarnedTilesUIStore: FeaturedEarnedTilesUIStore;
  }
}
