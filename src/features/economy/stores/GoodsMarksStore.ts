import { action, compareStructural, observableStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { raw, serialisable } from '@/core/model';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';
import { applyMarks, marksToJson, type MarksJson } from './savedCatalogue';

/** What was bought, the server knows itself. */
type Marks = Omit<MarksJson, 'purchased'>;

const none: Marks = { seen: [], acknowledged: [], viewed: {} };

/** In one order on every device, or each would save the other's anew. */
const union = <T extends string | number>(one: readonly T[] = [], other: readonly T[] = []): readonly T[] =>
  [...new Set([...one, ...other])].toSorted((a, b) => (a < b ? -1 : 1));

function unite(one: Marks, other: Partial<Marks>): Marks {
  const { viewed = {} } = other;
  const ids = union(Object.keys(one.viewed), Object.keys(viewed));
  return {
    seen: union(one.seen, other.seen),
    acknowledged: union(one.acknowledged, other.acknowledged),
    viewed: Object.fromEntries(ids.map(id => [id, union(one.viewed[id], viewed[id])])),
  };
}

/**
 * What the player has looked at in the store and the inventory, on every device. Marks only ever come, so that devices
 * agree. Those of goods that this device does not know yet wait here for them.
 */
export class GoodsMarksStore extends InjectableBase implements ClientDataBlobProducer {
  @serialisable(raw()) @observableStruct accessor marks: Marks = none;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {
    super(DomainStoreTypes.GoodsMarks);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const { economyStore } = this;
    this.follow(
      'ownMarks',
      () => marksToJson(economyStore),
      own => own && this.add(own),
      { equals: compareStructural },
    );
    this.follow(
      'goods',
      () => [this.marks, economyStore.productMap.size, economyStore.packageMap.size] as const,
      ([marks]) => applyMarks(economyStore, { ...marks, purchased: [] }),
    );
  }

  @action private add(marks: Partial<Marks>): void {
    this.marks = unite(this.marks, marks);
  }

  buildLocalData(): Marks {
    return this.marks;
  }

  mergeStorageBlobWithLocal(marks: Partial<Marks>): void {
    this.add(marks);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GoodsMarksStore: GoodsMarksStore;
  }
}
