import { AppInfoService } from '@/core/build/AppInfoService';
import { ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { kTapjoyOfferwallStore } from '../offerwall/TapjoyOfferwallStore';

const tokens = {
  tapjoyOfferwallStore: kTapjoyOfferwallStore,
  tapjoyOfferwallUIStore: ScreenStoreTypes.TapjoyOfferwall,
};
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

const kInfo = 'Tapjoy Offerwall Info';
const yesOrNo = (isSo: boolean) => (isSo ? 'YES' : 'NO');

/** The offerwall, and which of its payments the player has been told of. */
export class DebugMenuSectionTapjoy {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Tapjoy Offerwall');
    this.addDomainStoreInfo(section, stores);
    return section;
  }

  static addDomainStoreInfo(
    section: DebugMenuItemModel,
    { deepLinkStore, tapjoyOfferwallStore, tapjoyOfferwallUIStore: offerwall, userStore }: DebugMenuStores,
  ): void {
    const lastGrant = userStore.loggedInUser?.last_tapjoy_grant_time;
    const facts = new Map([
      ['IVRA Enabled', yesOrNo(tapjoyOfferwallStore.isEnabled)],
      ['Tapjoy connected', yesOrNo(tapjoyOfferwallStore.isTapjoyConnected)],
      ['Last TJ Grant', String(lastGrant ?? '')],
      ['User Seen Grant', String(offerwall.lastGrantTimeSeen)],
      ['Has user seen', yesOrNo(lastGrant === offerwall.lastGrantTimeSeen)],
    ]);
    const table = () => <DebugMenuHorizontalMapCell title={kInfo} data={facts} />;
    section.addCell(Object.assign(table, { title: kInfo }));
    const link = `https://www.${AppInfoService.webDomain()}/?qv_action=navigate&qv_screen=tapjoy_offerwall`;
    const actions: Readonly<Record<string, () => unknown>> = {
      'Display Offerwall': () => offerwall.displayOfferwall(),
      [link]: () => deepLinkStore.handleLink(link),
      'Display pending rewards': () => offerwall.debugDisplayOfferwallRewards(),
      'Display coins granted': () => offerwall.debugDisplayCoinsGranted(),
      'Clear Last Grant Time Seen': () => offerwall.debugClearLastGrantTimeSeen(),
    };
    for (const [title, onPress] of Object.entries(actions)) section.addCellModel({ title, onPress });
  }
}
