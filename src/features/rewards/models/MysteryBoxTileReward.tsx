import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TilesetProgressBar } from '../slots';
import type { MysteryBoxSpecialReward } from './MysteryBoxRewardsData';
import { shareOf } from './rewardProgress';

/** Paint for a tile set. */
export class MysteryBoxTileReward implements MysteryBoxSpecialReward {
  constructor(
    readonly productIdentifier: string,
    readonly grantedCount: number,
  ) {}

  private get tilesetStore() {
    return DependencyContainer.find(DomainStoreTypes.CustomTiles);
  }

  private get userData() {
    return this.tilesetStore?.getUserDataForTileset(this.productIdentifier);
  }

  get isActive(): boolean {
    return Boolean(this.userData);
  }

  get percentComplete(): number {
    if (!this.userData) return 0;
    const { collection_progress, collection_target } = this.userData;
    return shareOf(collection_progress - this.grantedCount, collection_target);
  }

  get dooberFastImageSource() {
    const uri = this.tilesetStore?.getTilesetDooberURL(this.productIdentifier);
    return uri ? { uri } : null;
  }

  renderProgressBar() {
    return <TilesetProgressBar customTilesetId={this.productIdentifier} grantedCount={this.grantedCount} />;
  }
}
