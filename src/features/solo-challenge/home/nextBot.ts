import { configOf, type SoloGoal } from '../models/goals';
import type { GoalOnLadder } from '../models/goalAfter';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** Whom home suggests: the bot of the running game, else the next one, and once all are beaten one that still has stars. */
export function nextBotOf(series: SoloChallengeUIStore): GoalOnLadder | undefined {
  const { challenge, goal } = series.surfacing.goalWithChallengeToShowEnergyLocalNotification();
  return challenge && goal ? { goal, ladder: challenge } : undefined;
}

/** Home never offers tokens, and names a price in tickets also where it is 0. A game that has begun by itself is free. */
export function statusOnHome(series: SoloChallengeUIStore, goal: SoloGoal, ladder: SoloChallenge): Status {
  const status = series.ctaStatusOf(goal, ladder);
  if (status === Status.Continue) return Status.Free;
  if (series.soloChallengeStore.isSoloSeriesEnergyEnabled && configOf(goal).energy_cost !== undefined)
    return Status.Energy;
  if (status !== Status.Tokens) return status;
  return series.canWatchToEarnForGoal(goal) ? Status.WatchToEarn : Status.Pay;
}
