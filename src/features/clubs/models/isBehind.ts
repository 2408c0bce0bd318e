import type { IGuildSharedGoalData } from './guildAnswers';

type Goal = IGuildSharedGoalData | null | undefined;

/** Answers and messages may overtake each other: a goal never loses progress, and none comes back. */
export function isBehind(received: Goal, held: Goal): boolean {
  if (!received || !held) return false;
  const [begun, known] = [received.startDate ?? 0, held.startDate ?? 0];
  return begun < known || (begun === known && (received.currentProgress ?? 0) < (held.currentProgress ?? 0));
}
