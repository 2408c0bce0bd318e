/*
 * Decides whether the invitation may appear, and opens it. The facts about the player come from
 * PhoneCollectionStore, the limits of country and age are added here, and registerPhone asks this
 * store before and during the popup's turn.
 */
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { loadedWithTexts } from '@/core/text/translations';

/** Showings on all of a player's devices together. */
const kMaxShowings = 3;
/** The game knows how to write numbers of these countries only. */
const kCountries = /-(US|CA)$/;

/** Invites players to give their phone number. */
export class PhoneCollectionUIStore extends InjectableBase {
  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly phoneCollectionStore = inject(DomainStoreTypes.PhoneCollection),
  ) {
    super(ScreenStoreTypes.PhoneCollection);
    this.awaitDependenciesAndInit();
  }

  /**
   * Counts of 0, 1 and 2 still invite, 3 does not. The country test needs the hyphen: en-CA
   * passes, en-GB fails.
   */
  get shouldShowDialog(): boolean {
    const { enabled, isPhoneSubmitted, surfaceCount } = this.phoneCollectionStore;
    const isInvited = enabled && !isPhoneSubmitted && surfaceCount < kMaxShowings;
    return isInvited && kCountries.test(LocUtils.getCurrentLocaleCountryCode()) && !this.isTooYoung;
  }

  async showDialog(): Promise<void> {
    if (!this.shouldShowDialog) return;
    const { PhoneCollectionWelcomeDialog } = await loadedWithTexts(import('./PhoneCollectionWelcomeDialog'));
    // Asked again because the answer may have changed while the dialog and its texts were loading.
    if (this.shouldShowDialog) this.dialogUIStore.show(() => <PhoneCollectionWelcomeDialog />);
  }

  private get isTooYoung(): boolean {
    return DependencyContainer.get(ScreenStoreTypes.AgeGate).isTooYoung;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PhoneCollectionUIStore: PhoneCollectionUIStore;
  }
}
