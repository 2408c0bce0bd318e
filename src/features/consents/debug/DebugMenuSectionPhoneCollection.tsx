/*
 * Builds the phone section of the debug menu from the phone collection store. One cell shows a
 * table of four values; two buttons undo the reward grant or the surface count and then make the
 * popup store forget that the invitation was shown. The table is filled once, when the section is
 * created, so a reset does not change the values of a section that is already there.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';

const tokens = { phoneCollectionStore: DomainStoreTypes.PhoneCollection };
// This call and the merged interface below both take their names from `tokens`, so a store added
// there reaches the type as well.
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

const kTitle = 'Phone Collection Parameters';

/** The offer of coins for a phone number, and a way to have it made again. */
export class DebugMenuSectionPhoneCollection {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Phone Collection');
    this.addPhoneInfo(section, stores);
    return section;
  }

  private static addPhoneInfo(section: DebugMenuItemModel, { phoneCollectionStore: store }: DebugMenuStores): void {
    const data = new Map([
      ['Enabled (IVRA)', String(store.enabled)],
      ['Coin Grant Amount (IVRA)', String(store.coinAmount ?? '')],
      ['Phone Submitted?', String(store.isPhoneSubmitted)],
      ['Surface Count', String(store.surfaceCount)],
    ]);
    const table = () => <DebugMenuHorizontalMapCell title={kTitle} data={data} />;
    // The title and the priority are set on the render function itself, so one value is both the
    // cell and its description.
    section.addCell(Object.assign(table, { title: kTitle, priority: 1 }));
    const add = (title: string, reset: () => void) =>
      section.addCellModel({
        title,
        onPress: () => {
          reset();
          // The invitation rests for days after each showing, whatever the store says.
          DependencyContainer.get(ScreenStoreTypes.ScheduledPopup).forgetShowing(ScheduledPopup.PhoneCollection);
        },
      });
    add('Reset Reward Grant', () => store.debugResetRewardGrant());
    add('Reset Surface Count', () => store.debugResetSurfaceCount());
  }
}
