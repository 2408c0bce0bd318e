import type { ReactElement } from 'react';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import type { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import type { Proof } from '@/net/login/SignInMethods';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { loadRefusalDialogs } from '../slots';

/** Every screen starts a sign-in here: a player whose account the server turns away learns why. */
export class LoginUIStore extends InjectableBase {
  constructor(
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.Login);
    this.awaitDependenciesAndInit();
  }

  /** Resolves also when nobody is signed in: `isLoggedInToHubix` of the login store tells. */
  async attemptAuthenticationMethod(method: AuthenticationMethod, prove?: Proof): Promise<void> {
    try {
      await this.loginStore.attemptAuthenticationMethod(method, prove);
    } catch (error) {
      const refusal = await refusalOf(error);
      if (refusal) await this.dialogUIStore.show(() => refusal.dialog).whenDismissed;
      if (!refusal?.isBan) throw error;
      await this.loginStore.attemptLogout();
    }
  }
}

type Answer = {
  readonly status?: number;
  readonly data?: {
    readonly ref?: string;
    readonly vantrel_account_id?: number;
    readonly error_category?: string;
  } | null;
};
type Refusal = { readonly dialog: ReactElement; readonly isBan: boolean };

/** The server's own word, with its full stop. */
const kBanned = 'ACCOUNT_DISABLED.';

/** Nothing for failures that have nothing to do with the account. */
async function refusalOf(error: unknown): Promise<Refusal | undefined> {
  const { status, data } = (error as { readonly response?: Answer } | null)?.response ?? {};
  if (status === HttpStatusCodes.Gone410) {
    const { ComplianceDeleteDialog } = await loadRefusalDialogs();
    const account = { vantrelAccountId: data?.vantrel_account_id, pin: data?.ref };
    return { dialog: <ComplianceDeleteDialog {...account} />, isBan: false };
  }
  if (status === HttpStatusCodes.Locked423) {
    const { ComplianceSuspendDialog } = await loadRefusalDialogs();
    return { dialog: <ComplianceSuspendDialog />, isBan: false };
  }
  if (status === HttpStatusCodes.Forbidden403 && data?.error_category === kBanned) {
    const { PlayerSafetyBannedLoginDialog } = await loadRefusalDialogs();
    return { dialog: <PlayerSafetyBannedLoginDialog />, isBan: true };
  }
  return undefined;
}

declare module '@/core/container/Token' {
  interface Bound {
    LoginUIStore: LoginUIStore;
  }
}
