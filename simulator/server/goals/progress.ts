/*
 * Turns one deed of a player into progress on their running challenges. `countDeed` informs the
 * listeners, works out one amount per goal and hands the list to `advance`, which stores the new
 * standing, tells the devices and owes a reward for each goal newly reached. Goals, progress and
 * amounts are matched by position, so their order must agree.
 */
import { isRunning } from '../challenges/challenges';
import { tellProgress } from '../challenges/progressMessages';
import type { Player } from '../players';
import { publish } from '../realtime';
import { countFor, type Deed } from './counts';
import { deedListeners } from './neighbours';
import { changeStanding, goalsOf, isReached, standingOf, toldStanding } from './goals';
import type { PersonalChallenge } from './plannedGoals';
import { owe } from './rewards';

/** Brings the goals of a challenge on. All devices of the player hear of it, and of each goal that is reached. */
export function advance(player: Player, challenge: PersonalChallenge, added: readonly number[]): void {
  if (!added.some(count => count > 0)) return;
  const before = standingOf(challenge);
  const after = changeStanding(
    challenge,
    challenge.goals.map((_, index) => (before.progress[index] ?? 0) + (added[index] ?? 0)),
  );
  // Comparing both standings keeps a goal that was reached earlier from being published and paid
  // again.
  const reached = challenge.goals.filter(
    (_, index) => isReached(challenge, after, index) && !isReached(challenge, before, index),
  );
  // True only in the step that reaches the last open goal; afterwards `reached` stays empty.
  const isCompletion = reached.length > 0 && challenge.goals.every((_, index) => isReached(challenge, after, index));
  tellProgress(player, challenge, toldStanding(challenge), isCompletion);
  for (const goal of reached) {
    publish(player.plid, 'hubix|goal-completion', {
      challenge_id: challenge.id,
      type: goal.type,
      value_to_reach: goal.value,
    });
    owe({ player, challenge, index: challenge.goals.indexOf(goal) });
  }
}

/** Counts what a player has done for all goals that run. */
export function countDeed(player: Player, deed: Deed): void {
  for (const listener of deedListeners) listener(player, deed);
  for (const challenge of goalsOf(player).filter(isRunning)) {
    const { progress } = standingOf(challenge);
    advance(
      player,
      challenge,
      challenge.goals.map((goal, index) => countFor(goal, progress[index] ?? 0, deed)),
    );
  }
}
