import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { type InventoryRow, inventoryRows } from '../slots';

/** Rows under a title. */
export interface InventoryCategory {
  readonly key: string;
  /** The key of its text. */
  readonly title: string;
  readonly rows: readonly InventoryRow[];
}

const titles: ReadonlyMap<string, string> = new Map([
  ['awards', 'inventory_category_awards_header_title'],
  ['cosmetics', 'inventory_category_cosmetics_header_title'],
]);

/** What the inventory shows, and how many kinds of goods have something new. */
export class InventoryUIStore extends InjectableBase {
  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.Inventory);
    this.awaitDependenciesAndInit();
  }

  get optimization() {
    return this.initialized ? this.optimizationStore.getOptimization(ColdLaunchOptimizations.Inventory) : null;
  }

  get isV2Enabled(): boolean {
    return Boolean(this.optimization?.getVariable('enabled'));
  }

  @computed get categories(): readonly InventoryCategory[] {
    const order = this.optimization?.getVariable('category_order') ?? [];
    return order.flatMap(({ category, sections }) => {
      const title = titles.get(category);
      if (!title) {
        this.loggingService.warn('InventoryUIStore', `Unknown category for model: ${category}`);
        return [];
      }
      const rows = sections.flatMap(type => this.shownRows.find(row => row.type === type) ?? []);
      return rows.length > 0 ? { key: category, title, rows } : [];
    });
  }

  @computed private get shownRows(): readonly InventoryRow[] {
    const isSecond = this.isV2Enabled;
    return inventoryRows.all().filter(({ isShown, isInFirstVersion }) => (isSecond || isInFirstVersion) && isShown());
  }

  /** Settles when the server has told what the rows show; never fails. */
  async fetchData(): Promise<void> {
    const results = await Promise.allSettled(this.shownRows.map(async ({ fetchData }) => fetchData?.()));
    for (const result of results) {
      if (result.status === 'rejected') this.loggingService.warn('InventoryUIStore fetchData', result.reason);
    }
  }

  /** Each kind counts once, however much of it is new. */
  @computed get badgeCount(): ExplainedValue<number> {
    const sum = new ExplainedNumberValueFactory();
    if (!this.initialized) return sum.create();
    for (const { explanation, newCount } of this.shownRows) {
      sum.addBooleanNumValue([{ value: newCount(), explanation }]);
    }
    return sum.create();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    InventoryUIStore: InventoryUIStore;
  }
}
