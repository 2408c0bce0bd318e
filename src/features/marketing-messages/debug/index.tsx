import { DomainStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

const tokens = { brazeStore: DomainStoreTypes.Braze };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** What the marketing-messages service knows, and what it can be sent. */
export class DebugMenuSectionBraze {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Braze');
    this.addBrazeInfo(section, stores);
    return section;
  }

  private static addBrazeInfo(section: DebugMenuItemModel, { brazeStore }: DebugMenuStores): void {
    const data = () =>
      new Map<string, unknown>([
        ['In Optimization', brazeStore.isInOptimization ? 'YES' : 'NO'],
        ['Enabled', brazeStore.isEnabled ? 'YES' : 'NO (DEV BUILD)'],
        ['BrazeUserId', String(brazeStore.userId ?? '')],
        ['BrazeFirstName', brazeStore.firstName],
        ['Time to next move', brazeStore.nextEligibleMoveTimeString],
        ['Time to next Guilds Screen View', brazeStore.nextEligibleGuildsScreenViewTimeString],
      ]);
    const title = 'Braze';
    section.addCell(Object.assign(() => <DebugMenuHorizontalMapCell title={title} data={data()} />, { title }));
    const add = (name: string, onPress: () => void) => section.addCellModel({ title: name, onPress });
    add('Toggle Log In Development Enabled', () => brazeStore.toggleDebugIsLogInDevelopmentEnabled());
    add('Test Custom Event', () => brazeStore.testCustomEvent());
    add('Test Purchase Event', () => brazeStore.testPurchaseEvent());
    add('Reset Next Eligible Guilds Screen View Time', () => brazeStore.debugResetNextEligibleGuildsScreenViewTime());
  }
}
