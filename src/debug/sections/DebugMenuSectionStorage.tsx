import { Text } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { copyText } from '@/core/device/copyText';
import { safeText } from '@/core/logging/safeText';
import { nativeModule } from '@/core/native/nativeModule';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuCell } from '../menu/DebugMenuCell';
import { DebugMenuItem } from '../menu/DebugMenuItem';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { DebugMenuList, type RenderDebugMenuHeader } from '../menu/DebugMenuList';
import { debugMenuStyles } from '../menu/debugMenuStyles';
import { describeKeychain } from '../tools/describeKeychain';
import { prettyJson } from '../tools/prettyJson';
import type { RNAppBridgeForDebugging } from '../tools/RNAppBridgeForDebugging';

const kKilobyte = 1024;
const kMegabyte = 1024 * kKilobyte;

/** What the device keeps of the app: how much, and what. */
export class DebugMenuSectionStorage {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Storage');
    section.addCellModel({ title: 'Clear Local Storage', onPress: () => stores.localStorageService.clear() });
    this.addRemoteStorage(section, stores);
    this.addLocalStorage(section, stores);
    if (!isAndroid()) this.addNativeStores(section, stores);
    return section;
  }

  /** Counts characters, in the units of bytes. */
  static getDisplayLength(length: number): string {
    if (length <= 0) return '';
    if (length < kKilobyte) return `${length} B`;
    if (length < kMegabyte) return `${(length / kKilobyte).toFixed(2)} KB`;
    return `${(length / kMegabyte).toFixed(2)} MB`;
  }

  static readonly renderSectionHeader: RenderDebugMenuHeader = ({ title, metaData }, onPress) => (
    <DebugMenuItem
      title={title}
      depth={metaData.get('depth') as number}
      onPress={onPress}
      renderRightContent={() => (
        <Text style={debugMenuStyles.subSectionHeaderText}>{metaData.get('displaySize') as string}</Text>
      )}
    />
  );

  private static addRemoteStorage(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { debugStore, navigationService, remoteStorageStore, userStore } = stores;
    section.addCellModel({ title: 'Sync now', onPress: () => remoteStorageStore.syncBlob() });
    section.addCellModel({
      title: `Send Blob | PLID: ${userStore.loggedInUser?.vantrel_account_id ?? 'nobody'}`,
      onPress: debugStore.sendBlobToStorageService,
    });
    section.addCellModel({
      title: `ClientData | CAS: ${remoteStorageStore.clientData.cas}`,
      onPress: () => navigationService.navigate({ routeName: NavigationRouteName.StorageBlobDebugMenu }),
    });
  }

  /** The largest first. Read while the developer is on the way to it. */
  private static addLocalStorage(section: DebugMenuItemModel, { localStorageService }: DebugMenuStores): void {
    const total = new DebugMenuItemModel('Total Storage');
    total.metaData.set('depth', 1);
    section.addCell(() => <DebugMenuList data={[total]} renderItem={this.renderSectionHeader} />);
    void localStorageService.getTexts().then(texts => {
      const entries = Object.entries(texts).map(([key, text]) => this.createEntry(key, text));
      const sizeOf = ({ metaData }: DebugMenuItemModel) => metaData.get('size') as number;
      entries.sort((a, b) => sizeOf(b) - sizeOf(a));
      this.setSize(
        total,
        entries.reduce((sum, entry) => sum + sizeOf(entry), 0),
      );
      total.addCell(() => <DebugMenuList data={entries} renderItem={this.renderSectionHeader} />);
    });
  }

  private static createEntry(key: string, text: string | null): DebugMenuItemModel {
    const entry = new DebugMenuItemModel(key);
    entry.metaData.set('depth', 2);
    this.setSize(entry, text?.length ?? 0);
    entry.addCell(() => <DebugMenuCell body={prettyJson(text)} onPress={() => copyText(safeText(text))} />);
    return entry;
  }

  private static setSize({ metaData }: DebugMenuItemModel, size: number): void {
    metaData.set('size', size).set('displaySize', this.getDisplayLength(size));
  }

  private static addNativeStores(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const bridge = nativeModule<RNAppBridgeForDebugging>('RNAppBridge');
    const add = (title: string, read: () => Promise<string>, emptyTitle?: string) =>
      section.addCellModel({ title, onPress: () => this.showText(stores, { title, read, emptyTitle }) });
    const keychain = async (entries: Promise<readonly string[]> | undefined) => describeKeychain((await entries) ?? []);
    add('iOS Keychain', () => keychain(bridge?.getAllKeychainData?.()), 'Keychain no data');
    add('TEST copy keychain', () => keychain(bridge?.testCopyKeychainData?.()));
    add(
      'NSUserDefaults',
      async () => prettyJson((await bridge?.getAllUserDefaults?.()) ?? ''),
      'User Defaults no data',
    );
  }

  private static async showText(
    { dialogUIStore, navigationService }: DebugMenuStores,
    { title, read, emptyTitle }: { title: string; read: () => Promise<string>; emptyTitle?: string | undefined },
  ): Promise<void> {
    try {
      const displayString = await read();
      const page = { routeName: NavigationRouteName.DebugText, params: { displayString, title } };
      if (displayString) await navigationService.navigate(page);
      else if (emptyTitle) dialogUIStore.show(() => <StandardDialog title={emptyTitle} />);
    } catch (error) {
      const message = safeText(error);
      dialogUIStore.show(() => <ErrorDialog message={message} debugMessage={message} />);
    }
  }
}
