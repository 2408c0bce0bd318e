import { DependencyContainer } from '@/core/container';
import type { GameModel } from '@/features/games';
import { kAutoStart } from '../auto-start/AutoStartStore';
import { configOf, type SoloGoal } from '../models/goals';
import type { GoalOnLadder } from '../models/goalAfter';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** The bot that home suggests: that of the running game, else the next one, at last one with stars left. */
export function nextBotOf(series: SoloChallengeUIStore): GoalOnLadder | undefined {
  const { challenge, goal } = series.surfacing.goalWithChallengeToShowEnergyLocalNotification();
  return challenge && goal ? { goal, ladder: challenge } : undefined;
}

/** It has begun by itself, and has no row of its own: the card leads to it. */
export function waitingGameOf({ soloChallengeStore }: SoloChallengeUIStore): GameModel | undefined {
  const game = soloChallengeStore.activeCurrentChallengeGame;
  return game && DependencyContainer.get(kAutoStart).isHeldBack(game) ? game : undefined;
}

/** Home never offers tokens, and names a price in tickets also where it is 0. A game that has begun by itself is free. */
export function statusOnHome(series: SoloChallengeUIStore, goal: SoloGoal, ladder: SoloChallenge): Status {
  const status = series.ctaStatusOf(goal, ladder);
  if (status === Status.Continue || waitingGameOf(series)) return Status.Free;
  if (series.soloChallengeStore.isSoloSeriesEnergyEnabled && configOf(goal).energy_cost !== undefined)
    return Status.Energy;
  if (status !== Status.Tokens) return status;
  return series.canWatchToEarnForGoal(goal) ? Status.WatchToEarn : Status.Pay;
}
