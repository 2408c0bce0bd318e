import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { TimeUtils } from '@/core/time/TimeUtils';
import { recordsOf } from '@/core/utils/isObject';
import type { IChallengeResponse, IChallengesResponse } from '@/features/challenges';

/** The server changes the day's goals at 7 UTC, and may have none for a while: in minutes of the day. */
const kChange = { start: 6 * 60 + 56, end: 8 * 60 };

/** Goals of the day never lack: who finds none tells the developers. */
export function verifyDailyGoalsChallengeExists(response: unknown): void {
  const now = TimeUtils.serverDate;
  const minute = now.getUTCHours() * 60 + now.getUTCMinutes();
  const isRunning = ({ type, started_at = '', ended_at = '' }: IChallengeResponse) =>
    type === ChallengeType.PersonalDailyGoal && Date.parse(started_at) < +now && +now < Date.parse(ended_at);
  const { challenges } = response as Partial<IChallengesResponse>;
  if (recordsOf(challenges).some(isRunning) || (minute >= kChange.start && minute < kChange.end)) return;
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const experiments = DependencyContainer.get(DomainStoreTypes.Optimization);
  const { variant } = experiments.getOptimization(ColdLaunchOptimizations.PersonalGoalList);
  loggingService.leaveBreadcrumb(`lrm_personal_goals_list variant: ${variant}`);
  const message = 'Missing PersonalDailyGoalsChallenge after challenge fetch';
  loggingService.error('PersonalGoalsStore: Missing PersonalDailyGoals', message);
}
