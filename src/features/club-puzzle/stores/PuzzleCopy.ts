import { runInAction } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { Told } from '@/core/life-cycle/Told';
import { GuildsDailyPuzzleGameModel } from '../models/GuildsDailyPuzzleGameModel';
import { type GameRecord, readGame } from '../models/puzzleRecords';
import type { GuildsDailyPuzzleStore } from './GuildsDailyPuzzleStore';

const kTag = 'GuildsDailyPuzzleStore';

/** Keeps the held puzzle in step with the server's. */
export class PuzzleCopy {
  /** An answer that was asked for before the latest of them says what was. */
  private changes = 0;
  private running: { readonly since: number; readonly answer: Promise<GameRecord | undefined> } | undefined;
  private readonly daily = new Told({
    ask: () => this.refresh(),
    isWanted: () => this.isMissing,
    onFailure: error => this.loggingService.error(`${kTag}.tryFetchDailyPuzzle: `, error),
  });
  /** After a lost answer nobody knows whether the server has the last move. */
  isDoubtful = false;

  constructor(
    private readonly store: GuildsDailyPuzzleStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.daily.forget();
    this.changes = 0;
    this.running = undefined;
    this.isDoubtful = false;
  }

  /** The player has moved, or the server has told of a move. */
  noteChange(): void {
    this.changes += 1;
  }
  doubt(): void {
    this.isDoubtful = true;
  }

  /** The same puzzle stays the same object: what the player types, and what turns over, goes on. */
  take(record: GameRecord): void {
    this.noteChange();
    this.isDoubtful = false;
    runInAction(() => {
      const { currentGame } = this.store;
      if (currentGame?.ends_at === record.ends_at) currentGame.update(record);
      else this.store.currentGame = new GuildsDailyPuzzleGameModel(record);
    });
  }

  /** Asks for the day's puzzle until the server has answered. Settles after the first attempt. Never fails. */
  readonly tryFetchDailyPuzzle = async (): Promise<void> => {
    if (this.isMissing) await this.daily.refresh();
  };

  private get isMissing(): boolean {
    const { canAsk, currentGame, hasPuzzleExpired, isDebugMode, isOpen } = this.store;
    return canAsk && !isDebugMode && !isOpen && (!currentGame || hasPuzzleExpired);
  }

  /** Another device may have solved it: nothing calls for it any more then. Fails where the server does not tell. */
  readonly catchUp = async (): Promise<void> => {
    const { canAsk, currentGame, isDebugMode, isPuzzleComplete } = this.store;
    if (isDebugMode || !canAsk || !currentGame || isPuzzleComplete) return;
    await this.refresh(({ ends_at }) => ends_at === currentGame.ends_at);
  };

  /** The player has been paid, maybe for solving it on another device. Never fails. */
  readonly hearOfReward = async (): Promise<void> => {
    // Whoever plays here is told by the answers to their guesses.
    if (this.store.isOpen) return;
    try {
      await this.catchUp();
    } catch (error) {
      this.loggingService.error(`${kTag}.hearOfReward: `, error);
    }
  };

  /** For the puzzle's screen: there may be a new one, and other devices may have played this one. Never fails. */
  readonly fetchOrCreateGameData = async (): Promise<void> => {
    const { store } = this;
    if (store.isDebugMode) {
      if (store.hasPuzzleExpired || store.hasPartialGameData) this.take(store.debugGameData);
      return;
    }
    const isSamePlayer = samePlayer();
    try {
      const isHeld = !store.hasPuzzleExpired && !store.hasPartialGameData;
      if (isHeld && !(await this.refresh()) && this.isDoubtful) throw new Error('Nobody says which moves count');
      if (!isSamePlayer() || !(store.hasPuzzleExpired || store.hasPartialGameData)) return;
      const record = readGame(await this.guildsService.createDailyPuzzle());
      if (record) this.take(record);
    } catch (error) {
      this.loggingService.error(`${kTag}.fetchOrCreateGameData: `, error);
      // It may lack a move that the server has, or the other way round.
      if (this.isDoubtful && isSamePlayer()) store.deleteCurrentGameData();
    }
  };

  /** Answers what the server knows, which the store has taken over by then. Fails where it does not tell. */
  async refresh(isWanted: (record: GameRecord) => boolean = () => true): Promise<GameRecord | undefined> {
    if (this.running?.since !== this.changes) {
      const running = { since: this.changes, answer: this.fetch() };
      this.running = running;
      const end = () => {
        if (this.running === running) this.running = undefined;
      };
      running.answer.then(end, end);
    }
    const { answer, since } = this.running!;
    const record = await answer;
    if (!record || !isWanted(record)) return undefined;
    if (since === this.changes) this.take(record);
    return record;
  }

  private async fetch(): Promise<GameRecord | undefined> {
    return readGame(await this.guildsService.fetchDailyPuzzle());
  }
}
