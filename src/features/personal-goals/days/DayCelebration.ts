import { DependencyContainer, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PersonalChallengeModel } from '@/features/challenges';
import { countPoints, kUntilPointsCount } from '../stores/countPoints';
import type { DaysInRow } from './DaysInRow';
import { PersonalDailyGoalsStreaksStatus as Status } from './PersonalDailyGoalsStreaksStatus';

/** The player sees the bar again before keys fly to it. */
const kUntilKeysFly = 500;

export const loadDayDialogs = () => loadedWithTexts(import('./dayDialogs'));

const dayScreens = () => DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);

/** What follows a day's first claim, once its row has folded. Players who have left by then see it when they are back. */
export class DayCelebration {
  /** The goals of the day that has yet to be celebrated, and the screen on which it was counted. */
  private due: { readonly challengeId: number; readonly route: string | undefined } | undefined;

  constructor(
    private readonly days: DaysInRow,
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  prepare(challengeId: number): void {
    this.due = { challengeId, route: this.navigationService.currentRoute };
  }

  readonly handleGoalClaimFinishedEvent = ({ id }: PersonalChallengeModel): void => {
    if (id === this.due?.challengeId && this.navigationService.currentRoute === this.due.route) void this.celebrate();
  };

  /** The player is back at the goals. */
  readonly catchUp = (): void => {
    if (this.due) void this.celebrate();
  };

  private async celebrate(): Promise<void> {
    // It would cover the next step of the season's tour.
    if (DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.isSeasonPassIntroInProgress) return;
    const { due } = this;
    const { currentRoute } = this.navigationService;
    const { showInfoDialog, showMilestoneDialog } = await loadDayDialogs();
    // Players who have gone on meanwhile see it when they are back.
    if (this.due !== due || this.navigationService.currentRoute !== currentRoute) return;
    const { challenge, currentCumulativeStreak, todayStatus } = this.days;
    const isMeant = challenge?.id === due?.challengeId && todayStatus === Status.Completed;
    this.due = undefined;
    // The server may have refused the claim meanwhile.
    if (!challenge || !isMeant) return;
    if (dayScreens().shouldShowFTUE) return void showInfoDialog();
    const isSamePlayer = samePlayer();
    const { keysRewarded = 0, milestoneLength } = challenge;
    const dialog = showMilestoneDialog();
    if (!milestoneLength || currentCumulativeStreak % milestoneLength !== 0) return;
    await dialog.whenDismissed;
    await TimeUtils.sleep(kUntilKeysFly);
    if (!isSamePlayer() || this.days.todayStatus !== Status.Completed) return;
    this.eventEmitterService.emit(AppEvents.PglStreaksDooberEvent);
    await TimeUtils.sleep(kUntilPointsCount);
    // Once the server has told of the keys, the bar has them already.
    if (isSamePlayer() && this.days.isAheadOfServer) countPoints(keysRewarded);
  }

  forgetPlayer(): void {
    this.due = undefined;
  }
}
