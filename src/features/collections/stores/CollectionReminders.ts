import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionExcessTokensDialogTrigger } from '../taxonomy/words';
import { CollectionsInboxMessageType } from './collectionsMessage';
import type { LeftoverCoins } from './LeftoverCoins';

interface Kept {
  /** The last reminder, by the server's time in milliseconds. */
  lastViewed: number;
  readonly hasSeenMainIntroFTUE: boolean;
}

/** On a new device collections come a moment later than the question for popups. */
const kPatience = 4 * kSecondInMillis;

/** Tells of collections on home: of a new one once, and of one that is about to end. */
export class CollectionReminders {
  constructor(
    private readonly kept: Kept,
    private readonly leftovers: LeftoverCoins,
    private readonly collectionsStore = inject(DomainStoreTypes.Collections),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  /** Players know a collection, too, when they have unlocked something of it on another device. */
  private readonly knows = ({
    capstoneUnlockProgress,
    collection_coins,
    reminderDialogSurfaceCount,
  }: CollectionModel): boolean =>
    Boolean(reminderDialogSurfaceCount) ||
    capstoneUnlockProgress > 0 ||
    this.collectionsStore.collectionCoinBalance(collection_coins[0]) > 0;

  private readonly isDue = (collection: CollectionModel): boolean => {
    const { isCapstoneUnlocked, reminderOverlayDaysCount, timeRemainingInMillis } = collection;
    const isEnding = timeRemainingInMillis > 0 && timeRemainingInMillis < reminderOverlayDaysCount * kDayInMillis;
    return !isCapstoneUnlocked && (!this.knows(collection) || isEnding);
  };

  /** The collection of which the app has reminded the player least often, among those that are due. */
  get collectionToRemind(): CollectionModel | null {
    const count = ({ reminderDialogSurfaceCount }: CollectionModel) => reminderDialogSurfaceCount ?? 0;
    const due = [...this.collectionsStore.activeCollections.values()].filter(this.isDue);
    return due.toSorted((a, b) => count(a) - count(b))[0] ?? null;
  }

  get shouldShowReminderDialog(): boolean {
    const { enabled, hasUnlockedSomething } = this.collectionsStore;
    // Players who have never met a collection are introduced to them first.
    if (!enabled || !(this.kept.hasSeenMainIntroFTUE || hasUnlockedSomething)) return false;
    const cooldown = this.configStore.getNumber('CollectionReminderDialogCooldownMs');
    const isResting = this.kept.lastViewed > 0 && TimeUtils.serverTime - this.kept.lastViewed < cooldown;
    const isSeasonNew = DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.turns.shouldShowSeasonStart ?? false;
    return !isResting && !isSeasonNew && this.collectionToRemind !== null;
  }

  /** For home, where collections may still be on their way. */
  readonly wantsReminder = async (): Promise<boolean> => {
    await whenCollectionsAreKnown();
    return this.shouldShowReminderDialog;
  };

  /** Answers whether there was anything to tell, once the player has read it. */
  readonly showReminderDialog = async (): Promise<boolean> => {
    const collection = this.collectionToRemind;
    if (!collection || !this.shouldShowReminderDialog) return false;
    const isSamePlayer = samePlayer();
    const endingSoon = this.knows(collection);
    const { showReminder } = await loadedWithTexts(import('../overlays/showOverlays'));
    if (!isSamePlayer()) return false;
    runInAction(() => {
      collection.markReminderDialogSurfaced();
      this.kept.lastViewed = TimeUtils.serverTime;
    });
    const rest = this.leftovers.completeExpiredCollectionWithExcessTokens;
    if (endingSoon)
      this.collectionsStore.sendCollectionsInboxMessage(collection, CollectionsInboxMessageType.EndingReminder);
    else if (rest) {
      const { collectionAutoDialog } = CollectionExcessTokensDialogTrigger;
      await this.leftovers.showCollectionExchangeTokensDialog(rest, collectionAutoDialog);
    }
    if (isSamePlayer()) await showReminder(collection, endingSoon);
    return true;
  };
}

export async function whenCollectionsAreKnown(): Promise<void> {
  const store = DependencyContainer.get(DomainStoreTypes.Collections);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  await store.whenInitialized;
  if (isOnline && store.allCollections.size === 0) await comesTrue(() => store.changes.isKnown, kPatience);
}
