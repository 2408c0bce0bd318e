import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { kWatchToEarnPowerupsUIStore } from '../power-ups/WatchToEarnPowerupsUIStore';

const tokens = { watchToEarnPowerupsUIStore: kWatchToEarnPowerupsUIStore };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** Whether the board may offer a film for a word finder. */
export class DebugMenuSectionWatchToEarnPowerups {
  static createSection({ watchToEarnPowerupsUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Watch To Earn Powerups');
    section.addCellModel({ title: 'Reason shown/not shown', body: watchToEarnPowerupsUIStore.reasonNotShown });
    return section;
  }
}
