import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { debugDialogs, showDebugDialog } from '@/debug/tools/debugDialogs';
import { kNoAdsBundlePackageId } from '@/features/economy';
import { kStoreOpenPath, kStoreReturnPath, shopLinkHost } from '../models/shopLinks';

const tokens = {
  economyStore: DomainStoreTypes.Economy,
  mercovaStore: DomainStoreTypes.Mercova,
  mercovaUIStore: ScreenStoreTypes.Mercova,
  seasonPassStore: DomainStoreTypes.SeasonPass,
};
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

const yesOrNo = (isSo: boolean) => (isSo ? 'YES' : 'NO');

/** The web shop: what the app knows of it, its links, and what a purchase looks like. */
export class DebugMenuSectionMercova {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('mercova');
    this.addMercovaLinks(section, stores);
    this.addDelegatedDialogs(section, stores);
    return section;
  }

  static addMercovaLinks(
    section: DebugMenuItemModel,
    { deepLinkStore, mercovaStore, mercovaUIStore, userStore }: DebugMenuStores,
  ): void {
    const facts = new Map([
      ['IVRA Enabled', yesOrNo(mercovaUIStore.enabled)],
      ['Store Enabled', yesOrNo(mercovaUIStore.shouldShowStoreCard)],
      ['Mini Store Enabled', yesOrNo(mercovaUIStore.shouldShowMiniStoreCard)],
      ['Store URL', mercovaUIStore.storeLink],
      ['Last mercova Grant Time', String(userStore.loggedInUser?.last_mercova_grant_time ?? '')],
      ['User Last Grant Time Seen', String(mercovaUIStore.lastGrantTimeSeen)],
    ]);
    const table = () => <DebugMenuHorizontalMapCell title="CONFIGURATION" data={facts} />;
    section.addCell(Object.assign(table, { title: 'CONFIGURATION' }));
    section.addCellModel({ title: 'Open mercova Home', onPress: () => mercovaStore.openMercova() });
    const open = `${kStoreOpenPath}${AppInfoService.appId()}/?duuid=sample&vq=123456`;
    const back = `${kStoreReturnPath}${AppInfoService.appId()}/`;
    for (const title of [open, back].map(path => `https://${shopLinkHost()}${path}`)) {
      section.addCellModel({ title, onPress: () => deepLinkStore.handleLink(title) });
    }
  }

  static addDelegatedDialogs(
    section: DebugMenuItemModel,
    { economyStore, mercovaUIStore, seasonPassStore }: DebugMenuStores,
  ): void {
    const packages = {
      'Purchase Confirmation Coins Pk': 'com.vantrel.lrm.stack_of_coins_webstore',
      'Purchase Confirmation No Ads Bundle': kNoAdsBundlePackageId,
    };
    for (const [title, id] of Object.entries(packages)) {
      section.addCellModel({
        title,
        onPress: () => {
          const found = economyStore.getPackageModel(id);
          if (found) void mercovaUIStore.showPackageConfirmationDialog(found);
        },
      });
    }
    section.addCellModel({
      title: 'Purchase Confirmation Season Pass',
      onPress: () => {
        const { vipPackage } = seasonPassStore;
        if (vipPackage) void mercovaUIStore.showRewardsPassConfirmationDialog(vipPackage);
      },
    });
    const dialogs = {
      'Purchase Confirmation Ads Free': 'Season Pass Ads Free Reward Dialog',
      'Purchase Confirmation Tile Completion': 'Custom Tiles Completion Dialog',
    };
    for (const [title, dialogName] of Object.entries(dialogs)) {
      section.addCellModel({
        title,
        onPress: () => {
          const dialog = debugDialogs.all().find(({ name }) => name === dialogName);
          if (dialog) void showDebugDialog(dialog);
        },
      });
    }
  }
}
