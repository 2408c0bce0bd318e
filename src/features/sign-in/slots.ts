/** What another feature brings to the sign-in. */
import type { ComponentType } from 'react';
import { slot } from '@/core/slots/slot';
import { loadedWithTexts } from '@/core/text/translations';

/** What the server's refusal tells of an account that waits to be deleted. */
export type DeletedAccount = { readonly vantrelAccountId?: number; readonly pin?: string };

/** The dialogs for players whose account the server turns away. */
interface RefusalDialogs {
  readonly ComplianceDeleteDialog: ComponentType<DeletedAccount>;
  readonly ComplianceSuspendDialog: ComponentType;
  readonly PlayerSafetyBannedLoginDialog: ComponentType;
}

/** `refusalDialogs.register(() => import('./refusalDialogs'))` */
export const refusalDialogs = slot<(() => Promise<RefusalDialogs>) | undefined>('refusalDialogs', undefined);

export async function loadRefusalDialogs(): Promise<RefusalDialogs> {
  const load = refusalDialogs.get();
  if (!load) throw new Error('Nobody has registered the dialogs for refused accounts');
  return loadedWithTexts(load());
}
