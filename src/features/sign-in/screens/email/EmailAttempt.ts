import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';

/** Signs in by e-mail, from the proof to the session. Whoever goes back meanwhile has changed their mind. */
export class EmailAttempt {
  /** Another object for each run; nothing while there is none. */
  private current: object | undefined;

  constructor(
    private readonly loginUIStore = inject(ScreenStoreTypes.Login),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
  ) {}

  /** Answers whether it has come to its end. What fails after the player has gone back is of no interest. */
  async run(prove: () => Promise<unknown>): Promise<boolean> {
    const run = {};
    this.current = run;
    const isWanted = () => this.current === run;
    try {
      await this.loginStore.whenSignedOut();
      if (!isWanted()) return false;
      await prove();
      if (isWanted()) await this.loginUIStore.attemptAuthenticationMethod(AuthenticationMethod.Email);
      return isWanted();
    } catch (error) {
      if (isWanted()) throw error;
      return false;
    } finally {
      if (isWanted()) this.current = undefined;
    }
  }

  /** The player has gone back. What the servers still answer reaches nobody. */
  readonly abandon = (): void => {
    if (!this.current || this.loginStore.isLoggedInToHubix) return;
    this.current = undefined;
    void (this.loginStore.isAttemptingLogin ? this.loginStore.attemptLogout() : this.identityStore.handleLogout());
  };
}
