import { runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { AuthenticationMethod } from './AuthenticationMethod';
import type { FacebookUser } from './FacebookUser';
import { forgetSession } from './forgetSession';
import { LoginState } from './LoginState';
import type { LoginStore } from './LoginStore';
import { SignInMethods, type Proof } from './SignInMethods';
import { isWorkUnsent, lossQuestion, sendUnsentWork } from './unsentWork';

/** How long the state may take to follow a sign-in, and a sign-out waits for what must be sent before. */
const kPatience = 3 * kSecondInMillis;

/** Signs players in and out, one at a time. A sign-out overtakes a sign-in that is under way. */
export class SignInAndOut {
  private readonly signInMethods = new SignInMethods({
    complete: facebookUser => this.completeSignIn(facebookUser),
    playerId: () => String(this.store.currentUserPlid ?? ''),
    end: () => this.attemptLogout(),
  });
  private attempt: Promise<void> | undefined;
  /** A sign-out has overtaken the present attempt, and wins. */
  private isAttemptVoid = false;
  private signOut: Promise<void> | undefined;

  constructor(
    private readonly store: LoginStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly finalSunsetStore = inject(DomainStoreTypes.Lrm2Sunset),
  ) {}

  readonly attemptAuthenticationMethod = async (method: AuthenticationMethod, prove?: Proof): Promise<void> => {
    await this.store.loginStateLoaded;
    // After a sign-out during an attempt, the next attempt begins as soon as the old one has noticed.
    while (this.attempt && this.isAttemptVoid) await this.attempt.catch(() => {});
    if (this.attempt) return;
    this.attempt = this.begin(method, prove).finally(() => {
      this.attempt = undefined;
      this.isAttemptVoid = false;
    });
    await this.attempt;
  };

  readonly attemptLogout = (notifyNative = true): Promise<void> => {
    // One that still waits for the sign-out under way is meant to come after it.
    if (this.attempt && !this.signOut) this.isAttemptVoid = true;
    this.signOut ??= this.runSignOut(notifyNative).finally(() => (this.signOut = undefined));
    return this.signOut;
  };

  readonly endRefusedSession = (): Promise<void> => {
    this.signOut ??= this.runRefusal().finally(() => (this.signOut = undefined));
    return this.signOut;
  };

  readonly whenSignedOut = async (): Promise<void> => {
    while (this.signOut) await this.signOut;
  };

  private async begin(method: AuthenticationMethod, prove?: Proof): Promise<void> {
    await this.whenSignedOut();
    if (this.store.isLoggedInToHubix) return;
    // Another player may be next: what is still tried again would go on in their name.
    if (this.store.isSessionRefused) this.pyxoService.failRequestsOnTheirWay();
    this.store.changeState(LoginState.AttemptingLogIn);
    if (this.store.isVessikEnabled) await this.signIn(method, prove);
  }

  private async signIn(method: AuthenticationMethod, prove?: Proof): Promise<void> {
    try {
      if (await this.signInMethods.attempt(method, prove)) await this.waitUntilLoggedIn();
    } catch (error) {
      // What fails after a sign-out is of no interest.
      if (!this.isAttemptVoid) throw error;
    } finally {
      if (!this.store.isLoggedInToHubix) await this.leaveAttempt();
    }
  }

  /** Given up, refused or overtaken by a sign-out, which knew nothing of what has been done since. */
  private async leaveAttempt(): Promise<void> {
    await this.signOut;
    if (this.store.authToken) await this.endSession();
    else this.store.updateLoginState(await this.store.currentFacebookUser());
  }

  private async waitUntilLoggedIn(): Promise<void> {
    const name = 'LoginStore.attemptAuthenticationMethod';
    try {
      await when(() => this.store.isLoggedInToHubix, { name, timeout: kPatience });
    } catch (cause) {
      throw new Error('waiting for logged in timed out', { cause });
    }
  }

  /** Signs in the player of the identity store, unless they sign out meanwhile. */
  private async completeSignIn(facebookUser?: FacebookUser): Promise<boolean> {
    if (this.isAttemptVoid || !(await this.mayTakeOver())) return false;
    this.store.setPyxoToken(this.identityStore.vessikUserData.encodedVessikToken ?? null);
    this.store.setFacebookToken(facebookUser);
    const session = await this.identityStore.createHubixSessionAndLoginToNative(facebookUser);
    if (session?.id) await this.localStorageService.switchPlayer(session.id, [this.store, this.identityStore]);
    if (!session || this.isAttemptVoid) return false;
    this.store.beginSession(session, facebookUser);
    return true;
  }

  /** After an ended session the device keeps what the server lacks, until somebody else signs in. */
  private async mayTakeOver(): Promise<boolean> {
    if (!this.store.isSessionRefused || !isWorkUnsent()) return true;
    const lastPlayer = DependencyContainer.get(DomainStoreTypes.User).currentUser.vantrel_account_id;
    const isBack = Number(this.identityStore.vessikUserData.game_account?.player_id) === lastPlayer;
    return isBack || ((await lossQuestion.get()()) && !this.isAttemptVoid);
  }

  private async runSignOut(notifyNative: boolean): Promise<void> {
    DependencyContainer.find(ServiceTypes.Navigation)?.setShouldLogNullNavigator(false);
    this.loggingService.leaveBreadcrumb('Attempting logout');
    await waitFor(sendUnsentWork());
    // Only now: what has come of that work is saved with the rest.
    await waitFor([...this.store.beforeSignOut].flatMap(finish => finish() ?? []));
    // What the player has asked for shows nothing on the sign-in any more, though the session takes its time to end.
    if (!this.keepsData) this.localStorageService.letPlayerGo();
    this.pyxoService.dropRequestsOnTheirWay();
    // Begun before the state changes: from then on nothing is sent in the player's name.
    const flushed = this.analyticsStore.flush();
    this.store.changeState(LoginState.AttemptingLogOut);
    await promiseWithTimeout(flushed, kPatience);
    await this.endSession(notifyNative);
  }

  private async runRefusal(): Promise<void> {
    this.loggingService.leaveBreadcrumb('The session was refused');
    runInAction(() => (this.store.isSessionRefused = true));
    this.store.changeState(LoginState.AttemptingLogOut);
    await this.endSession();
  }

  private async endSession(notifyNative = true): Promise<void> {
    const isRetiring = this.finalSunsetStore.isLorimo2Sunsetting;
    // The player may come back, and what is skipped would pass for done.
    if (this.store.isSessionRefused) this.pyxoService.failRequestsOnTheirWay();
    this.store.endSession(isRetiring);
    await forgetSession({
      // It would forget the moves that wait in it.
      notifyNative: notifyNative && !this.store.isSessionRefused,
      isRetiring,
      keepsData: this.keepsData,
    });
  }

  /** What waits for the player goes on as soon as they are back, here or in the new edition. */
  private get keepsData(): boolean {
    return this.finalSunsetStore.isLorimo2Sunsetting || this.store.isSessionRefused;
  }
}

async function waitFor(unfinished: readonly Promise<unknown>[]): Promise<void> {
  if (unfinished.length > 0) await promiseWithTimeout(Promise.allSettled(unfinished), kPatience);
}
