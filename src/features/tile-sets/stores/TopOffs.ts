import { computed, runInAction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';
import { TilesTaxonomy } from '../TilesTaxonomy';
import type { CustomTilesStore } from './CustomTilesStore';

/** Sets that are begun can be filled up with coins. */
export class TopOffs {
  constructor(
    private readonly store: CustomTilesStore,
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  readonly getTopOffPriceForTileset = (tilesetId: string): number =>
    this.store.getPaintRemainingForTileset(tilesetId) * this.configStore.getNumber('CustomTilesPaintPrice');

  readonly canTopOffTileset = ({ tileset_id }: Pick<CustomTileUserDataModel, 'tileset_id'>): boolean => {
    const tileset = this.store.staticData.get(tileset_id);
    const isOver = Boolean(tileset?.expires_at) && tileset!.isExpired;
    const isBegun = this.store.inProgressTilesets.some(record => record.tileset_id === tileset_id);
    return this.store.isTileTopOffEnabled && tileset !== undefined && !isOver && isBegun;
  };

  @computed private get topOffTilesets(): readonly CustomTileUserDataModel[] {
    return this.store.inProgressTilesets.filter(record => this.canTopOffTileset(record));
  }

  @computed get numTilesetsToBadgeForTopOffability(): number {
    return this.topOffTilesets.filter(({ hasSeenTopOff }) => !hasSeenTopOff).length;
  }

  readonly acknowledgeAllTopOffs = (): void => {
    runInAction(() => {
      for (const record of this.topOffTilesets) record.hasSeenTopOff = true;
    });
  };

  readonly updateTopOffBadging = (count: number | undefined): void => {
    if (count === undefined) return;
    const last = this.store.previousTopOffBadgeCount;
    if (this.store.isTileTopOffEnabled && last < 0) TilesTaxonomy.trackTopOffBadging(this.topOffTilesets.length, count);
    else if (this.store.isTileTopOffEnabled && count > last) TilesTaxonomy.trackNewTopOffAvailable();
    this.store.previousTopOffBadgeCount = count;
  };
}
