import type { ChallengeModel } from '@/features/challenges';
import { MinigameEvent } from '../models/MinigameEvent';

/** The first to begin comes first. */
export const challengeSorter = (a: ChallengeModel, b: ChallengeModel): number =>
  a.startTime - b.startTime || a.id - b.id;

/** The first to end comes first. */
export const minigameSorterEarliest = (a: MinigameEvent, b: MinigameEvent): number =>
  a.endTime - b.endTime || a.challengeId - b.challengeId;

const views = new WeakMap<ChallengeModel, MinigameEvent>();

/** The same view each time, so that lists of events stay equal. */
export function eventOf(challenge: ChallengeModel): MinigameEvent {
  let view = views.get(challenge);
  if (!view) views.set(challenge, (view = new MinigameEvent(challenge)));
  return view;
}

/** The running one that ends last; where none runs, the one that ended last. */
export function latestOf(challenges: readonly ChallengeModel[]): ChallengeModel | undefined {
  const begun = challenges.filter(({ isUpcoming }) => !isUpcoming);
  return begun.toSorted((a, b) => a.endTime - b.endTime || a.id - b.id).at(-1);
}
