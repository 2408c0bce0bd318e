import { action, computed, observable } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PopupContentKey } from './PopupContentKey';
import { newPlayerPopups } from './PopupEventsStore';
import type { PopupEventsUIStore } from './PopupEventsUIStore';
import type { PopupTriggerKey } from './PopupTriggerKey';

/** Knows whether a new player is still to be greeted: all other popups wait for that. */
export class NewPlayerGreetings {
  /** Those whose moment has come without them: the others wait no longer in this run of the app. */
  @observable private accessor missed = new Set<PopupContentKey>();

  constructor(
    private readonly store: PopupEventsUIStore,
    private readonly popupEventsStore = inject(DomainStoreTypes.PopupEvents),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  @action forgetPlayer(): void {
    this.missed.clear();
  }

  @computed get arePending(): boolean {
    if (!this.popupEventsStore.isRNPopupEventsEnabled) return false;
    return newPlayerPopups.some(key => !this.missed.has(key) && this.store.isPopupContentKeyPending(key));
  }

  /** The moment has passed: greetings that it had and that did not show hold the other popups no longer. */
  @action endMoment(trigger: PopupTriggerKey): void {
    const { popupPriority } = this.popupEventsStore.getConfigForTrigger(trigger);
    for (const key of newPlayerPopups) if (popupPriority.includes(key)) this.missed.add(key);
  }

  /** Players who have long been playing are not greeted as new ones. A player who has begun with the greetings goes on. */
  @action settleOlderPlayer(): void {
    const { store } = this;
    const hasBegun = newPlayerPopups.some(key => store.getShownPopupForKey(key).shownCount > 0);
    if (store.migratedNonNewUser || hasBegun || this.userStore.loggedInUser?.type === 'New') return;
    const now = TimeUtils.serverTime;
    for (const key of newPlayerPopups) {
      store.shownPopup.set(key, { firstShownTime: now, lastShownTime: now, shownCount: 1 });
    }
    store.migratedNonNewUser = true;
  }
}
