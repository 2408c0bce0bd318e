import { action, observable } from 'mobx';
import { map, Model, raw, serialisable } from '@/core/model';
import { readStoreItem, type StoreItemRecord } from './storeItems';

/** All that the clubs' store sells, by its keys and in the order of its document. */
export class GuildsStoreItemsConfigModel extends Model {
  @serialisable(map(raw())) readonly storeItems = observable.map<string, StoreItemRecord>([], { deep: false });

  @action update(response: object | null | undefined): void {
    if (!response) return;
    this.storeItems.clear();
    for (const [key, value] of Object.entries(response)) {
      const record = readStoreItem(value);
      if (record) this.storeItems.set(key, record);
    }
  }
}
