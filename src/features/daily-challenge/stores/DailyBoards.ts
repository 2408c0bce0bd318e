import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { action, runInAction } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { Told } from '@/core/life-cycle/Told';
import { TimeUtils } from '@/core/time/TimeUtils';
import { DailyChallengeTaxonomy } from '../DailyChallengeTaxonomy';
import { DailyChallengeStatusCode, DailyChallengeSurfacingContext, kDailyChallengeCompleteEvent } from '../dailyWords';
import type { DailyChallenge } from '../models/DailyChallenge';
import { type BoardEntry, readBoards } from '../models/readBoards';
import { dailyChallengeBridge, type DailyBoardOnBoard, gameForBoard } from '../RNDailyChallengeBridge';
import type { DailyBoardRecords, DailyGamesAnswer, DailyMoveAnswer } from '../services/DailyChallengeService';
import { type UnsentWord, UnsentWords } from './UnsentWords';

/** What the player has played of a day, on this device. */
export interface DayTally {
  readonly challengeId: number;
  /** By board id. */
  readonly played: readonly string[];
  /** How many boards films have brought. */
  readonly fromFilms: number;
}

/** Where boards and words stand for everybody to see. */
interface BoardKeeper {
  readonly currentChallenge: DailyChallenge;
  dailyChallengeGames: readonly BoardEntry[];
  boardIndex: number;
  tally: DayTally;
  unsentWords: readonly UnsentWord[];
}

interface PlayedWord {
  readonly gameId?: unknown;
  readonly move?: object | null;
}

/** In seconds. A player's return asks, and so do other things that happen then. */
const kFreshness = 2;

const isContext = (value: unknown): value is DailyChallengeSurfacingContext =>
  Object.values<unknown>(DailyChallengeSurfacingContext).includes(value);

const pointsOf = (move: object): number => (move as { readonly points?: number }).points ?? 0;

/** Deals the day's boards to the native part, and takes their words back. */
export class DailyBoards {
  /** The server has no more for today. It may say so before the app knows the day's challenge. */
  isLimitReached = false;
  private current: BoardEntry | undefined;
  /** What was asked before is about another day. */
  private dayBegan = 0;
  /** The points of the day that ended while the app ran, until the player hears of it. */
  private lastPoints = 0;
  private readonly answer = new Told({
    ask: () => this.dailyChallengeService.fetchDailyChallengeGame(kFreshness),
  });
  private readonly words: UnsentWords;

  constructor(
    private readonly keeper: BoardKeeper,
    private readonly dailyChallengeService = inject(ServiceTypes.DailyChallenge),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {
    this.words = new UnsentWords(keeper);
  }

  forgetPlayer(): void {
    this.words.forget();
    this.clear();
    this.lastPoints = 0;
    this.answer.forget();
  }

  /** The last day's boards go; `lastPoints` is what it has brought. An open board can still be played. */
  beginDay(lastPoints: number): void {
    this.dayBegan = Date.now();
    this.lastPoints = lastPoints;
    this.clear();
  }

  private clear(): void {
    this.isLimitReached = false;
    this.current = undefined;
    runInAction(() => (this.keeper.dailyChallengeGames = []));
  }

  /** The server has answered the last question. */
  get isTold(): boolean {
    return !this.answer.isDue;
  }

  /** Asks until there is an answer. Settles after the first attempt. */
  readonly fetch = (): Promise<void> => this.answer.refresh();

  /** The boards and, just after midnight, the goal that is new with them. Never fails. */
  readonly fetchDay = async (): Promise<void> => {
    const challengesStore = DependencyContainer.get(DomainStoreTypes.Challenges);
    const goal = this.keeper.currentChallenge.isValid
      ? undefined
      : challengesStore.refreshClassicChallengesByType([ChallengeType.DailyChallenge], true).catch(() => null);
    await Promise.all([this.fetch(), goal]);
  };

  /** A new day has begun, or all boards are played: what was told before means nothing. */
  async askAnew(): Promise<void> {
    const { dayBegan } = this;
    const isWanted = () => dayBegan === this.dayBegan;
    await insist(() => this.dailyChallengeService.fetchDailyChallengeGame(), { isWanted });
  }

  readonly takeAnswer = action(({ games = {}, status }: DailyGamesAnswer): void => {
    if (TimeUtils.isOutdated(this.pyxoService.askedAt, this.dayBegan)) return;
    const { keeper } = this;
    // The player's other device may have played some.
    keeper.dailyChallengeGames = keeper.dailyChallengeGames.filter(({ boardId }) => boardId in games);
    this.add(games);
    this.setLimitReached(status === DailyChallengeStatusCode.limitReached);
  });

  private setLimitReached(isReached: boolean): void {
    this.isLimitReached = isReached;
    this.keeper.currentChallenge.limitReached = isReached;
  }

  readonly add = action((records: DailyBoardRecords): void => {
    const { dailyChallengeGames, tally } = this.keeper;
    const known = new Set([...tally.played, ...dailyChallengeGames.map(({ boardId }) => boardId)]);
    const added = readBoards(records, this.loggingService).filter(({ boardId }) => !known.has(boardId));
    this.keeper.dailyChallengeGames = [...dailyChallengeGames, ...added];
  });

  /** A board that was opened and left is the next one again. */
  readonly setNext = (): void => {
    [this.current] = this.keeper.dailyChallengeGames;
  };

  /** Also the native part's request for the next board: what comes with it is no context. */
  readonly show = (surfacingContext?: unknown): void => {
    const context = isContext(surfacingContext) ? surfacingContext : DailyChallengeSurfacingContext.Gameboard;
    const { boardIndex, currentChallenge, dailyChallengeGames } = this.keeper;
    if (!this.current || !currentChallenge.isValid) {
      // There board and goal are found, or the player hears why there is none.
      void DependencyContainer.get(ScreenStoreTypes.DailyChallenge).requestStartDailyChallenge(context);
      return;
    }
    const { boardId: gameId, gameModel, playerIndex } = this.current;
    const board: DailyBoardOnBoard = {
      gameId,
      playerIndex,
      game: gameForBoard(gameModel),
      progress: this.points,
      goal: currentChallenge.dailyChallengeGoal,
    };
    dailyChallengeBridge()?.showGame?.(JSON.stringify(board));
    DependencyContainer.find(ServiceTypes.Navigation)?.uncoverGameboard();
    DailyChallengeTaxonomy.trackFeatureClick(context, { value: boardIndex });
    DailyChallengeTaxonomy.trackQueueSize(dailyChallengeGames.length, context);
    // A player who comes from the board of another day has just seen more points.
    if (context === DailyChallengeSurfacingContext.Gameboard && this.lastPoints > 0) {
      void DependencyContainer.get(ScreenStoreTypes.DailyChallenge).tellNewDay(this.lastPoints);
    }
    this.lastPoints = 0;
  };

  /** The points of the day, with those that the server has yet to count. */
  get points(): number {
    const { currentChallenge, tally, unsentWords } = this.keeper;
    return unsentWords
      .filter(({ boardId }) => tally.played.includes(boardId))
      .reduce((sum, { move }) => sum + pointsOf(move), currentChallenge.dailyChallengeProgress);
  }

  readonly takeWord = action(({ gameId, move }: PlayedWord): void => {
    const { keeper } = this;
    const boardId = String(gameId);
    const isPlayed = (each: { readonly boardId: string }) => each.boardId === boardId;
    if (!move || keeper.unsentWords.some(isPlayed)) return;
    // A word on yesterday's board counts for yesterday.
    if (keeper.dailyChallengeGames.some(isPlayed)) {
      keeper.dailyChallengeGames = keeper.dailyChallengeGames.filter(board => !isPlayed(board));
      keeper.tally = { ...keeper.tally, played: [...keeper.tally.played, boardId] };
      keeper.boardIndex += 1;
    } else this.lastPoints += pointsOf(move);
    if (this.current && isPlayed(this.current)) this.current = undefined;
    this.words.add({ boardId, move });
  });

  /** Never fails. What finds no network stays. */
  readonly sendWords = (): Promise<void> => this.words.send();

  readonly takeProgress = action(({ challenge, status }: DailyMoveAnswer): void => {
    const challengesStore = DependencyContainer.get(DomainStoreTypes.Challenges);
    const { currentChallenge, dailyChallengeGames } = this.keeper;
    // The last word of yesterday brings nothing back that has ended.
    if (!challenge || !challengesStore.getChallengeById(challenge.id)) return;
    challengesStore.updateChallenge(challenge);
    if (challenge.id !== currentChallenge.challengeModel?.id) return;
    if (status === DailyChallengeStatusCode.limitReached) this.setLimitReached(true);
    if (status === DailyChallengeStatusCode.challengeCompleted) {
      this.eventEmitterService.emit(kDailyChallengeCompleteEvent);
    }
    // The server says whether there are more.
    if (dailyChallengeGames.length === 0) void this.askAnew();
  });
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.DailyChallengeMoveMade]: [word: PlayedWord];
  }
}
