import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';

/** Where a season stands. */
export interface LevelData {
  readonly level: number;
  readonly levelProgress: number;
  readonly levelTarget: number;
}

/** Where a season would stand with more points. They can lead into the bonus levels; the last one takes no more. */
export function levelAfterPoints(season: PersonalDooberEventChallengeModel, points: number): LevelData {
  const { level, levelProgress, levelRewards } = season;
  const total = (levelRewards[level]?.cumulativePointsToLevel ?? 0) + levelProgress + points;
  const next = levelRewards.findIndex(({ cumulativePointsToLevel }) => cumulativePointsToLevel > total);
  if (next <= 0 || level + 1 >= levelRewards.length) {
    return { level: levelRewards.length - 1, levelProgress: 0, levelTarget: 0 };
  }
  return {
    level: next - 1,
    levelProgress: total - levelRewards[next - 1]!.cumulativePointsToLevel,
    levelTarget: levelRewards[next]!.pointsToLevel,
  };
}
