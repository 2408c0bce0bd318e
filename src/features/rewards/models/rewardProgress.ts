/** A share from 0 to 1, also where the goal is missing or old figures lie beyond it. */
export const shareOf = (progress: number, goal: number): number =>
  goal > 0 && Number.isFinite(progress / goal) ? Math.min(1, Math.max(0, progress / goal)) : 0;
