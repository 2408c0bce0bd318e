/*
 * Shows launch times as plain titles, opens the memory screen for a ledger, and switches the
 * overlay together with the measuring. The times and the ledgers are taken from the metrics store
 * when the section is created, but whether the overlay is on is read at the tap.
 */
import type { MemoryLedger } from '@/core/metrics/MemoryLedger';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** How quickly the app starts, and how much memory it uses. */
export class DebugMenuSectionPerformance {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Performance');
    this.addLaunchTimings(section, stores);
    this.addMemory(section, stores);
    this.addOverlay(section, stores);
    return section;
  }

  private static addLaunchTimings(section: DebugMenuItemModel, { performanceMetricsStore }: DebugMenuStores): void {
    const { coldLaunchTimeInSeconds, unbundlingTimeInSeconds } = performanceMetricsStore;
    // A time that is missing or NaN appears as 0.00, so that figure can also mean "not measured".
    // Otherwise 2.347 becomes "2.35".
    section.addCellModel({ title: `Cold Launch Time: ${(coldLaunchTimeInSeconds || 0).toFixed(2)}` });
    section.addCellModel({ title: `Unbundling Time: ${(unbundlingTimeInSeconds || 0).toFixed(2)}` });
  }

  private static addMemory(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { navigationService, performanceMetricsStore } = stores;
    const add = (title: string, memoryLedger: MemoryLedger) =>
      section.addCellModel({
        title,
        // The route gets the ledger object itself as its parameter, not figures taken from it.
        onPress: () =>
          navigationService.navigate({ routeName: NavigationRouteName.MemoryUsage, params: { memoryLedger } }),
      });
    const { javaHeapMemoryLedger, processMemoryLedger } = performanceMetricsStore;
    add('Process Memory Usage', processMemoryLedger);
    // There may be no Java heap ledger, and then there is no cell for it.
    if (javaHeapMemoryLedger) add('Java Heap Memory Usage', javaHeapMemoryLedger);
  }

  /** Its own button closes it too; the memory is measured on until it is switched off here. */
  private static addOverlay(section: DebugMenuItemModel, { performanceMetricsStore }: DebugMenuStores): void {
    const { javaHeapMemoryLedger, processMemoryLedger } = performanceMetricsStore;
    section.addCellModel({
      title: 'Toggle Performance Overlay',
      onPress: () => {
        // The overlay's state decides, not that of the measuring. After the overlay was closed
        // with its own button, the next tap shows it again, and the one after that ends the
        // measuring.
        const isShown = !performanceMetricsStore.performanceOverlayEnabled;
        performanceMetricsStore.setPerformanceOverlayEnabled(isShown);
        for (const ledger of [processMemoryLedger, javaHeapMemoryLedger]) ledger?.setMemoryPollingEnabled(isShown);
      },
    });
  }
}
