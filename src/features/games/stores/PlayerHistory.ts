import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { GameModel } from '../models/GameModel';
import { MoveUtils } from '../models/MoveUtils';
import type { GameStore } from './GameStore';

const isPvpGame = (game: GameModel): boolean =>
  game.users.length > 0 && (game.isAgainstPracticePartner || !game.isAgainstBot);

/** Knows how much the player has played, and when last. */
export class PlayerHistory {
  constructor(
    private readonly store: GameStore,
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
  ) {}

  @computed get hasMadeMove(): boolean {
    return (
      this.numLifetimePvpMovesMadeByLocalPlayer > 0 || this.store.games.some(game => game.moveCountByLocalUser > 0)
    );
  }

  @computed get lastGameActionDate(): Date | undefined {
    const latest = Math.max(0, ...this.store.games.map(game => game.lastGameActionTime));
    return latest > 0 ? new Date(latest) : undefined;
  }

  /** In the games that the device knows. */
  @computed get numRecentMovesMadeByLocalPlayer(): number {
    const moves = this.store.games.filter(isPvpGame).map(game => game.moveCountByLocalUser);
    return moves.reduce((sum, count) => sum + count, 0);
  }

  /** The statistics know of older games, the games of the latest moves. */
  @computed get numLifetimePvpMovesMadeByLocalPlayer(): number {
    const { totalMoves = 0 } = this.playerStatsStore.loggedInUserStats ?? {};
    return Math.max(totalMoves, this.numRecentMovesMadeByLocalPlayer);
  }

  get numPvpMovesMadeByLocalPlayerToday(): number {
    const moves = this.store.games
      .filter(isPvpGame)
      .flatMap(game => game.movesByLocalUserToday.filter(move => MoveUtils.isValidLocalPlayerPvpMove(move, game)));
    return moves.length;
  }
}
