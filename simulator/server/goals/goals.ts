import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { isRunning } from '../challenges/challenges';
import { clubOf } from '../clubs/clubs';
import { recordOf, type Standing } from '../challenges/records';
import { kMaya } from '../people';
import { playerById, type Player } from '../players';
import { memory, now, type Request } from '../service';
import { challengesAround, clubGoal, dayAt, type PersonalChallenge } from './plannedGoals';
import { daysInRowRecord } from './daysInRow';
import { hasPersonalGoals, trackOf } from './tracks';

const kKofi = 111;

/** How far Maya is when the world begins. */
const mayasProgress: Partial<Record<ChallengeType, readonly number[]>> = {
  [ChallengeType.PersonalDooberEvent]: [340],
  [ChallengeType.PersonalDailyGoal]: [0, 2, 1, 1, 2],
  [ChallengeType.PersonalWeeklyChallenge]: [10, 7, 7, 232],
  [ChallengeType.PersonalExtWeeklyChallenge]: [232, 232, 232],
  [ChallengeType.PersonalSeasonalChallenge]: [4, 1],
};

/** The goal that he has reached pays his first coins of a collection. */
const kofisProgress: typeof mayasProgress = { [ChallengeType.PersonalDailyGoal]: [0, 1, 1, 0, 0] };

const state = memory(scenario => {
  const firstDay = dayAt(now());
  const standings = new Map<number, Standing>();
  for (const [playerId, known] of [
    [kMaya, mayasProgress],
    [kKofi, kofisProgress],
  ] as const) {
    for (const { changedAt, id, startsAt, type } of challengesAround(playerId, firstDay, now())) {
      const progress = scenario === 'everyday' && startsAt <= now() && known[type];
      if (progress) standings.set(id, { progress, changedAt });
    }
  }
  return { firstDay, standings };
});

/** Those that run or come next, of all kinds. */
export function allGoalsFor({ id }: Pick<Player, 'id'>): readonly PersonalChallenge[] {
  const isMember = clubOf(playerById(id)?.plid ?? 0) !== undefined;
  const withClubs = (challenge: PersonalChallenge) =>
    isMember && challenge.type === ChallengeType.PersonalDailyGoal
      ? { ...challenge, goals: [...challenge.goals, clubGoal] }
      : challenge;
  return challengesAround(id, state.now.firstDay, now())
    .filter(({ endsAt }) => now() < endsAt)
    .map(withClubs);
}

/** The goals of the kinds that the player is to have. */
export const goalsOf = (player: Pick<Player, 'id'>): readonly PersonalChallenge[] =>
  allGoalsFor(player).filter(({ type }) =>
    type === ChallengeType.DailyGoal ? trackOf(player) === 'daily goals' : hasPersonalGoals(player),
  );

export const standingOf = ({ changedAt, goals, id }: PersonalChallenge): Standing =>
  state.now.standings.get(id) ?? { progress: goals.map(() => 0), changedAt };

/** Answers how things stand now. */
export function changeStanding(challenge: PersonalChallenge, progress: readonly number[]): Standing {
  const standing = { progress, changedAt: Math.max(now(), standingOf(challenge).changedAt + 1) };
  state.now.standings.set(challenge.id, standing);
  return standing;
}

/** In a chain no goal is reached before those ahead of it. */
export function isReached({ goals, isChained }: PersonalChallenge, { progress }: Standing, index: number): boolean {
  const first = isChained ? 0 : index;
  return goals.slice(first, index + 1).every(({ value }, place) => (progress[first + place] ?? 0) >= value);
}

/** As the player's devices are told: no goal counts on beyond its end. */
export function toldStanding(challenge: PersonalChallenge): Standing {
  const standing = standingOf(challenge);
  const progress = challenge.goals.map(({ value }, index) => Math.min(standing.progress[index] ?? 0, value));
  const goals = challenge.goals.map(({ subtype, type }, index) => ({
    completed: isReached(challenge, standing, index),
    ...(type === ChallengeGoalType.PlayLettersFromWord && {
      word_to_spell_progress: String(subtype).slice(0, progress[index]),
    }),
  }));
  const daysInRow = challenge.type === ChallengeType.PersonalDailyGoal && daysInRowRecord({ id: challenge.playerId });
  return { ...standing, progress, goals, ...(daysInRow && { more: { daily_goal_streaks: daysInRow } }) };
}

/** Those that pay boxes come with the challenges for everybody. */
export const dailyGoalRecordsFor = (player: Player): readonly object[] =>
  trackOf(player) === 'daily goals'
    ? goalsOf(player)
        .filter(isRunning)
        .map(challenge => recordOf(challenge, toldStanding(challenge)))
    : [];

/** What runs, and as many of those that come as the app has asked for. */
export function goalRecordsFor(player: Player, query: Request['query']): readonly object[] {
  if (!hasPersonalGoals(player)) return [];
  const types = (query.future_challenge_types ?? '').split(',');
  const all = goalsOf(player);
  const coming = all
    .filter(({ startsAt, type }) => now() < startsAt && types.includes(type))
    .sort((one, other) => one.startsAt - other.startsAt)
    .slice(0, Number(query.future_challenge_limit) || 0);
  return [...all.filter(isRunning), ...coming].map(challenge => recordOf(challenge, toldStanding(challenge)));
}
