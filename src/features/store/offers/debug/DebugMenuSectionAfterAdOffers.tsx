import { ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

const tokens = { afterAdOffersUIStore: ScreenStoreTypes.AfterAdOffers };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

const testedOffers = {
  'Test IAP Offer Dialog - Ads Free': 'adsFreeSeasonPassOffer',
  'Test IAP Offer Dialog - Coins': 'coinPassOffer',
  'Test Reward Pass Offer Dialog': 'rewardsPassSeasonOffer',
  'Test IAD Offer Dialog': 'stockingVaultOffer',
};

/** The offers after ads: why one comes or does not, and what each looks like. */
export class DebugMenuSectionAfterAdOffers {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('After Ad Offers');
    this.addDialog(section, stores);
    return section;
  }

  static addDialog(section: DebugMenuItemModel, { afterAdOffersUIStore: store }: DebugMenuStores): void {
    const table = () => <DebugMenuHorizontalMapCell title="Debug Info" data={store.debugInfo} />;
    section.addCell(Object.assign(table, { title: 'Debug Info' }));
    const add = (title: string, onPress: () => unknown) => section.addCellModel({ title, onPress });
    for (const [title, offerId] of Object.entries(testedOffers)) add(title, () => store.debugShowOfferDialog(offerId));
    add('Show next after ad offer', () => store.showNextOfferDialog());
    add('Clear already watched offers for today', () => store.debugClearDisplayList());
    add('Clear next cooldown', () => store.debugClearCooldown());
  }
}
