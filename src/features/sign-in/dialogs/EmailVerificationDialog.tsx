import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { HighlightText } from '@/ui/controls/HighlightText';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { navigateToHome } from '../screens/navigateToHome';
import '../texts/signInTexts';

const art = <Image source={Images.image_sign_in_email} style={{ width: 211, height: 130 }} />;

/** Welcomes a new player, who has yet to prove the address. */
export const EmailVerificationDialog = observer(({ email }: { email: string }) => (
  <StandardDialog
    forceFlow
    topOverflowContent={art}
    title={loc('vessik_email_verification_dialog_header')}
    message={<HighlightText>{sprintf(loc('vessik_email_verification_dialog_message'), email)}</HighlightText>}
    buttonText={loc('sign_in_to_the_games')}
    onPress={navigateToHome}
  />
));

export const showDialogPromptingEmailVerification = (email: string): void => {
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <EmailVerificationDialog email={email} />);
};
