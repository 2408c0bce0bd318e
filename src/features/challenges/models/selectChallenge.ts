import { TimeUtils } from '@/core/time/TimeUtils';
import type { ChallengeModel } from './ChallengeModel';

type Challenges = readonly ChallengeModel[];

/** The first of the list that no other comes before. */
const firstBy = (challenges: Challenges, isBefore: (a: ChallengeModel, b: ChallengeModel) => boolean) =>
  challenges.reduce<ChallengeModel | null>(
    (first, challenge) => (first && !isBefore(challenge, first) ? first : challenge),
    null,
  );

export const getEarliestActiveChallenge = (challenges: Challenges): ChallengeModel | null =>
  firstBy(
    challenges.filter(({ isActive }) => isActive),
    (a, b) => a.startTime < b.startTime,
  );

export const getMostRecentlyExpiredChallenge = (challenges: Challenges): ChallengeModel | null =>
  firstBy(
    challenges.filter(({ isExpired, startTime }) => isExpired && startTime <= TimeUtils.serverTime),
    (a, b) => a.startTime > b.startTime,
  );
