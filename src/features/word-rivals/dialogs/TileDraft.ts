import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { RivalsTimestamps } from '../models/RivalsGameRecord';
import { WordRivalsTaxonomy } from '../WordRivalsTaxonomy';

export interface TileChoice {
  readonly tile_id?: number;
  readonly letter: string;
  readonly tile_value: number;
}

/** The first tile of a player's first game is explained. */
const kMovesBeforeExplained = 2;

/** The player's choice of one tile out of two, within its time. */
export class TileDraft {
  private readonly wordRivalsStore = DependencyContainer.get(DomainStoreTypes.WordRivals);
  private readonly connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  readonly isExplained = this.wordRivalsStore.isGameFTUE && (this.game?.moves_count ?? 0) < kMovesBeforeExplained;
  /** In milliseconds. */
  readonly timerDuration: number;
  private readonly startTime = TimeUtils.serverTime;
  private isPicked = false;
  private stopWaiting: (() => void) | undefined;

  constructor(
    readonly tileChoice: readonly TileChoice[],
    private readonly onTileSelected: ((tile: TileChoice) => void) | undefined,
    private readonly close: (tile: TileChoice) => void,
  ) {
    const { timePerTileDraft, timePerTileDraftFtue } = this.wordRivalsStore;
    const times = this.game?.game_data.word_rivals_timestamp as RivalsTimestamps | undefined;
    const deadline = times?.drafting_timestamp?.timestamp ?? Infinity;
    const limit = this.isExplained ? timePerTileDraftFtue : timePerTileDraft;
    this.timerDuration = Math.min(deadline * kSecondInMillis - this.startTime, limit * kSecondInMillis);
  }

  private get game() {
    return this.wordRivalsStore.game;
  }

  selectTile(tile: TileChoice): void {
    if (this.pick(tile)) this.close(tile);
  }

  /** Without a network nothing can be taken. */
  private pick(tile: TileChoice): boolean {
    if (this.isPicked || !this.connectivityStore.isOnline) return false;
    this.isPicked = true;
    this.stopWaiting?.();
    const elapsed = TimeUtils.serverTime - this.startTime;
    this.onTileSelected?.(tile);
    const { gameId } = this.wordRivalsStore;
    const hasTimedOut = elapsed > this.timerDuration;
    WordRivalsTaxonomy.trackTileDrafted(tile.letter, hasTimedOut, elapsed / kSecondInMillis, gameId ?? undefined);
    return true;
  }

  /** Time is up: any of the two, as soon as there is a network. */
  readonly onTimeout = (): void => {
    const { connectivityStore } = this;
    this.stopWaiting = when(
      () => connectivityStore.isOnline,
      () => this.selectTile(this.anyTile),
      { name: 'TileDraft.onTimeout' },
    );
  };

  /** The dialog is gone. Without a pick one is counted all the same, but the board does not hear of it. */
  readonly end = (): void => {
    this.stopWaiting?.();
    this.pick(this.anyTile);
  };

  private get anyTile(): TileChoice {
    return this.tileChoice[Math.floor(Math.random() * this.tileChoice.length)]!;
  }
}
