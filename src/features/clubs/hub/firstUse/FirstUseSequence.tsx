/*
 * Shows the club's first-use dialogs and tips in a fixed order while the chat is in view. begin
 * starts a MobX reaction and a first pass; end disposes of the reaction and keeps further steps
 * from starting. The disposer in stop doubles as the on-switch and as the identity of the visit,
 * which is how run notices that a new visit began during an old pass. Steps ask take for
 * permission, which also marks them as seen, and wait until their dialog is dismissed before the
 * next one comes.
 */
import { observableRef, reaction, runInAction, when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { ClubMark } from '../../stores/ClubMarks';
import { findLeagueResults, findPuzzle } from '../hubNeighbours';
import { kTooltipPatience } from '../HubTabs';
import {
  GuildsCreateSuccessOverlay,
  GuildsJoinRewardOverlay,
  GuildsJoinWelcomeOverlay,
  GuildsOfficerPromotionOverlay,
  GuildsPromotionCelebrationOverlay,
} from './celebrations';
import { GuildsCommunityGuidelineFTUE, GuildsLeaderOfficerFTUE, GuildsMoreInfoTooltipFTUE } from './tips';

const kPauseBeforeResults = kSecondInMillis;
const kPatienceForCoins = kSecondInMillis;

/** Celebrates and explains, one after the other, as long as the player looks at the club's chat. */
export class FirstUseSequence {
  private readonly uiStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  private readonly dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  /**
   * Observable, so that the wait in take wakes up when end clears it.
   */
  @observableRef private accessor stop: (() => void) | undefined;
  private isRunning = false;

  begin(): void {
    const { isDue } = this.uiStore;
    // Joined into one string, such as "true,false,true", because the reaction compares by value: a
    // new array would count as a change every time.
    const news = () =>
      [isDue('hasSeenPromotionCelebration'), isDue('hasSeenOfficerPromotion'), this.isAnythingDue].join();
    const stop = reaction(news, () => void this.run(), { name: 'GuildsChatControl.firstUse' });
    runInAction(() => (this.stop = stop));
    // A reaction does not run its effect for the initial value, so the first pass is started by
    // hand, after stop is set; before that isOn would be false.
    void this.run();
  }

  /** What is still to come waits for the next visit. */
  end(): void {
    this.stop?.();
    runInAction(() => (this.stop = undefined));
  }

  private get isOn(): boolean {
    return this.stop !== undefined;
  }
  private get isAnythingDue(): boolean {
    return !this.uiStore.shouldShowEOWOnChatScreen;
  }

  /** A tip of the last visit may still be on its way out: then this one comes after it. */
  private async run(): Promise<void> {
    if (this.isRunning) return;
    this.isRunning = true;
    try {
      let visit: unknown;
      // One pass per visit. If the chat is left and opened again during a pass, stop holds a new
      // disposer, differs from visit, and the loop goes round once more. If it was only left, isOn
      // ends the loop.
      while (this.isOn && visit !== this.stop) {
        visit = this.stop;
        await this.showWhatIsDue();
      }
    } finally {
      this.isRunning = false;
    }
  }

  private async showWhatIsDue(): Promise<void> {
    await this.show('hasSeenCreateCelebration', () => <GuildsCreateSuccessOverlay />);
    await this.welcome();
    // A promotion that was shown ends the pass, so the steps below do not follow right upon it.
    // The info tooltip further down does the same.
    if (await this.show('hasSeenPromotionCelebration', () => <GuildsPromotionCelebrationOverlay />)) return;
    await this.show('hasSeenOfficerPromotion', () => <GuildsOfficerPromotionOverlay />);
    await this.showChatTooltip();
    await this.show('hasSeenCommunityGuidelineFTUE', () => <GuildsCommunityGuidelineFTUE />);
    if (await this.showInfoTooltip()) return;
    await this.show('hasSeenLeaderOfficerFTUE', () => <GuildsLeaderOfficerFTUE />);
  }

  /** Nothing comes over what the player has opened. */
  private async take(mark: ClubMark): Promise<boolean> {
    if (!this.isOn || !this.uiStore.isDue(mark)) return false;
    // Leaving the chat also ends this wait; otherwise an open dialog would hold the pass. Since
    // much can change meanwhile, both conditions are checked again before the mark is set.
    await when(() => !this.isOn || !this.dialogUIStore.isShowingDialog);
    if (!this.isOn || !this.uiStore.isDue(mark)) return false;
    this.uiStore.see(mark);
    return true;
  }

  /** Answers whether it was due. Settles when it is gone. */
  private async show(
    mark: ClubMark,
    render: () => React.ReactNode,
    blockerType = BlockerType.Standard,
  ): Promise<boolean> {
    if (!(await this.take(mark))) return false;
    await this.dialogUIStore.show(render, { blockerType }).whenDismissed;
    const isWelcome = mark === 'hasSeenCreateCelebration' || mark === 'hasSeenJoinWelcomeOverlay';
    // Only after the dismissal, so that the puzzle's introduction does not cover the welcome.
    if (isWelcome) findPuzzle()?.setCanShowIntroDialog(true);
    return true;
  }

  /** Coins for the first club come with the welcome, or after it where the server takes its time. */
  private async welcome(): Promise<void> {
    if (!this.isOn) return;
    const { uiStore } = this;
    const paying = uiStore.grantJoinReward();
    // Waits a second at most for the coins. If they arrive in time the welcome names them and they
    // count as told. If not, it appears with 0, and the code below awaits the payment and shows,
    // say, 50 coins in a dialog of their own.
    await promiseWithTimeout(paying, kPatienceForCoins, false);
    const coins = uiStore.untoldJoinCoins;
    const isWelcomed = await this.show('hasSeenJoinWelcomeOverlay', () => <GuildsJoinWelcomeOverlay coins={coins} />);
    if (isWelcomed && coins > 0) return uiStore.markJoinCoinsTold();
    await paying;
    const paid = uiStore.untoldJoinCoins;
    // When the player has left, the coins are not marked as told, so a later pass can still
    // announce them.
    if (paid === 0 || !this.isOn) return;
    await this.dialogUIStore.show(() => <GuildsJoinRewardOverlay coins={paid} />).whenDismissed;
    uiStore.markJoinCoinsTold();
  }

  /** It may be refused, and then nobody says that it has gone. */
  private async showChatTooltip(): Promise<void> {
    if (!(await this.take('hasSeenChatTooltip'))) return;
    this.uiStore.markChatTooltipShown(true);
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(AppEvents.ShowGuildChatTooltip, {
      bypassPopupStore: true,
      canShowTooltip: () => this.isOn,
      onDismiss: () => this.uiStore.markChatTooltipShown(false),
    });
    // onDismiss clears the flag when the tooltip closes. A refused tooltip never calls it, so the
    // wait has a time limit and the flag is cleared once more afterwards.
    await comesTrue(() => !this.uiStore.isChatTooltipShown, kTooltipPatience);
    this.uiStore.markChatTooltipShown(false);
  }

  private async showInfoTooltip(): Promise<boolean> {
    if (!this.isOn || !this.uiStore.isDue('hasSeenInfoTooltip')) return false;
    // Holds back the league results while the tip is up. The finally block lifts the delay even if
    // showing fails, but a second later and without making the sequence wait.
    findLeagueResults()?.setDelayEOW(true);
    try {
      return await this.show('hasSeenInfoTooltip', () => <GuildsMoreInfoTooltipFTUE />, BlockerType.None);
    } finally {
      setTimeout(() => findLeagueResults()?.setDelayEOW(false), kPauseBeforeResults);
    }
  }
}
