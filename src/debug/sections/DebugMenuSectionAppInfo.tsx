/*
 * Builds the debug menu's tables on the build, the user and the network address. Each table starts
 * as a record of labels and values, becomes a map of strings through rowsOf, and is added to the
 * section as a cell. The values are read when the section is created, so a later sign-in shows up
 * once the section is created again.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { copyText } from '@/core/device/copyText';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '../menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/**
 * A map keeps the order of insertion, so the rows appear in the order written below. Just null and
 * undefined become empty: a value of 0 or false is shown as "0" or "false".
 */
type Rows = ReadonlyMap<string, string>;

/** A missing value leaves its row empty. */
const rowsOf = (rows: Readonly<Record<string, unknown>>): Rows =>
  new Map(Object.entries(rows).map(([label, value]) => [label, String(value ?? '')]));

/** Which build this is, who is signed in and where requests go: what a report of a fault should say. */
export class DebugMenuSectionAppInfo {
  /**
   * The helpers are reached through this, so the method must be called on the class and not passed
   * around on its own.
   */
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('App Info');
    this.addBuildInfo(section);
    this.addUserInfo(section, stores);
    this.addAuthInfo(section, stores);
    return section;
  }

  private static addBuildInfo(section: DebugMenuItemModel): void {
    const rows = rowsOf({
      Version: `${AppInfoService.appVersion()} / ${AppInfoService.fullAppVersion()}`,
      'App ID + SKU': `${AppInfoService.appId()} - ${AppInfoService.skuShortHand()}`,
      'Master App ID': AppInfoService.masterAppId(),
      'IVRA App ID': AppInfoService.ivraAppId(),
      'Client ID': AppInfoService.clientId(),
      'Hubix Server': AppInfoService.hubixServer(),
      'Network Account': AppInfoService.networkAccountServer(),
      IVRA: AppInfoService.ivraEnvironment(),
      Runtime: AppInfoService.scriptEngine(),
      Model: DeviceInfoService.model(),
      'Device ID': DeviceInfoService.uniqueID(),
      Build: `${AppInfoService.buildType()} ${AppInfoService.buildNumber()}`,
    });
    addTable(section, 'Build Info', rows, { priority: 3 });
  }

  private static addUserInfo(section: DebugMenuItemModel, { loginStore, userStore }: DebugMenuStores): void {
    // With nobody signed in the three rows taken from the user stay, with empty values.
    const { loggedInUser } = userStore;
    const rows = rowsOf({
      'Hubix ID': loggedInUser?.id,
      PLID: loggedInUser?.vantrel_account_id,
      'Anon PLID': loginStore.currentUserAnonymousId,
      Username: loggedInUser?.name,
      'PN Token': loginStore.deviceToken,
      'PN Token Type': loginStore.deviceTokenType,
    });
    // The map is spread into pairs before it is copied, because JSON.stringify turns a map itself
    // into "{}". The copied text is a list of label and value pairs.
    addTable(section, 'User Info', rows, { priority: 2, onPress: () => copyText(JSON.stringify([...rows])) });
  }

  private static addAuthInfo(section: DebugMenuItemModel, { pyxoService }: DebugMenuStores): void {
    addTable(section, 'Networking Info', rowsOf({ 'Pyxo URL': pyxoService.getBaseURL() }), { priority: 1 });
  }
}

function addTable(
  section: DebugMenuItemModel,
  title: string,
  data: Rows,
  { priority, onPress }: { priority: number; onPress?: () => void },
): void {
  const cell = () => <DebugMenuHorizontalMapCell title={title} data={data} onPress={onPress} />;
  // A cell is a function, so its title and priority are attached to the function object itself,
  // where addCell receives them along with it.
  section.addCell(Object.assign(cell, { title, priority }));
}
