import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { whenNoAdShows } from '@/features/ads';
import { type MysteryBoxModel, MysteryBoxRewardsDialog, type MysteryBoxRewardsData } from '@/features/rewards';
import { DailyChallengeTaxonomy } from '../DailyChallengeTaxonomy';

interface Board {
  /** Called when the box has closed, opened or not. */
  endCelebration(): void;
}

/** Opens the boxes that the day's boards have brought: each once. One that could not be claimed opens at the next start. */
export class DailyBoxes {
  /** By the id of the reward. Each player gets a new set. */
  private offered = new Set<number>();

  constructor(
    private readonly board: Board,
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

  forget(): void {
    this.offered = new Set();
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
    this.popupStore.queueDynamicPopup({ uniqueKey: 'DailyChallengeReward', show, endsWithShow: true });
  }

  private async open(box: MysteryBoxModel): Promise<void> {
    const { offered } = this;
    // The player may have opened it in the drawer, or on another device.
    const isThere = DependencyContainer.get(DomainStoreTypes.MysteryBox).getMysteryBoxFromClaimableId(box.id) === box;
    if (isThere) {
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
