import { registerDebugDialogs } from '@/debug/tools/debugDialogs';

const email = 'maya@lorimo.test';

registerDebugDialogs(() => import('../dialogs/EmailVerificationDialog'), {
  'E-mail Verification Dialog': ({ EmailVerificationDialog }) => <EmailVerificationDialog email={email} />,
});
registerDebugDialogs(() => import('../dialogs/FacebookInUseAlreadyDialog'), {
  'Facebook in Use Already Dialog': ({ FacebookInUseAlreadyDialog }) => (
    <FacebookInUseAlreadyDialog userNameOfFBAttachedAccount="Greta" />
  ),
});
registerDebugDialogs(() => import('../dialogs/ResendEmailConfirmationDialog'), {
  'Resend E-mail Confirmation Dialog': ({ ResendEmailConfirmationDialog }) => <ResendEmailConfirmationDialog />,
});
registerDebugDialogs(() => import('../dialogs/SecurityChallengeDialog'), {
  'Security Challenge Dialog': ({ SecurityChallengeDialog }) => <SecurityChallengeDialog email={email} />,
});
