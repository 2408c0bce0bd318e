import { linkDialogs } from '@/shell/links/linkDialogs';

/** Invitations that pay. */
export function registerReferrals(): void {
  linkDialogs.register({ GameInviteRecipientDialog: () => import('./dialogs/GameInviteRecipientDialog') });
}
