import type { ComponentType } from 'react';
import { loadedWithTexts } from '@/core/text/translations';

/** What the server's refusal tells of an account that waits to be deleted. */
export type DeletedAccount = { readonly vantrelAccountId?: number; readonly pin?: string };

/** What a player is told whose account the server turns away. They belong to the feature that keeps players safe. */
interface RefusalDialogs {
  readonly ComplianceDeleteDialog: ComponentType<DeletedAccount>;
  readonly ComplianceSuspendDialog: ComponentType;
  readonly PlayerSafetyBannedLoginDialog: ComponentType;
}

type Loader = () => Promise<RefusalDialogs>;
let load: Loader | undefined;

/** `registerRefusalDialogs(() => import('./refusalDialogs'))` */
export const registerRefusalDialogs = (loader: Loader): void => {
  load = loader;
};

export async function loadRefusalDialogs(): Promise<RefusalDialogs> {
  if (!load) throw new Error('Nobody has registered the dialogs for refused accounts');
  return loadedWithTexts(load());
}
