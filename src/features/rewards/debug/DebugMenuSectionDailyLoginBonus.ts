/*
 * Adds the daily calendar's entries to the debug menu. Loading the module registers the store's
 * token, and createSection later receives the store under that name and ties each entry to one of
 * its debug methods.
 */
import { DomainStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/**
 * The key is the name under which createSection takes the store. The declaration below derives its
 * type from the same object, so the two can't drift apart.
 */
const tokens = { dailyLoginBonusStore: DomainStoreTypes.DailyLoginBonus };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** Moves the calendar on this device alone: the server sets it right again. */
export class DebugMenuSectionDailyLoginBonus {
  static createSection({ dailyLoginBonusStore: store }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Daily Login Bonus');
    const add = (title: string, onPress: () => unknown) => section.addCellModel({ title, onPress });
    add('Use Debug Interval', () => store.debugSetUseDebugInterval(true));
    add('Use Regular Interval', () => store.debugSetUseDebugInterval(false));
    add('Reset Progress', () => store.debugSetProgress(0));
    add('Set Progress to End-of-Month', () => {
      // One less than the last official day: with 28 the progress becomes 27, and day 28 is the
      // next to collect. Without an active calendar nothing happens.
      if (store.activeCalendar) store.debugSetProgress(store.activeCalendar.data.last_official_day - 1);
    });
    add('Set Intro to Unseen (Resets progress too)', () => store.debugResetIntroSeen());
    return section;
  }
}
