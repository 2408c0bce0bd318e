import { runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import type { AppEvents } from '@/core/events/AppEvents';
import type { EventPayloads } from '@/core/events/EventPayloads';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import { NewestState } from '../models/NewestState';
import {
  moveCountOf,
  outlineOf,
  type RivalsAnswer,
  type RivalsGameRecord,
  type RivalsMessage,
} from '../models/RivalsGameRecord';
import { WordRivalsFlowState, WordRivalWhirraEvent } from '../models/rivalsWords';
import { timeUntilNews } from '../models/timeUntilNews';
import { StatusPolls } from './StatusPolls';
import type { WordRivalsStore } from './WordRivalsStore';

const { AutoPass, GameDataUpdate, GameUpdate, Move } = WordRivalWhirraEvent;

/** Within this time the server should have told of what the player has just done. */
const kAnswerTime = 4 * kSecondInMillis;

/** What the server tells of the game, by messages and answers. Each may come late, twice, after a newer one or never. */
export class GameNews {
  private readonly newest = new NewestState();
  private readonly polls = new StatusPolls(
    () => this.askForStatus('moveFallbackTimer'),
    () => this.store.statusPollingInterval,
  );
  /** Those that are over, and those that the player has left. */
  private readonly pastGames = new Set<number>();
  /** The board waits to hear of it. */
  private sentMove: SentMove | undefined;

  constructor(
    private readonly store: WordRivalsStore,
    private readonly wordRivalsService = inject(ServiceTypes.WordRivals),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  forgetGame(): void {
    this.newest.forget();
    this.polls.stop();
    this.sentMove = undefined;
  }

  forgetPlayer(): void {
    this.pastGames.clear();
  }

  ignoreGame(gameId: number): void {
    this.pastGames.add(gameId);
  }

  // Messages

  readonly handleWhirraResponse = (message: RivalsMessage): void => {
    const { data, event, whirraTimeStamp } = message;
    // Another of the player's devices plays.
    if (this.store.state === WordRivalsFlowState.Idle) return;
    if (whirraTimeStamp < this.newest.lastWhirraTimeStamp) {
      const name = 'WordRivalsStore handleWhirraResponse: received whirra where timestamp in incorrect order';
      const times = `${whirraTimeStamp} lastWhirraTimestamp${this.newest.lastWhirraTimeStamp}`;
      this.loggingService.error(name, `whirra event: ${event} gameId: ${data?.game?.id} response Timestamp: ${times}`);
      return;
    }
    this.newest.lastWhirraTimeStamp = whirraTimeStamp;
    const outline = outlineOf(data?.game);
    try {
      this.handleEvent(event, data ?? {});
    } catch (error) {
      const details = `${String(error)} data=${JSON.stringify({ event, ...outline })}`;
      this.loggingService.error('WordRivalsStore', `handleWhirraResponse: error=${details}`);
    }
    this.store.log('WHIRRA', { event, ...outline });
  };

  private handleEvent(event: string, answer: RivalsAnswer): void {
    const { game } = answer;
    if (event === GameUpdate || event === AutoPass) {
      const name = 'handleWhirraResponse WordRivalWhirraEvent.GameUpdate || WordRivalWhirraEvent.AutoPass';
      this.loggingService.leaveBreadcrumb(name, { event });
      this.handleGameResponse(answer, event === GameUpdate);
    } else if (event === GameDataUpdate || event === Move) {
      if (game && this.newest.isBeforeDraft(game)) return;
      const { gameId } = this.store;
      if (gameId !== null && game && game.id !== gameId) {
        const name = 'WordRivalsStore handleWhirraResponse: whirra response game ID is different from client gameID';
        this.loggingService.warn(name, { clientID: gameId, responseID: game.id });
      }
      const name = 'handleWhirraResponse WordRivalWhirraEvent.GameDataUpdate || WordRivalWhirraEvent.Move';
      this.loggingService.leaveBreadcrumb(name, { event });
      this.handleGameResponse(answer);
    } else {
      this.loggingService.error('WordRivalsStore', 'handleWhirraResponse: unrecognized whirra event');
    }
  }

  /** Takes over what is new of the game. `mayAdopt`: it may be the match that the player waits for. */
  handleGameResponse({ game }: RivalsAnswer, mayAdopt = false): void {
    const { gameId, ignoreMismatchedPayloads, state } = this.store;
    const name = 'WordRivalsStore handleGameResponse';
    if (state === WordRivalsFlowState.Idle) return;
    if (!game?.id) return this.loggingService.error(`${name}: empty response`, 'id is missing');
    if (game.users && game.users.length < 2) {
      this.loggingService.error(`${name} invalid users`, `incorrect number of users ${game.users.length}`);
      return this.store.log('handleGameResponse: invalid number of users', outlineOf(game));
    }
    if (game.id !== gameId && (this.pastGames.has(game.id) || game.is_over)) return undefined;
    if (gameId !== null && game.id !== gameId) {
      const ids = `${game.id}, ${gameId}`;
      this.loggingService.warn(`handleGameResponse: the response id doesn't match the current game ${ids}`);
      this.store.log('handleGameResponse: response id does not match current game', outlineOf(game));
      // The player has begun it on another device, where it goes on.
      return undefined;
    }
    if (gameId === null && !mayAdopt) return undefined;
    const { pending_draft_move: draft, word_rivals_timestamp: times } = game.game_data ?? {};
    const playerOnClock = times?.move_timestamp?.user_id;
    if (times && !draft && playerOnClock !== undefined && playerOnClock === game.last_move?.user_id) {
      const details = `game ${game.id}, and user ${playerOnClock}`;
      this.loggingService.warn(`handleGameResponse: bad move expiration data for ${details}`);
      if (ignoreMismatchedPayloads) return undefined;
    }
    if (this.newest.isOld(game, this.store.game?.moves.length ?? 0)) return undefined;
    return this.accept(game);
  }

  private accept(game: RivalsGameRecord): void {
    const { store } = this;
    this.newest.note(game);
    void this.gameStore.addOrUpdateGameFromResponse(game);
    const isFTUE = game.client_data_storage?.ftue_game === true;
    runInAction(() => {
      store.isGameFTUE = isFTUE;
      store.hasPlayedFTUEGameThisSession ||= isFTUE;
      store.gameId = game.id;
    });
    if (game.is_over) {
      this.pastGames.add(game.id);
      return this.polls.stop();
    }
    if (game.current_move_user_id === this.userStore.currentUserId) this.cancelMoveFallbackTimer();
    if (this.sentMove && this.sentMove.index < moveCountOf(game)) this.sentMove = undefined;
    const usualTurn = store.turnTimerMaxSeconds * kSecondInMillis;
    const patience = this.sentMove ? kAnswerTime : timeUntilNews(game, usualTurn);
    if (store.state === WordRivalsFlowState.Playing) this.polls.expectNewsWithin(patience);
    return undefined;
  }

  // Questions

  startMoveWhirraFallbackTimer(): void {
    this.polls.start();
  }

  cancelMoveFallbackTimer(): void {
    this.polls.cancel();
  }

  /** Never fails. */
  async askForStatus(place: keyof typeof breadcrumbs): Promise<void> {
    const { store } = this;
    const { challengeId, gameId } = store;
    if (challengeId === null || gameId === null) return;
    try {
      const answer = await this.wordRivalsService.status(challengeId, gameId);
      if (!answer?.game || store.gameId !== gameId) return;
      this.loggingService.leaveBreadcrumb(breadcrumbs[place]);
      this.handleGameResponse(answer);
      store.log(breadcrumbs[place], outlineOf(answer.game));
      await this.followLostMove();
    } catch (error) {
      if (store.gameId === gameId) this.handleFailure(place, error);
    }
  }

  private handleFailure(place: keyof typeof breadcrumbs, error: unknown): void {
    const status = error instanceof RequestFailure ? error.status : undefined;
    if (status === HttpStatusCodes.PreconditionFailed412) {
      this.polls.stop();
      if (!this.store.game?.isGameOver) runInAction(() => (this.store.isGameGone = true));
      return;
    }
    this.loggingService.error(`WordRivalsStore ${place}`, error);
    this.store.log(`${place}Error  ${status}`);
  }

  /**
   * A move without an answer that the server has not got is sent once more. After that, or a refusal, the board hears of
   * the old state again, and has its tiles back.
   */
  private async followLostMove(): Promise<void> {
    const { sentMove } = this;
    if (!sentMove?.failure || TimeUtils.isRecent(sentMove.at, kAnswerTime)) return;
    if (sentMove.failure === 'unanswered' && !sentMove.isRepeated) {
      this.eventEmitterService.emitWithType(HybridAppEvents.SendMoveFromGBRequested, sentMove.request);
      return;
    }
    this.sentMove = undefined;
    await this.gameStore.whenMerged;
    const { game } = this.store;
    if (game) runInAction(() => (game.moves = [...game.moves]));
  }

  // What the player does on the board

  readonly handleSendMoveFromGBRequested = (request: MoveRequest): void => {
    const { gameId, state } = this.store;
    const { move } = request;
    if (state !== WordRivalsFlowState.Playing || !move || move.game_id !== gameId) return;
    const isRepeated = this.sentMove?.request === request;
    this.sentMove = { request, index: move.move_index, at: Date.now(), isRepeated };
    this.startMoveWhirraFallbackTimer();
    this.polls.expectNewsWithin(kAnswerTime);
  };

  /** Where it fails early, the question that is due after the move follows it up. */
  readonly handleMoveFailed = ({ isRefused, request }: MoveFailure): void => {
    if (this.sentMove?.request !== request) return;
    this.sentMove = { ...this.sentMove, failure: isRefused ? 'refused' : 'unanswered' };
    if (!TimeUtils.isRecent(this.sentMove.at, kAnswerTime)) void this.askForStatus('moveFallbackTimer');
  };

  readonly handleTileTaken = ({ gameId }: { readonly gameId?: number }): void => {
    if (this.store.state === WordRivalsFlowState.Playing && gameId === this.store.gameId) {
      this.polls.expectNewsWithin(kAnswerTime);
    }
  };
}

type MoveRequest = EventPayloads[typeof HybridAppEvents.SendMoveFromGBRequested][0];
type MoveFailure = EventPayloads[typeof AppEvents.BoardMoveFailed][0];

interface SentMove {
  readonly request: MoveRequest;
  readonly index: number;
  readonly at: number;
  readonly isRepeated: boolean;
  /** How its request has ended, unless it still runs or all is well. */
  readonly failure?: 'refused' | 'unanswered';
}

const breadcrumbs = {
  moveFallbackTimer: 'startMoveWhirraFallbackTimer',
  handleWarmLaunch: 'handleWarmLaunch',
} as const;
