/** What another feature brings to the sign-in. */
import type { ComponentType } from 'react';
import { when } from 'mobx';
import { keyedRegistry } from '@/core/slots/keyedRegistry';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** What the server's refusal tells of an account that waits to be deleted. */
export type DeletedAccount = { readonly vantrelAccountId?: number; readonly pin?: string };

type RefusalDialog = 'ComplianceDeleteDialog' | 'ComplianceSuspendDialog' | 'PlayerSafetyBannedLoginDialog';
type Loader = () => Promise<{ readonly default: ComponentType<DeletedAccount> }>;

/** The dialogs for players whom the server turns away: `refusalDialogs.register({ ComplianceDeleteDialog: () => import('./…') })` */
export const refusalDialogs = keyedRegistry<RefusalDialog, Loader>('refusalDialogs');

/** Most features are still loading when the first screen is there. */
const kPatience = 30 * kSecondInMillis;

export async function loadRefusalDialog(name: RefusalDialog): Promise<ComponentType<DeletedAccount>> {
  await when(() => refusalDialogs.find(name) !== undefined, { timeout: kPatience });
  const { default: Dialog } = await loadedWithTexts(refusalDialogs.find(name)!());
  return Dialog;
}
