import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import type { Move } from '../../rules/Move';
import { giveBadge } from '../badges';
import { kMaya } from '../people';
import { players, type Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { memory, now } from '../service';
import { kLadder, mayasClimb, plannedLadders } from '../solo/ladders';
import { isFlash, plannedFlashLadder } from '../solo/flashLadders';
import { kReefFlip, kReefShell } from '../minigames/eventGoods';
import { kReefHunt, kResourceEvent, plannedMinigames } from '../minigames/plannedMinigames';
import { dailyChallenge, plannedChallenges, weeklyChallenge, type Challenge, type Goal } from './plannedChallenges';
import { kXWeekend, plannedEvents } from './plannedEvents';
import { tellProgress } from './progressMessages';
import { recordOf, type Standing } from './records';

/** She has come this far when the world begins. */
const kMayasPoints = 232;

/** She is in the third stage of one event. */
const mayasMinigames = {
  [kResourceEvent]: { minigame_inventory_doobers: { [kReefShell]: 14 } },
  [kReefHunt]: { minigame_active_stage: 2, minigame_inventory_resources: { [kReefFlip]: 3 } },
};

const state = memory(scenario => {
  const all = [
    ...plannedChallenges(now()),
    ...plannedLadders(now()),
    ...plannedEvents(now()),
    ...plannedFlashLadder(now()),
    ...plannedMinigames(now()),
  ];
  const standings = new Map<string, Standing>();
  const [first] = all;
  if (scenario !== 'newcomer' && first)
    standings.set(`${first.id} ${kMaya}`, { progress: [kMayasPoints], changedAt: first.changedAt });
  if (scenario === 'everyday') {
    standings.set(`${kLadder} ${kMaya}`, mayasClimb(now()));
    standings.set(`${kXWeekend} ${kMaya}`, { progress: [3], changedAt: now() });
    for (const [id, more] of Object.entries(mayasMinigames)) {
      standings.set(`${id} ${kMaya}`, { progress: [], changedAt: now(), more });
    }
  }
  return { all, standings };
});

/** One week follows the other, and one day. */
export function allChallenges(): readonly Challenge[] {
  const { all } = state.now;
  for (const [type, make] of [
    [ChallengeType.Weekly, weeklyChallenge],
    [ChallengeType.DailyChallenge, dailyChallenge],
  ] as const) {
    const known = () => all.findLast(challenge => challenge.type === type && challenge.status === 'Published');
    for (let last = known(); last && last.startsAt <= now(); last = known()) all.push(make(last.id + 1, last.endsAt));
  }
  return all;
}

export const isRunning = ({ endsAt, startsAt }: Challenge): boolean => startsAt <= now() && now() < endsAt;

export const standingOf = ({ changedAt, goals, id }: Challenge, player: Pick<Player, 'id'>): Standing =>
  state.now.standings.get(`${id} ${player.id}`) ?? { progress: goals.map(() => 0), changedAt };

const isReached = ({ goals }: Challenge, { progress }: Standing): boolean =>
  goals.every(({ value }, index) => (progress[index] ?? 0) >= value);

// What players' devices are told

export const challengeRecord = (challenge: Challenge, player: Player): object =>
  recordOf(challenge, standingOf(challenge, player));

const tell = (player: Player, challenge: Challenge, isCompletion?: boolean): void =>
  tellProgress(player, challenge, standingOf(challenge, player), isCompletion);

/** Devices that know the challenge hear of its new times. */
export function tellAll(challenge: Challenge): void {
  for (const player of players.now) if (player.plid) tell(player, challenge);
}

// What happens to challenges

export function plan(challenges: readonly Challenge[]): void {
  state.now.all.push(...challenges);
}

/** Goals that are reached go on counting. Reaching all of them brings the reward, once. `goals` tells more of some. */
export function addProgress(
  player: Player,
  challenge: Challenge,
  added: readonly number[],
  goals: Standing['goals'] = {},
): void {
  const before = standingOf(challenge, player);
  const progress = before.progress.map((count, index) => count + (added[index] ?? 0));
  const changedAt = Math.max(now(), before.changedAt + 1);
  const standing = { progress, changedAt, goals: { ...before.goals, ...goals } };
  state.now.standings.set(`${challenge.id} ${player.id}`, standing);
  const isCompletion = isReached(challenge, standing) && !isReached(challenge, before);
  const { badge, id, reward, type } = challenge;
  if (isCompletion && badge) giveBadge(player, badge);
  // The server names the source of events with their id.
  if (isCompletion && reward) purseOf(player).promise(type === ChallengeType.Weekly ? type : `${type}::${id}`, reward);
  tell(player, challenge, isCompletion);
  if (isCompletion && reward) tellPurse(player);
}

/** Changes what the record of a challenge says to one player alone. Their devices hear of it when they ask. */
export function changeRecord(player: Player, challenge: Challenge, more: object): void {
  const before = standingOf(challenge, player);
  const changedAt = Math.max(now(), before.changedAt + 1);
  const standing = { ...before, changedAt, more: { ...before.more, ...more } };
  state.now.standings.set(`${challenge.id} ${player.id}`, standing);
}

/** What a move brings for a goal. */
const counts: Partial<Record<ChallengeGoalType, (move: Move, goal: Goal) => number>> = {
  [ChallengeGoalType.Points]: ({ points }) => points ?? 0,
  [ChallengeGoalType.PlayWordsWithLetter]: ({ words = [] }, { subtype }) =>
    words.filter(word => word.toUpperCase().includes(String(subtype))).length,
  [ChallengeGoalType.PlaySpecificLetters]: ({ text = '' }, { subtype }) =>
    text.toUpperCase().split(String(subtype)).length - 1,
};

/** Drafts do not count, nor do the moves with which a game ends by itself. */
export function countForChallenges(player: Player, move: Move): void {
  if (!move.words?.length) return;
  for (const challenge of allChallenges()) {
    if (challenge.status !== 'Published' || !isRunning(challenge)) continue;
    const added = challenge.goals.map(goal => counts[goal.type]?.(move, goal) ?? 0);
    if (added.some(count => count > 0)) addProgress(player, challenge, added);
  }
}

/** What a duel among the flash events brings. */
export function countDuelPoints(playerId: number, points: number): void {
  const player = players.now.find(({ id }) => id === playerId);
  for (const challenge of allChallenges()) {
    const counts = challenge.goals.map(({ type }) => type === ChallengeGoalType.LightningDuelPointsGoal);
    if (player && counts.includes(true) && isRunning(challenge))
      addProgress(
        player,
        challenge,
        counts.map(isCounted => (isCounted ? points : 0)),
      );
  }
}

/** Ladders of a few days follow nothing. */
const nextAfter = ({ type }: Challenge): Challenge | undefined =>
  allChallenges().find(other => other.type === type && other.startsAt > now() && !isFlash(other));

/** It begins now, and lasts as long as it was to. */
export function begin(challenge: Challenge): void {
  const duration = challenge.endsAt - challenge.startsAt;
  Object.assign(challenge, { status: 'Published', startsAt: now(), endsAt: now() + duration, changedAt: now() });
}

export function publishNext(challenge: Challenge): void {
  const next = nextAfter(challenge);
  if (next) begin(next);
}

/** It ends now, and the next one of its kind begins. Between two events of quick play there is a pause. */
export function end(challenge: Challenge): void {
  const next = challenge.type === ChallengeType.QuickPlayEvent ? undefined : nextAfter(challenge);
  Object.assign(challenge, { endsAt: now(), changedAt: now() });
  if (next) begin(next);
  tellAll(challenge);
}
