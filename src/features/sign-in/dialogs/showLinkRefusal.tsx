import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/signInTexts';
import { FacebookInUseAlreadyDialog } from './FacebookInUseAlreadyDialog';

/** Why a player's account at the social network could not be connected. */
export type LinkRefusal =
  /** The account belongs to another player. Their name, if it is known. */
  | { readonly reason: 'heldByAnother'; readonly userName?: string }
  /** The player has connected another one before. */
  | { readonly reason: 'otherConnected' };

/** The player has connected another account at the social network before. */
const OtherAccountDialog = observer(() => (
  <StandardDialog
    title={loc('auth_FB_already_linked_title')}
    message={loc('auth_FB_wrong_account_message')}
    buttonText={loc('dialog_ok')}
  />
));

/** Explains why the social network could not be connected. */
export function showLinkRefusal(refusal: LinkRefusal): void {
  const isHeld = refusal.reason === 'heldByAnother';
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() =>
    isHeld ? <FacebookInUseAlreadyDialog userNameOfFBAttachedAccount={refusal.userName} /> : <OtherAccountDialog />,
  );
}
