import { ChallengeType } from '@/core/catalogue/ChallengeType';
import type { Challenge } from './plannedChallenges';

/** How far a player is in a challenge: a number for each goal. */
export interface Standing {
  readonly progress: readonly number[];
  readonly changedAt: number;
  /** What else the record of a goal says to this player, by its place. */
  readonly goals?: Readonly<Record<number, object>> | undefined;
  /** The same of the challenge itself. */
  readonly more?: object | undefined;
}

export const inIsoForm = (time: number): string => new Date(time).toISOString().replace('Z', '+00:00');
export const isoTimes = ({ changedAt, endsAt, startsAt }: Challenge, standing: Standing) => ({
  started_at: inIsoForm(startsAt),
  ended_at: inIsoForm(endsAt),
  updated_at: inIsoForm(Math.max(changedAt, standing.changedAt)),
});

/** Players see how much they have collected, not how many goals they have reached. */
export const collected = ({ goals: [goal], type }: Challenge, { progress }: Standing) =>
  (type === ChallengeType.DooberEvent || type === ChallengeType.PersonalDooberEvent) && {
    win_conditions: [{ score: { score_to_win: goal?.value, current_score: progress[0] ?? 0 } }],
  };

export const goalRecords = ({ goals }: Challenge, { goals: own, progress }: Standing) =>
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

/** Events name the reward for reaching their goals. */
const rewardsOf = ({ badge, reward, type }: Challenge) => {
  const packages = reward ? [{ id: reward }] : [];
  const isEvent = type === ChallengeType.FlashEvent || type === ChallengeType.CasualGameEvent;
  return { badges: badge ? [badge] : [], packages, claimables: isEvent ? packages : [] };
};

/** An event's own page shows how far the player is. */
const withProgress = (config: Readonly<Record<string, unknown>>, { progress }: Standing) =>
  config.event_url ? { ...config, event_url: `${String(config.event_url)}&progress=${progress[0] ?? 0}` } : config;

export function recordOf(challenge: Challenge, standing: Standing): object {
  const { config = {}, id, more, name, status, texts, type } = challenge;
  return {
    id,
    name,
    type,
    status,
    ...isoTimes(challenge, standing),
    progress: goalRecords(challenge, standing),
    ...collected(challenge, standing),
    rewards: rewardsOf(challenge),
    challenge_config_data: JSON.stringify({ config: withProgress({ ...config }, standing), ...texts }),
    ...more,
    ...standing.more,
  };
}
