import { inject, ServiceTypes, DomainStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { ConversationStore } from './ConversationStore';

const kTag = 'ConversationStore';

/** A part of the store. It works for the player who was signed in when the work began, and logs what fails. */
export abstract class ConversationPart {
  protected readonly loggingService = inject(ServiceTypes.Logging);
  protected readonly localStorageService = inject(ServiceTypes.LocalStorage);
  protected readonly userStore = inject(DomainStoreTypes.User);

  constructor(protected readonly store: ConversationStore) {}

  /** What the part knows of a player ends with them. */
  forgetPlayer(): void {}

  /** True once conversations can be read and written, false when the player has gone meanwhile. */
  protected async whenReady(): Promise<boolean> {
    const isSamePlayer = samePlayer();
    await Promise.all([this.store.whenInitialized, this.userStore.whenLoggedInUser]);
    return isSamePlayer();
  }

  /** An answer of the server's is taken over at once where that is possible. */
  protected async apply(tag: string, work: () => unknown): Promise<void> {
    try {
      const isReady = this.store.initialized && this.userStore.loggedInUser !== null;
      if (isReady || (await this.whenReady())) work();
    } catch (error) {
      this.loggingService.error(`${kTag} ${tag}`, error);
    }
  }

  /** Logs a failure in place of the caller. */
  protected async attempt<Result>(tag: string, work: () => Promise<Result>): Promise<Result | undefined> {
    try {
      return await work();
    } catch (error) {
      this.loggingService.error(`${kTag} ${tag}`, error);
      return undefined;
    }
  }
}
