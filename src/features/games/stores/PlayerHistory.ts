import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { MoveUtils } from '../models/MoveUtils';
import type { GameStore } from './GameStore';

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
    const moves = this.store.games.filter(game => game.countsAsPvp).map(game => game.moveCountByLocalUser);
    return moves.reduce((sum, count) => sum + count, 0);
  }

  /** The statistics know of games that have left the device, the games of the latest moves. */
  @computed get numLifetimePvpMovesMadeByLocalPlayer(): number {
    const { totalMoves = 0, updatedAt = 0 } = this.playerStatsStore.loggedInUserStats ?? {};
    const isKnown = totalMoves > 0 && updatedAt > 0;
    return Math.max(totalMoves + (isKnown ? this.countMovesSince(updatedAt) : 0), this.numRecentMovesMadeByLocalPlayer);
  }
  private countMovesSince(time: number): number {
    const games = this.store.games.filter(game => game.countsAsPvp && game.lastGameActionTime > time);
    const moves = games.flatMap(game => game.moves.filter(move => move?.user_id === game.localPlayer?.id));
    return moves.filter(move => Date.parse(move?.created_at ?? '') > time).length;
  }

  get numPvpMovesMadeByLocalPlayerToday(): number {
    const moves = this.store.games
      .filter(game => game.countsAsPvp)
      .flatMap(game => game.movesByLocalUserToday.filter(move => MoveUtils.isValidLocalPlayerPvpMove(move, game)));
    return moves.length;
  }
}
