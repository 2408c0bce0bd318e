import { debugDialogs } from '@/debug/tools/debugDialogs';
import { EmailVerificationDialog } from '../dialogs/EmailVerificationDialog';
import { FacebookInUseAlreadyDialog } from '../dialogs/FacebookInUseAlreadyDialog';
import { ResendEmailConfirmationDialog } from '../dialogs/ResendEmailConfirmationDialog';
import { SecurityChallengeDialog } from '../dialogs/SecurityChallengeDialog';

const email = 'maya@lorimo.test';

debugDialogs.register(
  { name: 'E-mail Verification Dialog', dialog: () => <EmailVerificationDialog email={email} /> },
  {
    name: 'Facebook in Use Already Dialog',
    dialog: () => <FacebookInUseAlreadyDialog userNameOfFBAttachedAccount="Greta" />,
  },
  { name: 'Resend E-mail Confirmation Dialog', dialog: () => <ResendEmailConfirmationDialog /> },
  { name: 'Security Challenge Dialog', dialog: () => <SecurityChallengeDialog email={email} /> },
);
