/*
 * Shows a passing notice that the address is confirmed. It goes to the notification store and not
 * into the form, because EmailCodes calls it right after leaving the form, where a notice of the
 * form's own would vanish with it.
 */
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { NeutralColors } from '@/ui/theme/tokens';

const kIdentifier = 'EmailVerificationInlineNotification';
const kShownFor = 5000;

const EmailVerificationInlineNotification = () => (
  <DefaultInlineNotification
    message={loc('rn_edit_profile_verify_confirmation_message')}
    messageStyle={{ color: NeutralColors.white }}
    renderLeftDecoration={() => <Image source={Images.icon_checkbox_large} style={{ width: 36, height: 36 }} />}
  />
);

/**
 * The player can also close it before its time is up.
 */
export const showEmailVerified = (): void =>
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
    kind: 'answer',
    uniqueIdentifier: kIdentifier,
    renderContent: () => <EmailVerificationInlineNotification />,
    autoDismissTime: kShownFor,
    showClose: true,
  });
