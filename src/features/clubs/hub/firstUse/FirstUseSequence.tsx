import { reaction, when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { ClubMark } from '../../stores/ClubMarks';
import { findLeagueResults, findPuzzle } from '../hubNeighbours';
import {
  GuildsCreateSuccessOverlay,
  GuildsJoinRewardOverlay,
  GuildsJoinWelcomeOverlay,
  GuildsOfficerPromotionOverlay,
  GuildsPromotionCelebrationOverlay,
} from './celebrations';
import { GuildsCommunityGuidelineFTUE, GuildsLeaderOfficerFTUE, GuildsMoreInfoTooltipFTUE } from './tips';

const kTooltipPatience = 10 * kSecondInMillis;
const kPauseBeforeResults = kSecondInMillis;

/** Celebrates and explains, one after the other, as long as the player looks at the club's chat. */
export class FirstUseSequence {
  private readonly uiStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  private readonly dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  private stop: (() => void) | undefined;
  private isRunning = false;

  begin(): void {
    const { isDue } = this.uiStore;
    const news = () => [isDue('hasSeenPromotionCelebration'), isDue('hasSeenOfficerPromotion'), this.isAnythingDue].join();
    this.stop = reaction(news, () => void this.run(), { name: 'GuildsChatControl.firstUse', fireImmediately: true });
  }

  /** What is still to come waits for the next visit. */
  end(): void {
    this.stop?.();
    this.stop = undefined;
  }

  private get isAnythingDue(): boolean {
    return !this.uiStore.shouldShowEOWOnChatScreen;
  }

  private async run(): Promise<void> {
    if (this.isRunning) return;
    this.isRunning = true;
    try {
      await this.showWhatIsDue();
    } finally {
      this.isRunning = false;
    }
  }

  private async showWhatIsDue(): Promise<void> {
    await this.show('hasSeenCreateCelebration', () => <GuildsCreateSuccessOverlay />);
    await this.show('hasSeenJoinWelcomeOverlay', () => <GuildsJoinWelcomeOverlay />);
    await this.payForJoining();
    if (await this.show('hasSeenPromotionCelebration', () => <GuildsPromotionCelebrationOverlay />)) return;
    await this.show('hasSeenOfficerPromotion', () => <GuildsOfficerPromotionOverlay />);
    await this.showChatTooltip();
    await this.show('hasSeenCommunityGuidelineFTUE', () => <GuildsCommunityGuidelineFTUE />);
    if (await this.showInfoTooltip()) return;
    await this.show('hasSeenLeaderOfficerFTUE', () => <GuildsLeaderOfficerFTUE />);
  }

  private take(mark: ClubMark): boolean {
    if (!this.stop || !this.uiStore.isDue(mark)) return false;
    this.uiStore.see(mark);
    return true;
  }

  /** Answers whether it was due. Settles when it is gone. */
  private async show(mark: ClubMark, render: () => React.ReactNode, blockerType = BlockerType.Standard): Promise<boolean> {
    if (!this.take(mark)) return false;
    await this.dialogUIStore.show(render, { blockerType }).whenDismissed;
    const isWelcome = mark === 'hasSeenCreateCelebration' || mark === 'hasSeenJoinWelcomeOverlay';
    if (isWelcome) findPuzzle()?.setCanShowIntroDialog(true);
    return true;
  }

  /** The coins are there before anybody speaks of them. */
  private async payForJoining(): Promise<void> {
    if (!this.stop || !this.uiStore.shouldGrantJoinReward) return;
    const coins = this.uiStore.joinCoinReward;
    const isPaid = await this.uiStore.grantJoinReward();
    if (isPaid && this.stop) {
      await this.dialogUIStore.show(() => <GuildsJoinRewardOverlay coins={coins} />).whenDismissed;
    }
  }

  /** It may be refused, and then nobody says that it has gone. */
  private async showChatTooltip(): Promise<void> {
    if (!this.take('hasSeenChatTooltip')) return;
    this.uiStore.markChatTooltipShown(true);
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(AppEvents.ShowGuildChatTooltip, {
      canShowTooltip: () => this.stop !== undefined,
      onDismiss: () => this.uiStore.markChatTooltipShown(false),
    });
    await promiseWithTimeout(
      when(() => !this.uiStore.isChatTooltipShown),
      kTooltipPatience,
    );
    this.uiStore.markChatTooltipShown(false);
  }

  private async showInfoTooltip(): Promise<boolean> {
    if (!this.stop || !this.uiStore.isDue('hasSeenInfoTooltip')) return false;
    findLeagueResults()?.setDelayEOW(true);
    try {
      return await this.show('hasSeenInfoTooltip', () => <GuildsMoreInfoTooltipFTUE />, BlockerType.None);
    } finally {
      setTimeout(() => findLeagueResults()?.setDelayEOW(false), kPauseBeforeResults);
    }
  }
}
