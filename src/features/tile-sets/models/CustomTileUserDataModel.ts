import { action } from 'mobx';
import { lazyObservable, serialisable, takeFields } from '@/core/model';
import type { RecordCopies } from '@/core/model/serialisable';
import { kDefaultTilesetId } from '@/features/board';
import { BaseViewableCustomizationModel } from '@/features/economy';

/** What a set takes where the server has not told. */
export const kUsualTarget = 100;

type TilesetProgress = Pick<
  CustomTileUserDataModel,
  'tileset_id' | 'collection_progress' | 'collection_target' | 'completed_at'
>;

export const copiedTilesets: RecordCopies = {
  id: 'tileset_id',
  marks({ acknowledged, hasSeenDesperateBuy, hasSeenTopOff, viewedCustomizationSections }) {
    return { acknowledged, hasSeenDesperateBuy, hasSeenTopOff, viewedCustomizationSections };
  },
};

/** How far the player has come with one tile set. */
export class CustomTileUserDataModel extends BaseViewableCustomizationModel {
  @serialisable() @lazyObservable accessor tileset_id = '';
  /** Paint. It may pass the target. */
  @serialisable() @lazyObservable accessor collection_progress = 0;
  @serialisable() @lazyObservable accessor collection_target = kUsualTarget;
  /** In seconds. 0 until the set is complete, -1 for a set that is only shown. */
  @serialisable() @lazyObservable accessor completed_at = 0;
  /** The player has seen the set in the inventory. */
  @serialisable() @lazyObservable accessor acknowledged = false;
  /** The player has been offered the rest for coins. */
  @serialisable() @lazyObservable accessor hasSeenDesperateBuy = false;
  /** The player has seen that the set can be filled up with coins. */
  @serialisable() @lazyObservable accessor hasSeenTopOff = false;

  static create(record: TilesetProgress): CustomTileUserDataModel {
    return CustomTileUserDataModel.fromJson(record);
  }

  /** Takes over the server's record. */
  update(record: object): void {
    takeFields(this, record);
  }

  get completed(): boolean {
    return this.completed_at > 0;
  }

  @action setAcknowledgeTileDesperateBuy(hasSeen: boolean): void {
    this.hasSeenDesperateBuy = hasSeen;
  }
}

/** Everybody has the usual tiles. */
export const defaultUserData = CustomTileUserDataModel.create({
  tileset_id: kDefaultTilesetId,
  collection_progress: 0,
  collection_target: kUsualTarget,
  completed_at: 1,
});
