/*
 * Exchanges the debug auth code for a token and reports the outcome in a dialog. The result is not
 * stored here, so a tap leaves the session to the service. Success shows the token's details; an
 * answer without an access token and a thrown error both end in a 'Failed' dialog.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { safeText } from '@/core/logging/safeText';
import { loc } from '@/core/text/loc';
import type { RequestFailure } from '@/net/request/RequestFailure';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '@/ui/texts/uiTexts';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** The token issuer's number for Sign in with Apple. */
const kAppleNetworkId = '54';

/** Asks the token issuer for a token, as signing in with the platform does. */
export class DebugMenuSectionPbrService {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('PBR Service');
    this.addOptions(section, stores);
    return section;
  }

  private static addOptions(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    section.addCellModel({
      title: 'Issue Token with Apple Sign In Token',
      onPress: async () => {
        try {
          const authCode = AppInfoService.debugAuthCode();
          // Awaited inside the try block, so that a rejected request reaches the catch below.
          const issued = await stores.pbrService.issueToken({ authCode, networkId: kAppleNetworkId });
          // The page of a network on the way is an answer too.
          if (!issued?.accessToken) return this.showMessageInDialog('Failed', '', stores);
          const { appId, expiration, accessToken } = issued;
          // Of the token itself, only the length goes on the screen.
          const message = `appId:${appId} exp:${expiration} token:${accessToken.length}`;
          this.showMessageInDialog('Success', message, stores);
        } catch (error) {
          // The cast promises nothing: an error that is no request failure simply has no response,
          // and the dialog then has an empty message. Headers pass through safeText before they
          // are shown.
          const { response } = error as Partial<RequestFailure>;
          this.showMessageInDialog('Failed', response ? safeText(response.headers) : '', stores);
        }
      },
    });
  }

  private static showMessageInDialog(title: string, message: string, { dialogUIStore }: DebugMenuStores): void {
    dialogUIStore.show(() => <StandardDialog title={title} message={message} buttonText={loc('dialog_ok')} />);
  }
}
