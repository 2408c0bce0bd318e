/*
 * Puts a cell for replacing the tokens first, then one for each service name that the network
 * calls service knows when the section is created. A service that turns up later gets its cell
 * when the section is created again.
 */
import { nativeModule } from '@/core/native/nativeModule';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import type { RNAuthBridgeForDebugging } from '../tools/RNAuthBridgeForDebugging';

const kInvalidToken = { expiry: 100, token: 'invalid' };

/** How often the app calls each of its servers, and what it does with a token that they refuse. */
export class DebugMenuSectionNetworkCalls {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Network Calls');
    this.addTokenCells(section, stores);
    this.addServiceNameCells(section, stores);
    return section;
  }

  private static addTokenCells(section: DebugMenuItemModel, { loginStore }: DebugMenuStores): void {
    section.addCellModel({
      title: 'Set invalid Auth Token',
      // Takes the path of a token refresh response, with the same refused token for both kinds.
      // Without the native module or this method the tap does nothing.
      onPress: () =>
        nativeModule<RNAuthBridgeForDebugging>('RNAuthBridge')?.handleRefreshTokenResponse?.({
          game_token: kInvalidToken,
          network_token: kInvalidToken,
          vantrel_account_id: loginStore.currentUserPlid?.toString(),
        }),
    });
  }

  private static addServiceNameCells(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { networkCallsService, networkCallsUIStore } = stores;
    for (const name of networkCallsService.getServiceNames()) {
      // Only the title is replaced for an empty name. The details are asked for with the name as
      // it is, because that is what the calls are filed under.
      const title = name || 'Without a service';
      section.addCellModel({ title, onPress: () => networkCallsUIStore.showServiceNetworkCallDetails(name) });
    }
  }
}
