import { when } from 'mobx';
import type { ReactElement } from 'react';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import type { Proof } from '@/net/login/SignInMethods';
import { isWorkUnsent } from '@/net/login/unsentWork';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import { loadRefusalDialog } from '../slots';

/** For so long a server that is being changed refuses everything. */
const kOutage = 10 * kSecondInMillis;

/**
 * Signs players in and out for every screen. It explains why the server turns an account away, and keeps players from
 * losing what they did.
 */
export class LoginUIStore extends InjectableBase {
  private isLeaving = false;
  private isChecking = false;
  private lastCheck = -Infinity;

  constructor(
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly sessionService = inject(ServiceTypes.Session),
  ) {
    super(ScreenStoreTypes.Login);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListeners({
      [AppEvents.AccountDeleted]: this.leaveDeletedAccount,
      [AppEvents.AccessRefused]: this.checkSession,
    });
  }

  /**
   * Resolves also when the player has changed their mind, or the server has turned the account away: `isLoggedInToHubix` of
   * the login store tells whether they are signed in.
   */
  async attemptAuthenticationMethod(method: AuthenticationMethod, prove?: Proof): Promise<void> {
    try {
      await this.loginStore.attemptAuthenticationMethod(method, prove);
    } catch (error) {
      const refusal = await refusalOf(error);
      if (!refusal) throw error;
      await this.dialogUIStore.show(() => refusal).whenDismissed;
      // The next attempt is somebody else's.
      await this.loginStore.attemptLogout();
    }
  }

  /** Signs the player out, unless something of theirs would be lost and they would rather wait. */
  async signOut(): Promise<void> {
    if (!(await this.maySignOut())) return;
    const signOut = this.loginStore.attemptLogout();
    // On a slow line the last news of the player take their time to leave.
    const { spinWhile } = await import('../dialogs/spinWhile');
    await spinWhile(signOut);
  }

  /** The player has deleted it, here or on another device. Every request that is on its way may tell of it. */
  private readonly leaveDeletedAccount = (failure: RequestFailure): Promise<void> =>
    this.leave(this.loginStore.attemptLogout, () => refusalOf(failure));

  /**
   * One refusal may be about one thing alone, and each request may bring another: the server is asked whether the session
   * still counts. Without its answer nothing is known.
   */
  private readonly checkSession = async (): Promise<void> => {
    const isKnown = TimeUtils.isRecent(this.lastCheck, kMinuteInMillis);
    if (!this.loginStore.isLoggedInToHubix || this.isChecking || isKnown) return;
    this.isChecking = true;
    const isSamePlayer = samePlayer();
    try {
      const { askTwice } = await import('@/net/request/askTwice');
      // Only a second refusal ends the session, unless the first one speaks of the account.
      await askTwice(
        () => this.sessionService.create(),
        refusal => !isTurnedAway(refusal) || isAccountClosed(refusal),
        kOutage,
      );
      this.lastCheck = Date.now();
    } catch (error) {
      if (!isSamePlayer() || !isTurnedAway(error)) return;
      await this.leave(this.loginStore.endRefusedSession, async () => (await refusalOf(error)) ?? loadSessionEnd());
    } finally {
      this.isChecking = false;
    }
  };

  private async leave(signOut: () => Promise<void>, explain: () => Promise<ReactElement | undefined>): Promise<void> {
    if (!this.loginStore.isLoggedInToHubix || this.isLeaving) return;
    this.isLeaving = true;
    await signOut();
    this.isLeaving = false;
    const reason = await explain();
    // What the player was looking at may have opened one more.
    await this.dialogUIStore.dismissAll();
    if (reason) this.showAlone(reason);
  }

  /** What the player had begun may still end with a word about it, which has no place on the sign-in. */
  private showAlone(reason: ReactElement): void {
    const explanation = this.dialogUIStore.show(() => reason);
    const others = () => this.dialogUIStore.dialogsOnScreen.filter(dialog => dialog !== explanation);
    const endSweep = this.follow('others', others, late => late.forEach(dialog => void dialog.dismiss()));
    void when(() => explanation.isDismissed || this.loginStore.isLoggedInToHubix).then(endSweep);
  }

  /** Whether the server has all that the player did, after another try, or they leave all the same. */
  async maySignOut(): Promise<boolean> {
    if (!isWorkUnsent()) return true;
    const { sendOrAsk } = await loadedWithTexts(import('../dialogs/sendOrAsk'));
    return sendOrAsk();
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

const refusedSessions: readonly unknown[] = [HttpStatusCodes.Forbidden403, HttpStatusCodes.Locked423];

/** The networks of hotels refuse everything, with a page of their own. */
const isTurnedAway = (error: unknown): boolean =>
  error instanceof RequestFailure && refusedSessions.includes(error.status) && isObject(error.response?.data);

async function loadSessionEnd(): Promise<ReactElement> {
  const { SessionEndDialog } = await loadedWithTexts(import('../dialogs/SessionEndDialog'));
  return <SessionEndDialog />;
}

/** The server's own word, with its full stop. */
const kBanned = 'ACCOUNT_DISABLED.';

const isAccountClosed = (error: unknown): boolean =>
  error instanceof RequestFailure && (error.status === HttpStatusCodes.Locked423 || error.category === kBanned);

/** Nothing for failures that have nothing to do with the account. */
async function refusalOf(error: unknown): Promise<ReactElement | undefined> {
  const { status, data } = (error as { readonly response?: Answer } | null)?.response ?? {};
  if (status === HttpStatusCodes.Gone410) {
    const ComplianceDeleteDialog = await loadRefusalDialog('ComplianceDeleteDialog');
    const account = { vantrelAccountId: data?.vantrel_account_id, pin: data?.ref };
    return <ComplianceDeleteDialog {...account} />;
  }
  if (status === HttpStatusCodes.Locked423) {
    const ComplianceSuspendDialog = await loadRefusalDialog('ComplianceSuspendDialog');
    return <ComplianceSuspendDialog />;
  }
  if (status === HttpStatusCodes.Forbidden403 && data?.error_category === kBanned) {
    const PlayerSafetyBannedLoginDialog = await loadRefusalDialog('PlayerSafetyBannedLoginDialog');
    return <PlayerSafetyBannedLoginDialog />;
  }
  return undefined;
}

declare module '@/core/container/Token' {
  interface Bound {
    LoginUIStore: LoginUIStore;
  }
}
