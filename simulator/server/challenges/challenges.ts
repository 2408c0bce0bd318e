import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import type { Move } from '../../rules/Move';
import { players, type Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { publish } from '../realtime';
import { memory, now } from '../service';
import { kLadder, mayasClimb, plannedLadders } from '../solo/ladders';
import { isFlash, plannedFlashLadder } from '../solo/flashLadders';
import { dailyChallenge, plannedChallenges, weeklyChallenge, type Challenge, type Goal } from './plannedChallenges';
import { kXWeekend, plannedEvents } from './plannedEvents';

const kMaya = 101;
/** She has come this far when the world begins. */
const kMayasPoints = 232;

/** How far a player is in a challenge: a number for each goal. */
export interface Standing {
  progress: readonly number[];
  changedAt: number;
  /** What else the record of a goal says to this player, by its place. */
  readonly goals?: Readonly<Record<number, object>>;
}

const state = memory(scenario => {
  const all = [
    ...plannedChallenges(now()),
    ...plannedLadders(now()),
    ...plannedEvents(now()),
    ...plannedFlashLadder(now()),
  ];
  const standings = new Map<string, Standing>();
  const [first] = all;
  if (scenario !== 'newcomer' && first)
    standings.set(`${first.id} ${kMaya}`, { progress: [kMayasPoints], changedAt: first.changedAt });
  if (scenario === 'everyday') {
    standings.set(`${kLadder} ${kMaya}`, mayasClimb(now()));
    standings.set(`${kXWeekend} ${kMaya}`, { progress: [3], changedAt: now() });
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

const inIsoForm = (time: number): string => new Date(time).toISOString().replace('Z', '+00:00');
const isoTimes = ({ changedAt, endsAt, startsAt }: Challenge, standing: Standing) => ({
  started_at: inIsoForm(startsAt),
  ended_at: inIsoForm(endsAt),
  updated_at: inIsoForm(Math.max(changedAt, standing.changedAt)),
});

/** Players see how much they have collected, not how many goals they have reached. */
const collected = ({ goals: [goal], type }: Challenge, { progress }: Standing) =>
  type === ChallengeType.DooberEvent && {
    win_conditions: [{ score: { score_to_win: goal?.value, current_score: progress[0] ?? 0 } }],
  };

const goalRecords = ({ goals }: Challenge, { goals: own, progress }: Standing) =>
  goals.map(({ more, subtype, type, value }, index) => ({
    index,
    type,
    subtype,
    progress: progress[index] ?? 0,
    goal_value: value,
    completed: (progress[index] ?? 0) >= value,
    rewards: {},
    ...more,
    ...own?.[index],
  }));

/** Events name what waits for whoever reaches their goals. */
const rewardsOf = ({ badge, reward, type }: Challenge) => {
  const packages = reward ? [{ id: reward }] : [];
  const isEvent = type === ChallengeType.FlashEvent || type === ChallengeType.CasualGameEvent;
  return { badges: badge ? [badge] : [], packages, claimables: isEvent ? packages : [] };
};

export function challengeRecord(challenge: Challenge, player: Player): object {
  const { config = {}, id, more, name, status, texts, type } = challenge;
  const standing = standingOf(challenge, player);
  return {
    id,
    name,
    type,
    status,
    ...isoTimes(challenge, standing),
    progress: goalRecords(challenge, standing),
    ...collected(challenge, standing),
    rewards: rewardsOf(challenge),
    challenge_config_data: JSON.stringify({ config, ...texts }),
    ...more,
  };
}

/** What can happen to the messages about progress. */
export const messageFates = [
  'arrive at once',
  'come late',
  'come twice',
  'do not come',
  'are for a newer app',
] as const;
export const messageFate = memory<(typeof messageFates)[number]>(() => 'arrive at once');
const kLate = 10_000;

/** By bundle, since when the app understands them: on one platform a version, on the other a build's number. */
const lowestVersions = { Lorimo3: '5.9', NewLorimoAndroid: '50000' };
const newerVersions = { Lorimo3: '6.1', NewLorimoAndroid: '61000' };

function tell(player: Player, challenge: Challenge, isCompletion = false): void {
  const standing = standingOf(challenge, player);
  const fate = messageFate.now;
  const message = {
    event: isCompletion ? 'challenge_completion' : 'challenge_progression',
    challenge: {
      id: challenge.id,
      type: challenge.type,
      progress: goalRecords(challenge, standing),
      ...collected(challenge, standing),
      ...isoTimes(challenge, standing),
      min_versions: fate === 'are for a newer app' ? newerVersions : lowestVersions,
    },
    coin_balance: purseOf(player).coins,
    award: { badges: isCompletion && challenge.badge ? [challenge.badge] : [] },
  };
  const send = () => publish(player.plid, 'hubix|challenge-progress', message);
  if (fate === 'come late') setTimeout(send, kLate);
  else if (fate !== 'do not come') send();
  if (fate === 'come twice') send();
}

/** Devices that know the challenge hear of its new times. */
export function tellAll(challenge: Challenge): void {
  for (const player of players.now) if (player.plid) tell(player, challenge);
}

// What happens to challenges

export function plan(challenges: readonly Challenge[]): void {
  state.now.all.push(...challenges);
}

/** Goals that are reached go on counting. Whoever reaches all of them gets the reward, once. `goals` tells more of some. */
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
  const { id, reward, type } = challenge;
  // The server names the source of events with their id.
  if (isCompletion && reward) purseOf(player).promise(type === ChallengeType.Weekly ? type : `${type}::${id}`, reward);
  tell(player, challenge, isCompletion);
  if (isCompletion && reward) tellPurse(player);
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

/** It ends now, and the next one of its kind begins. */
export function end(challenge: Challenge): void {
  const next = nextAfter(challenge);
  Object.assign(challenge, { endsAt: now(), changedAt: now() });
  if (next) begin(next);
  tellAll(challenge);
}
