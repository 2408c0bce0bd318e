import type { ComponentType } from 'react';

/** What the server's refusal tells of an account that waits to be deleted. */
export type DeletedAccount = { readonly vantrelAccountId?: number; readonly pin?: string };

/** What a player is told whose account the server turns away. They belong to the feature that keeps players safe. */
export interface RefusalDialogs {
  readonly ComplianceDeleteDialog: ComponentType<DeletedAccount>;
  readonly ComplianceSuspendDialog: ComponentType;
  readonly PlayerSafetyBannedLoginDialog: ComponentType;
}

let dialogs: RefusalDialogs | undefined;

export const registerRefusalDialogs = (registered: RefusalDialogs): void => {
  dialogs = registered;
};

export function refusalDialogs(): RefusalDialogs {
  if (!dialogs) throw new Error('Nobody has registered the dialogs for refused accounts');
  return dialogs;
}
