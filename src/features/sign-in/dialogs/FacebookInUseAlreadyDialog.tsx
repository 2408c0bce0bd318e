import { observer } from 'mobx-react-lite';
import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/signInTexts';

interface FacebookInUseAlreadyDialogProps {
  userNameOfFBAttachedAccount?: string | undefined;
}

/** The account at the social network belongs to another player, who can take over from here. */
export const FacebookInUseAlreadyDialog = observer(
  ({ userNameOfFBAttachedAccount: userName }: FacebookInUseAlreadyDialogProps) => {
    const loginStore = DependencyContainer.get(DomainStoreTypes.Login);
    const loginUIStore = DependencyContainer.get(ScreenStoreTypes.Login);
    const switchPlayer = async () => {
      if (!(await loginUIStore.maySignOut())) return false;
      await nativeModule<RNAppBridge>('RNAppBridge')?.logout?.(false);
      await loginStore.attemptLogout(false);
      return true;
    };
    return (
      <StandardDialog
        title={loc('auth_FB_already_linked_title')}
        message={
          userName
            ? sprintf(loc('auth_FB_already_linked_message'), userName)
            : loc('auth_FB_already_linked_message_no_username')
        }
        buttonText={loc('auth_FB_already_linked_affirmative')}
        onPress={switchPlayer}
        secondaryButtonText={loc('auth_FB_already_linked_no_thanks')}
      />
    );
  },
);
