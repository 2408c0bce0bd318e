import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import type { Proof } from '@/net/login/SignInMethods';

/** Signs in by e-mail, from the proof to the session. It ends when the player goes back meanwhile. */
export class EmailAttempt {
  /** Ends the present run, whatever the servers still owe it; nothing while there is none. */
  private leave: (() => void) | undefined;

  constructor(
    private readonly loginUIStore = inject(ScreenStoreTypes.Login),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {}

  /** Answers whether it has come to its end. What fails after the player has gone back is of no interest. */
  async run(prove: Proof): Promise<boolean> {
    let leave = () => {};
    const left = new Promise<void>(resolve => (leave = resolve));
    this.leave = leave;
    const isWanted = () => this.leave === leave;
    try {
      await this.loginStore.whenSignedOut();
      if (!isWanted()) return false;
      await this.loginUIStore.attemptAuthenticationMethod(AuthenticationMethod.Email, () =>
        Promise.race([prove(), left]),
      );
      return isWanted();
    } catch (error) {
      if (isWanted()) throw error;
      return false;
    } finally {
      if (isWanted()) this.leave = undefined;
    }
  }

  /** The player has gone back. Later answers of the servers are ignored. */
  readonly abandon = (): void => {
    if (!this.leave || this.loginStore.isLoggedInToHubix) return;
    this.leave();
    this.leave = undefined;
    void this.loginStore.attemptLogout();
  };
}
