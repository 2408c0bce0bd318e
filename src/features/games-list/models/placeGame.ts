import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { MoveType, type GameModel } from '@/features/games';
import { gameHiders, soloSeriesRules, unreadChatCount } from '../slots';
import type { GameSectionType } from './GameListSectionType';

/** Where a game stands in the list, with all that its order there depends on. */
export interface PlacedGame {
  readonly game: GameModel;
  readonly section: GameSectionType;
  readonly isSoloSeries: boolean;
  /** Begun for the player: shows only where there is room for it. */
  readonly isAutoStarted: boolean;
  readonly hasChat: boolean;
  /** In milliseconds. */
  readonly lastAction: number;
  readonly expiration: number;
  /** Among the results, the lower first. */
  readonly resultRank: number;
}

/** Answers nothing for a game that shows nowhere. */
export function placeGame(game: GameModel): PlacedGame | undefined {
  if (!game.hasValidUsers) {
    reportInvalidUsers(game);
    return undefined;
  }
  const section = canShowGame(game) ? sectionOf(game) : undefined;
  if (!section) return undefined;
  const { isSoloSeries, lastGameActionTime, moveExpirationTime, opponent } = game;
  return {
    game,
    section,
    isSoloSeries,
    isAutoStarted: isSoloSeries && section === 'YourTurn' && isAutoStarted(game),
    hasChat: unreadChatCount.get()(opponent?.vantrel_account_id ?? 0) > 0,
    lastAction: lastGameActionTime,
    expiration: moveExpirationTime,
    resultRank: resultRanks.get(game.lastMoveType) ?? 2,
  };
}

const resultRanks: ReadonlyMap<MoveType, number> = new Map([
  [MoveType.GameOver, 0],
  [MoveType.Draw, 0],
  [MoveType.AutoResign, 1],
  [MoveType.Resign, 1],
]);

const isAutoStarted = (game: GameModel): boolean =>
  !game.isWaitingForDesperateBuyDecision && soloSeriesRules.get().isAutoStartGame(game);

const isPutAway = (game: GameModel): boolean => game.isHiddenByUser || game.isMatchMakingInProgress;

function isUnreadable(game: GameModel): boolean {
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  return gameStore.isGameOutOfSync(game) || !gameStore.isGameSupported(game);
}

const canShowGame = (game: GameModel): boolean =>
  !isPutAway(game) &&
  !game.isLightningRound &&
  !game.isLightningDuel &&
  !isUnreadable(game) &&
  (!game.isSoloSeries || soloSeriesRules.get().isGameForAnyCurrentChallenge(game)) &&
  !gameHiders.all().some(hides => hides(game));

function sectionOf(game: GameModel): GameSectionType | undefined {
  if (game.isWaitingForDesperateBuyDecision) return 'YourTurn';
  if (game.isGameOver) return sectionAfterEnd(game);
  if (game.isLocalPlayersTurn) return 'YourTurn';
  return game.moves.length > 0 ? 'TheirTurn' : undefined;
}

function sectionAfterEnd(game: GameModel): GameSectionType | undefined {
  if (!game.opponent?.id || game.isSoloSeries) return undefined;
  const isNews = !game.hasPlayerSeenGameOver && !game.isDeclinedByLocalPlayer && isFromLastDay(game);
  return isNews ? 'Results' : 'CompletedGames';
}

/** Only a game that will grow too old needs the clock: thousands are so already. */
function isFromLastDay({ lastGameActionTime }: GameModel): boolean {
  const isOld = (now: number) => now - lastGameActionTime >= kDayInMillis;
  return !isOld(TimeUtils.serverTime) && !isOld(TimeUtils.serverNow(kMinuteInMillis));
}

const reported = new WeakSet<GameModel>();

/** A game that would not show anyway is no loss. Lists read it again and again: one report is enough. */
function reportInvalidUsers(game: GameModel): void {
  if (reported.has(game) || isPutAway(game) || isUnreadable(game)) return;
  reported.add(game);
  DependencyContainer.get(ServiceTypes.Logging).leaveBreadcrumb('GameList invalid users', {
    gameId: String(game.id),
    problem: 'incomplete users',
    users: game.users.map(user => String(user?.id)).join(','),
  });
}
