import { GameType } from '@/core/bridge/GameType';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';

const soloSeriesGoals: readonly ChallengeGoalType[] = [
  ChallengeGoalType.DefeatSoloSeriesBot,
  ChallengeGoalType.SoloSeriesChallengeCompletion,
  ChallengeGoalType.SoloSeriesMasteryStarsGoal,
  ChallengeGoalType.SoloSeriesTierCompletion,
  ChallengeGoalType.SoloSeriesTierUnlockGoal,
];

/** These are reached outside of games, or in games of any kind. */
const goalsWithoutGame: readonly ChallengeGoalType[] = [
  ChallengeGoalType.CasualGames,
  ChallengeGoalType.ClaimDailyGoals,
  ChallengeGoalType.ClaimPersonalDailyGoals,
  ChallengeGoalType.ClubCollectXTrophiesGoal,
  ChallengeGoalType.ClubMatesMove,
  ChallengeGoalType.CompletePartyGames,
  ChallengeGoalType.ConsecutiveDaysPlayed,
  ChallengeGoalType.DaysPlayedInPeriod,
  ChallengeGoalType.DiscoverGamesCreated,
  ChallengeGoalType.LightningDuelPointsGoal,
  ChallengeGoalType.PlayPartyGameMoves,
  ChallengeGoalType.PlayPartyGames,
  ChallengeGoalType.QuickPlayEventStar,
  ChallengeGoalType.QuickPlayEventWins,
  ChallengeGoalType.SmartMatchGamesCreated,
];

const known: readonly unknown[] = Object.values(ChallengeGoalType);

/** The kind of game in which a goal moves on; nothing also for goals that a newer server knows. */
export function gameTypeOfGoal(type: ChallengeGoalType | undefined): GameType | undefined {
  if (!type || !known.includes(type) || goalsWithoutGame.includes(type)) return undefined;
  if (soloSeriesGoals.includes(type)) return GameType.SoloSeries;
  return type === ChallengeGoalType.DailyBoardGoal ? GameType.DailyChallenge : GameType.Classic;
}
