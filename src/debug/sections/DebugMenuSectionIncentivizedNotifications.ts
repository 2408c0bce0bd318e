/*
 * Registers the opt-in popup as a delegated dialog when the module is loaded, and builds a section
 * whose cells reset parts of the store's state. The current state is written into the titles.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { delegatedDebugDialogs } from '../tools/debugDialogs';

delegatedDebugDialogs.register({
  name: 'Push Notification Opt-in',
  // The store is looked up at the tap, so loading this module does not need it yet.
  show: () => DependencyContainer.get(ScreenStoreTypes.IncentivizedNotification).showPopup(),
});

/** The offer of coins for allowing notifications, as if it had never been made. */
export class DebugMenuSectionIncentivizedNotifications {
  static createSection({ incentivizedNotificationStore: store }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Incentivized Notifications');
    // The titles are put together once, so a reset shows in them after the section is created
    // again.
    const cooldown = this.getStringForIntervalTillDate(store.cooldownCompleteDate) ?? 'not in cooldown';
    const claimCap = this.getStringForIntervalTillDate(store.claimCapCompleteDate) ?? 'no claim cap';
    const add = (title: string, onPress: () => unknown) => section.addCellModel({ title, onPress });
    add('Reset All', () => store.debugReset());
    add(`Reset Move Count (Current Value: ${store.gameMoveCount})`, () => store.debugResetMoveCount());
    add(`Reset Cooldown (Status: ${cooldown})`, () => store.debugResetCooldown());
    add(`Reset Claim Cap (Status: ${claimCap})`, () => store.debugResetClaimCap());
    return section;
  }

  /** Nothing once the date has passed. */
  static getStringForIntervalTillDate(date: Date): string | undefined {
    // Measured against server time, not the device clock. With 90000 ms left there is a text; at
    // exactly 0 there is none, and the caller's fallback appears.
    const rest = date.getTime() - TimeUtils.serverTime;
    return rest > 0 ? LocUtils.getStringFromTimeInterval(rest, null, 2) : undefined;
  }
}
