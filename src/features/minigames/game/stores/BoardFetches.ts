import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { mockServerBoardResponse } from './mockServerBoardResponse';
import type { MinigameEventsGameStore } from './MinigameEventsGameStore';

/** How often a board is asked for that changes all the time. */
const kMostAttempts = 3;

/** Asks the server for boards. */
export class BoardFetches {
  /** By event: how often the server has changed a board on this device's behalf. */
  private readonly changes = new Map<number, number>();
  /** Events whose board the server has sent since the app began. */
  private readonly fetched = new Set<number>();

  constructor(
    private readonly store: MinigameEventsGameStore,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly minigameEventsService = inject(ServiceTypes.MinigameEvents),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.fetched.clear();
  }

  /** Otherwise it is as the device has kept it: the server may have changed it since. */
  readonly hasFetched = (challengeId: number): boolean => this.fetched.has(challengeId);

  /** A document that is on its way lacks what the server has done just now. */
  noteChange(challengeId: number): void {
    this.changes.set(challengeId, this.changesOf(challengeId) + 1);
  }
  private changesOf(challengeId: number): number {
    return this.changes.get(challengeId) ?? 0;
  }

  /** Never fails: null where no board has come. */
  readonly fetch = async (challengeId: number, shouldDropPendingMoves = false): Promise<object | null> => {
    const isSamePlayer = samePlayer();
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    if (!event) return null;
    try {
      const document = await this.ask(challengeId);
      if (!document || !isSamePlayer()) return null;
      this.take(challengeId, document, shouldDropPendingMoves);
      return document;
    } catch (error) {
      if (!isSamePlayer()) return null;
      MinigameEventsTaxonomy.trackBoardCreationError(event.eventType, String(error), String(challengeId));
      const tag = `${this.store.name}.fetchBoardForMinigameEventId`;
      this.loggingService.error(tag, `challengeId=${challengeId}: ${String(error)}`);
      return null;
    }
  };

  /** For developers: the stage begins anew. */
  async restart(challengeId: number): Promise<boolean> {
    return Boolean(await this.minigameEventsService.refreshMinigame(challengeId));
  }

  private async ask(challengeId: number): Promise<object | null> {
    if (this.store.debugUseMockData) {
      return this.store.minigameBoardData.has(challengeId) ? null : mockServerBoardResponse();
    }
    for (let attempt = 1; ; attempt += 1) {
      const changes = this.changesOf(challengeId);
      const document = await this.minigameEventsService.fetchGame(challengeId);
      if (changes === this.changesOf(challengeId) || attempt === kMostAttempts) return document;
    }
  }

  private take(challengeId: number, document: object, shouldDropPendingMoves: boolean): void {
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    if (!event) return;
    this.fetched.add(challengeId);
    const { minigameBoardData: boards } = this.store;
    const known = boards.get(challengeId);
    const isSame = known !== undefined && known.id === (document as { readonly id?: unknown }).id;
    const board = isSame ? known : new MinigameEventsGameModel();
    const pending = board.numberOfPendingMoves;
    runInAction(() => {
      board.handleServerUpdate(challengeId, event.eventType, document, shouldDropPendingMoves);
      if (!isSame) boards.set(challengeId, board);
      const known = shouldDropPendingMoves ? 0 : pending - board.numberOfPendingMoves;
      if (known > 0) this.store.bookFlips(event, known, true);
    });
    this.check(board);
  }

  private check({ board, boardHeight, boardWidth, letterTiles, words }: MinigameEventsGameModel): void {
    const report = (message: string) => this.loggingService.error(this.store.name, message);
    if (board.length === 0) {
      report(`Failed to compute board, size:${board.length} dimen:${boardWidth}x${boardHeight}`);
    }
    if (Object.keys(letterTiles).length === 0) {
      const keys = Object.keys(words).map(word => `,${word}`);
      report(`Failed to compute letter tiles, words:${keys.join('')}`);
    }
  }
}
