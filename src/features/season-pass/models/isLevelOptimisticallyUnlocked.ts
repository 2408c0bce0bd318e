/** Whether only points that the server has yet to hear of have led to a level. */
export const isLevelOptimisticallyUnlocked = (level: number, serverLevel: number, optimisticLevel: number): boolean =>
  level > serverLevel && level <= optimisticLevel;
