import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import { toUniqueKey } from './toUniqueKey';

interface Completion {
  readonly achievementId: number;
  readonly tierIndex: number;
  /** For the log. */
  readonly fromFunction: 'performRecoveryFlow' | 'showCompletionDialogIfAllowed';
  /** Asked when the popup’s turn comes: the player may have gone elsewhere. */
  readonly isWanted: () => boolean;
  /** Called when the popup is over, whether or not there was a dialog. */
  readonly onOver?: () => void;
}

const kTag = 'AchievementScreenStore showCompletionDialog';

/** Claims rewards of tiers one by one, each with a dialog that plays it. */
export class CompletionPopups {
  /** By their keys, those that wait for their turn or have had it. Each player gets a new set. */
  private queuedCompletions = new Set<string>();

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly achievementsStore = inject(DomainStoreTypes.Achievements),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

  forgetPlayer(): void {
    this.queuedCompletions = new Set();
  }

  queue(completion: Completion): void {
    const { queuedCompletions } = this;
    const uniqueKey = toUniqueKey(completion.achievementId, completion.tierIndex);
    if (queuedCompletions.has(uniqueKey)) return;
    queuedCompletions.add(uniqueKey);
    const isHere = () => this.queuedCompletions === queuedCompletions;
    const show = async () => {
      if (!isHere()) return;
      const hasShown = completion.isWanted() && (await this.showCompletionDialog(completion, isHere));
      // What was not paid out waits in the list, and is offered again there.
      if (!hasShown) queuedCompletions.delete(uniqueKey);
      if (isHere()) completion.onOver?.();
    };
    // It is the player’s own: nothing but another popup holds it.
    this.popupStore.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey, show, endsWithShow: true, force: true });
  }

  /** Pays first: the dialog only plays it. Answers whether it has come, once the player has seen it. */
  private async showCompletionDialog(completion: Completion, isHere: () => boolean): Promise<boolean> {
    const { achievementId, fromFunction, tierIndex } = completion;
    const achievement = await this.achievementsStore.getAchievementAsync(achievementId);
    if (!isHere()) return false;
    if (!achievement?.isDefined) {
      const problem = 'model is still incomplete after fetch. Not showing completion dialog';
      this.loggingService.error(kTag, `Achievement ${achievementId} ${problem}`);
      return false;
    }
    const item = this.economyStore.rewards.unclaimedAchievements.find(
      ({ data }) => Number(data.achievement_id) === achievementId && Number(data.achievement_tier_index) === tierIndex,
    );
    if (!item) {
      this.loggingService.leaveBreadcrumb('Unclaimed Achievements', { fromFunction, ...this.unclaimedIds });
      const problem = `and tier index ${tierIndex} not found. Not showing completion dialog`;
      this.loggingService.error(kTag, `Achievement ${achievementId} ${problem}`);
      return false;
    }
    // Before anything is paid that nothing could show.
    const { AchievementCompleteDialog } = await loadedWithTexts(import('../completion/AchievementCompleteDialog'));
    const toXp = await this.claim(item.id, achievementId);
    if (toXp === undefined || !isHere()) return false;
    // Where the first answer got lost, the next one leaves out what was paid before.
    achievement.markTierComplete(tierIndex);
    const fromXp = Math.max(0, toXp - (achievement.getTier(tierIndex)?.xp_granted ?? 0));
    const ftueEnabled = !this.achievementsStore.hasSeenAchievementCompleteFTUE;
    this.achievementsStore.markCompleteFTUESeen();
    const details = { achievementId, achievementTierIndex: tierIndex, ftueEnabled };
    this.loggingService.leaveBreadcrumb('Show Achievement Complete Dialog', details);
    await this.dialogUIStore.show(() => <AchievementCompleteDialog {...details} fromXp={fromXp} toXp={toXp} />)
      .whenDismissed;
    return true;
  }

  /** Answers the player’s pages afterwards, or nothing after a failure. */
  private async claim(claimId: number, achievementId: number): Promise<number | undefined> {
    try {
      await this.economyStore.extendedClaimClaimableInventoryItems([claimId]);
    } catch {
      AchievementTaxonomy.trackClaimAchievementError([achievementId], [claimId], 'complete');
      return undefined;
    }
    return DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.xp_for_current_level ?? 0;
  }

  /** For the log: nothing else of what the player owns is written there. */
  get unclaimedIds() {
    const { unclaimedAchievements } = this.economyStore.rewards;
    return {
      unclaimedAchievements: unclaimedAchievements.map(({ id }) => id).join(),
      unclaimedAchievementsLength: unclaimedAchievements.length,
    };
  }
}
