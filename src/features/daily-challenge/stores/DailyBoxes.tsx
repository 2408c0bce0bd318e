import { action, observableRef } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { whenNoAdShows } from '@/features/ads';
import type { ClaimableItemModel } from '@/features/economy';
import { type MysteryBoxModel, MysteryBoxRewardsDialog, type MysteryBoxRewardsData } from '@/features/rewards';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { DailyChallengeTaxonomy } from '../DailyChallengeTaxonomy';
import { claimTypeOf } from '../dailyWords';

interface Board {
  /** Called when the box has closed, opened or not. */
  endCelebration(): void;
}

/**
 * Opens the boxes that the day's boards have brought, each once: at the goal, or at the next start. Another device of the
 * player leaves it to this one to celebrate.
 */
export class DailyBoxes {
  /** The rewards that waited when the app started, by id. */
  @observableRef private accessor leftOver: ReadonlySet<number> = new Set();
  /** The days whose goal was reached here, by claim type. */
  @observableRef private accessor reached: readonly string[] = [];
  /** By the id of the reward. Each player gets a new set. */
  private offered = new Set<number>();

  constructor(
    private readonly board: Board,
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

  @action forget(): void {
    this.offered = new Set();
    this.leftOver = new Set();
    this.reached = [];
  }

  @action noteLeftOver(rewards: readonly ClaimableItemModel[]): void {
    this.leftOver = new Set(rewards.map(({ id }) => id));
  }

  @action noteReached(challengeId: number | undefined): void {
    if (challengeId !== undefined) this.reached = [...this.reached, claimTypeOf(challengeId)];
  }

  /** Observable. */
  isDue({ id, claimable }: MysteryBoxModel): boolean {
    return this.leftOver.has(id) || this.reached.includes(claimable.data.claim_type ?? '');
  }

  offer(boxes: readonly MysteryBoxModel[]): void {
    for (const box of boxes) if (!this.offered.has(box.id)) void this.queue(box);
  }

  private async queue(box: MysteryBoxModel): Promise<void> {
    const { offered } = this;
    offered.add(box.id);
    await whenNoAdShows();
    if (this.offered !== offered) return;
    const show = async () => {
      if (this.offered === offered) await this.open(box);
    };
    // With one key for all, the second would be refused while the first is open.
    this.popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: `DailyChallengeReward${box.id}`,
      show,
      endsWithShow: true,
    });
  }

  private async open(box: MysteryBoxModel): Promise<void> {
    const { offered } = this;
    // The player may have opened it in the drawer, or on another device.
    const isThere = DependencyContainer.get(DomainStoreTypes.MysteryBox).getMysteryBoxFromClaimableId(box.id) === box;
    if (isThere) {
      // It opens before the player's eyes, and need not fly into the tray as well.
      box.markAcknowledged();
      box.setContextualData({
        feature: 'daily_challenge',
        title: loc('daily_challenge_reward_title'),
        subtitle: loc('daily_challenge_cell_title'),
      });
      await MysteryBoxRewardsDialog.load();
      DailyChallengeTaxonomy.trackRewardView();
      await this.dialogUIStore.show<MysteryBoxRewardsData>(() => (
        <MysteryBoxRewardsDialog mysteryBoxes={[box]} flowType="default" />
      )).whenDismissed;
      DailyChallengeTaxonomy.trackRewardViewDismissed();
    }
    if (this.offered === offered) this.board.endCelebration();
  }
}
