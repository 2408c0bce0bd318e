import * as ids from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { addOfferCells } from './addOfferCells';

const powerUps = [
  ids.kStoreHindsightProductId,
  ids.kStoreWordFinderProductId,
  ids.kStoreSwapPlusProductId,
  ids.kStoreHeatMapProductId,
  ids.kStoreTileBoostPowerupProductId,
];

/** In the order in which they are offered; nothing where the experiment names none. */
const namesOf = (packagesByProduct: object | undefined): string =>
  packagesByProduct ? JSON.stringify(Object.keys(packagesByProduct).map(id => loc(id))) : '';

/** What decides which power-up players are offered when they run out of one. */
export class DebugMenuSectionOutOfPowerUps {
  static createSection({ economyStore, optimizationStore, outOfPowerUpsUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Out Of Power Ups');
    const experiment = optimizationStore.getOptimization('OutOfPowerUps');
    const priority = experiment?.getVariable('boost_priority');
    const usesOf = (id: string) => String(economyStore.inventoryItemMap.get(id)?.uses ?? '');
    const rows = new Map([
      ['Experiment Variant', experiment?.variant ?? ''],
      ['Classic Order', namesOf(priority?.classic)],
      ['Solo Challenge Order', namesOf(priority?.solo_challenge)],
      ...powerUps.map(id => [`${loc(id)} count`, usesOf(id)] as const),
    ]);
    const Status = () => <DebugMenuHorizontalMapCell title="Status" data={rows} />;
    section.addCell(Object.assign(Status, { title: 'Status' }));
    addOfferCells(section, outOfPowerUpsUIStore, powerUps);
    return section;
  }
}
