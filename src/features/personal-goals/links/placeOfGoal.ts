import { ChallengeGoalType as Goal } from '@/core/catalogue/ChallengeGoalType';

/** Where goals are reached. */
export const GoalPlace = {
  /** Any game in which it is the player's turn. */
  Board: 'board',
  ClubMates: 'club_mates',
  ClubTrophies: 'club_trophies',
  DailyBoard: 'daily_board',
  Discover: 'discover',
  Goals: 'goals',
  NewGame: 'new_game',
  QuickPlay: 'quick_play',
  Rematch: 'rematch',
  SmartMatch: 'smart_match',
  SoloSeries: 'solo_series',
  Teams: 'teams',
  WeeklyChallenge: 'weekly_challenge',
  WordWheel: 'word_wheel',
} as const;
export type GoalPlace = (typeof GoalPlace)[keyof typeof GoalPlace];

const goals: Readonly<Record<GoalPlace, readonly Goal[]>> = {
  [GoalPlace.Board]: [
    Goal.AnyBonusTile,
    Goal.Bingo,
    Goal.ClassicGameMoves,
    Goal.ClassicGameWords,
    Goal.ConsecutiveDaysPlayed,
    Goal.DaysPlayedInPeriod,
    Goal.Game,
    Goal.GamesWon,
    Goal.GreaterThanPoint,
    Goal.JQXZ,
    Goal.MultipleWordsInTurn,
    Goal.PlayConsonants,
    Goal.PlayLettersFromTheme,
    Goal.PlayLettersFromWord,
    Goal.PlaySpecificLetters,
    Goal.PlayVowels,
    Goal.PlayWordsEndingWithLetters,
    Goal.PlayWordsStartingWithLetters,
    Goal.PlayWordsWithLetter,
    Goal.PlayWordsWithLetterNTimes,
    Goal.Points,
    Goal.TwoLetter,
    Goal.UseConsumable,
    Goal.UseMultipleConsumable,
    Goal.WinDeltaScoreGame,
    Goal.WordLength,
    Goal.WordsPlayed,
  ],
  [GoalPlace.ClubMates]: [Goal.ClubMatesMove],
  [GoalPlace.ClubTrophies]: [Goal.ClubCollectXTrophiesGoal],
  [GoalPlace.DailyBoard]: [Goal.DailyBoardGoal],
  [GoalPlace.Discover]: [Goal.DiscoverGamesCreated],
  [GoalPlace.Goals]: [Goal.ClaimPersonalDailyGoals],
  [GoalPlace.NewGame]: [Goal.NewGamesCreated, Goal.NewPeople],
  [GoalPlace.QuickPlay]: [Goal.QuickPlayEventStar, Goal.QuickPlayEventWins],
  [GoalPlace.Rematch]: [Goal.RematchGamesCreated],
  [GoalPlace.SmartMatch]: [Goal.SmartMatchGamesCreated],
  [GoalPlace.SoloSeries]: [
    Goal.DefeatSoloSeriesBot,
    Goal.SoloSeriesChallengeCompletion,
    Goal.SoloSeriesMasteryStarsGoal,
    Goal.SoloSeriesTierCompletion,
    Goal.SoloSeriesTierUnlockGoal,
  ],
  [GoalPlace.Teams]: [Goal.CompletePartyGames, Goal.PlayPartyGames, Goal.PlayPartyGameMoves],
  [GoalPlace.WeeklyChallenge]: [Goal.WeeklyChallengeCompletion],
  [GoalPlace.WordWheel]: [Goal.CasualGames],
};

const places: ReadonlyMap<Goal | undefined, GoalPlace> = new Map(
  Object.values(GoalPlace).flatMap(place => goals[place].map(goal => [goal, place] as const)),
);

export const placeOfGoal = (goal: Goal | undefined): GoalPlace | undefined => places.get(goal);
