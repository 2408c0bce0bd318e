/*
 * Exposes the signed-in user's type to the debug pages, under a token declared beside the class
 * because the shared lists of store types are not used for it.
 */
import { DomainStoreTypes, inject, InjectableBase, token } from '@/core/container';

export const kDebugScheduledPopupMenuScreenStore = token<DebugScheduledPopupMenuScreenStore>(
  'DebugScheduledPopupMenuScreenStore',
);

/** What the pages on popups say of the player. */
export class DebugScheduledPopupMenuScreenStore extends InjectableBase {
  constructor(private readonly userStore = inject(DomainStoreTypes.User)) {
    super(kDebugScheduledPopupMenuScreenStore);
    this.awaitDependenciesAndInit();
  }

  get currentUserType(): string {
    // Reads "nobody" without a signed-in user, and also for a user without a type.
    return this.userStore.loggedInUser?.type ?? 'nobody';
  }
}
