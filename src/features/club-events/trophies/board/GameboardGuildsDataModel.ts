import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { GameType } from '@/core/bridge/GameType';
import { TrophySourcesType } from '@/features/clubs';
import { kStarsPerGoal } from '@/features/solo-challenge';
import { type EndOfGameTrophies, endOfGameTrophiesIn, type ThresholdTrophies, thresholdsIn } from '../models/awards';

/** What the native board knows of the player's club: what its game brings. */
export interface ClubOnBoard {
  /** The player has been told what trophies are. */
  readonly isExplained: boolean;
  readonly score?: readonly ThresholdTrophies[];
  readonly endOfGame?: EndOfGameTrophies;
  /** For a win against the bot of this game. */
  readonly bot?: number;
}

/** What the last game brings. Its stars may count before the board looks here for what to show of its end. */
let offer = { gameId: 0, trophies: 0 };

/** As long as the player can win more stars against it, and to the end of the game. */
function trophiesForBot(): number {
  const { attachedGame } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const gameId = attachedGame?.id ?? 0;
  if (offer.gameId === gameId && offer.trophies > 0) return offer.trophies;
  const series = DependencyContainer.find(DomainStoreTypes.SoloChallenge)?.currentChallengeSequence;
  const { challenge_id: challengeId, goal_index: goalIndex } = attachedGame?.game_data ?? {};
  if (!series || challengeId === undefined || goalIndex === undefined) return 0;
  const goal = series.findSoloChallengeById(challengeId)?.getGoalForIndex(goalIndex);
  const place = series.getAbsoluteGoalIndexInSequenceWithIds(challengeId, goalIndex);
  const hasAllStars = (goal?.attempt_meta?.stars ?? 0) >= kStarsPerGoal;
  const trophies = hasAllStars ? 0 : DependencyContainer.get(DomainStoreTypes.GuildsTrophy).trophiesForBot(place);
  offer = { gameId, trophies };
  return trophies;
}

/** Empty without a club, and where a game brings nothing. */
export function clubOnBoard(): ClubOnBoard | undefined {
  const { attachedGame, attachedGameType } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const store = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  const isExplained = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).hasSeenLeaderboardTrophyMomentFTUE;
  if (!store.canEarnTrophies || !attachedGame || attachedGame.isPracticeMode) return undefined;
  if (attachedGameType === GameType.SoloSeries) return { isExplained, bot: trophiesForBot() };
  if (attachedGameType !== GameType.Classic) return undefined;
  return {
    isExplained,
    score: thresholdsIn(store.valueFor(TrophySourcesType.TrophySourceClassicGameCumulativeScore)),
    endOfGame: endOfGameTrophiesIn(store.valueFor(TrophySourcesType.TrophySourceClassicEndOfGame)),
  };
}
