import { registerDebugDialogs } from '@/debug/tools/debugDialogs';
import { EmailVerificationDialog } from '../dialogs/EmailVerificationDialog';
import { FacebookInUseAlreadyDialog } from '../dialogs/FacebookInUseAlreadyDialog';
import { ResendEmailConfirmationDialog } from '../dialogs/ResendEmailConfirmationDialog';
import { SecurityChallengeDialog } from '../dialogs/SecurityChallengeDialog';

export { DebugMenuSectionFacebook } from './DebugMenuSectionFacebook';

const email = 'maya@lorimo.test';

registerDebugDialogs(
  { name: 'EmailVerificationDialog', dialog: () => <EmailVerificationDialog email={email} /> },
  {
    name: 'FacebookInUseAlreadyDialog',
    dialog: () => <FacebookInUseAlreadyDialog userNameOfFBAttachedAccount="Greta" />,
  },
  { name: 'ResendEmailConfirmationDialog', dialog: () => <ResendEmailConfirmationDialog /> },
  { name: 'SecurityChallengeDialog', dialog: () => <SecurityChallengeDialog email={email} /> },
);
