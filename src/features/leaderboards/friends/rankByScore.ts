import type { IHubixLeaderboardUserResponse } from '../models/leaderboardAnswers';
import { roundedScore } from '../models/HubixLeaderboardUser';

/** The most points first. Players who read the same number share a rank, which begins with 0 as the servers' do. */
export function rankByScore(rows: readonly IHubixLeaderboardUserResponse[]): readonly IHubixLeaderboardUserResponse[] {
  const sorted = rows
    .map(row => ({ ...row, score: roundedScore(row.score) }))
    .sort((one, other) => other.score - one.score);
  let rank = 0;
  return sorted.map((row, index) => {
    if (row.score !== sorted[index - 1]?.score) rank = index;
    return { ...row, rank };
  });
}
