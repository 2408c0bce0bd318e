import { action, observable } from 'mobx';
import type { MinigameBoardTile } from './MinigameBoardTile';
import type { MinigameEventsGameModel } from './MinigameEventsGameModel';

/** Tiles that have begun to turn over and are no moves yet. What they cost is spoken for. */
export class TurningTiles {
  private readonly tiles = observable.set<MinigameBoardTile>([], { deep: false });

  constructor(private readonly game: MinigameEventsGameModel) {}

  get count(): number {
    return this.tiles.size;
  }

  /** False where the board would refuse the tile by the time it has turned. */
  @action reserve(tile: MinigameBoardTile): boolean {
    const { board, isOver, isWordHunt } = this.game;
    if (tile.flipped || isOver || this.tiles.has(tile) || board[tile.index] !== tile) return false;
    if (!isWordHunt && !this.hasRoomForTurn()) return false;
    this.tiles.add(tile);
    return true;
  }

  private hasRoomForTurn(): boolean {
    const { memoryMatchBlockFlip, memoryMatchFirstTileFlippedIndex: first, memoryMatchRemainingFlips } = this.game;
    const ofPairs = [...this.tiles].filter(({ letter }) => letter).length + (first < 0 ? 0 : 1);
    return !memoryMatchBlockFlip && ofPairs < 2 && memoryMatchRemainingFlips > this.count;
  }

  /** Answers whether the tile had a turn. */
  @action release(tile: MinigameBoardTile): boolean {
    return this.tiles.delete(tile);
  }

  @action clear(): void {
    this.tiles.clear();
  }
}
