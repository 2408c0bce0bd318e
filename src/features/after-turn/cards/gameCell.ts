/*
 * Holds what the cards about games share. A card keeps the game's id and ready-made texts, and
 * `gameOf` leads from the id back to the live model.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GameModel } from '@/features/games';
import type { AfterTurnCellData } from '../models/AfterTurnCellData';
import { buildUserData } from './buildUserData';

/** A card about one of the player's games. */
export interface GameCellData extends AfterTurnCellData {
  readonly gameId: number;
}

/** A card about a game in which a player has to move. */
export interface PendingGameCellData extends GameCellData {
  /** Since when, in milliseconds. */
  readonly timePending: number;
}

/**
 * Looked up anew at each call, so callers must expect undefined when the store no longer has the
 * game.
 */
export const gameOf = ({ gameId }: GameCellData): GameModel | undefined =>
  DependencyContainer.get(DomainStoreTypes.Game).getGame(gameId);

export const opponentFields = ({ id, opponent }: GameModel) => ({
  gameId: id,
  title: opponent?.displayName ?? '',
  user: opponent && buildUserData(opponent),
});

export const scoreOf = ({ opponentsScore, playersScore }: GameModel): string =>
  sprintf(loc('gamelist_vs'), String(playersScore), String(opponentsScore));

/**
 * The wait is a fixed number from the moment of building: a last action at 4,000 and a server time
 * of 10,000 give 6,000. Server time keeps a wrong device clock out of it.
 */
export const pendingFields = (game: GameModel) => ({
  ...opponentFields(game),
  subtitle: scoreOf(game),
  timePending: TimeUtils.serverTime - game.lastGameActionTime,
});
