import { action, observable, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { MoveTypeCode } from '@/features/games';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { askTwice } from '@/net/request/askTwice';
import { isLastingRefusal, isRefusal } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import { describeMismatch, isClosing } from '../models/describeMismatch';
import type { MoveRequest, MoveResponse, PlayedMove } from '../services/MoveService';

/** What becomes of a move: what the server said, and its status. */
type Outcome = { readonly response: MoveResponse; readonly status: number };

type BoardMoveRequest = MoveRequest & { readonly callbackId?: string | number };

const kAccepted = 200;
const { Conflict409: kKnown, Forbidden403: kForbidden, PreconditionFailed412: kRefused } = HttpStatusCodes;
/** No answer came, or none that lasts: the native part keeps the move and sends it again. */
const kNoAnswer = 601;
/** Whether a move is lost. One that the server has already is not, nor is one that came while the server was down. */
const isLost = (status: number): boolean => status >= 400 && status < 500 && status !== kKnown;

const isKnown = (failure: unknown): boolean => (failure as RequestFailure).status === kKnown;

/** For moves that wait, when the player is about to leave. */
const kPatience = 3 * kSecondInMillis;

const kUnsent: Outcome = { response: {}, status: kNoAnswer };

const gameListBridge = () => nativeModule<RNGameListBridge>('RNGameListBridge');

/**
 * Brings the moves that the native part has played to the server: one at a time and in the order in which they came,
 * whatever becomes of those before.
 */
export class MoveCreationStore extends InjectableBase {
  /** The ticket whose turn it is. */
  @observable accessor nextMoveSendRequestId = 0;
  /** The last ticket that was handed out. */
  highestMoveSendRequestId = -1;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly moveService = inject(ServiceTypes.Move),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {
    super(DomainStoreTypes.MoveCreation);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.SendMoveRequested, this.handleSendMoveRequested);
    this.eventEmitterService.addListener(HybridAppEvents.SendMoveFromGBRequested, this.handleSendMoveFromGBRequested);
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.handleMoveCreateEvent);
  }

  /** A move has been played that the server has not confirmed. */
  get isMoveWaiting(): boolean {
    return this.gameStore.games.some(game => game.id > 0 && game.hasPendingMove);
  }

  /** Has the native part send again what waits. Settles when all has arrived, or after some seconds. */
  async sendWaitingMoves(): Promise<void> {
    await gameListBridge()?.handleRNPrePollLogic?.();
    await comesTrue(() => !this.isMoveWaiting, kPatience);
  }

  private readonly handleSendMoveRequested = async (request: {
    readonly payload: MoveRequest;
    readonly requestId: string;
  }): Promise<void> => {
    const { move } = request.payload;
    if (move) this.addPending(move);
    const { response, status } = await this.sendInTurn(request.payload);
    if (move && isLost(status)) this.withdrawPending(move);
    gameListBridge()?.handleSendMoveToRNResponse?.(response, status, request.requestId);
  };

  /** Shows the move in all lists at once, also without a network. */
  @action private addPending(move: PlayedMove): void {
    const game = this.gameStore.getGame(move.game_id);
    if (game && move.move_index === game.currentMoveIndex) game.addMoves([{ ...move, id: 0 }]);
  }

  /** Removes a refused move, and all moves after it. */
  @action private withdrawPending({ game_id, move_index }: PlayedMove): void {
    const game = this.gameStore.getGame(game_id);
    if (game?.moves[move_index]?.isPending) game.moves = game.moves.slice(0, move_index);
  }

  /** The server would refuse a move that follows one it has not got yet, and the native part would throw it away. */
  private isTooEarly({ move }: MoveRequest): boolean {
    const game = this.gameStore.getGame(move?.game_id);
    return game?.moves[move!.move_index - 1]?.isPending ?? false;
  }

  /** Tells the board only of a success. It takes any answer for one. */
  private readonly handleSendMoveFromGBRequested = async (request: BoardMoveRequest): Promise<void> => {
    const { status } = await this.sendInTurn(request);
    if (status !== kAccepted) {
      this.loggingService.error('MoveCreationStore handleSendMoveFromGBRequested', `${status}`);
      this.eventEmitterService.emit(AppEvents.BoardMoveFailed, { request, isRefused: isLost(status) });
    } else if (request.callbackId !== undefined) {
      nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(request.callbackId, '');
    }
  };

  /** Tickets go on from player to player. A move of the last player is dropped when its turn comes. */
  private async sendInTurn(request: MoveRequest): Promise<Outcome> {
    const isSamePlayer = samePlayer();
    const ticket = ++this.highestMoveSendRequestId;
    await when(() => this.nextMoveSendRequestId >= ticket, { name: 'MoveCreationStore.ticket' });
    try {
      const isHere = isSamePlayer() && this.loginStore.isLoggedInToHubix;
      return isHere && !this.isTooEarly(request) ? await this.send(request) : kUnsent;
    } finally {
      runInAction(() => (this.nextMoveSendRequestId += 1));
    }
  }

  private async send(request: MoveRequest): Promise<Outcome> {
    const outcome = await this.tryToSend(request);
    const isOvertaken = outcome.status === kRefused && request.move?.from_x === MoveTypeCode.Resign;
    return isOvertaken ? this.resignAnew(request, outcome) : outcome;
  }

  /** The opponent has moved meanwhile. The player has given up all the same. */
  private async resignAnew(request: MoveRequest, refusal: Outcome): Promise<Outcome> {
    const move = request.move!;
    await this.gameStore.resyncGames([move.game_id], true);
    const game = this.gameStore.getGame(move.game_id);
    const hasGoneOn = game?.isActive && game.currentMoveIndex > move.move_index;
    if (!hasGoneOn) return refusal;
    return this.tryToSend({ ...request, move: { ...move, move_index: game.currentMoveIndex } });
  }

  private async tryToSend(request: MoveRequest): Promise<Outcome> {
    try {
      const response = await askTwice(() => this.moveService.sendMove(request), isKnown);
      if (!response) return kUnsent;
      const mismatch = describeMismatch(request.move, response.move);
      if (mismatch === undefined) return { response, status: kAccepted };
      this.handleFatalErrorInMoveSend(request, `Request does not match response: ${mismatch}`, 'wrong echo');
      return { response, status: kRefused };
    } catch (error) {
      return this.handleFailure(request, error);
    }
  }

  private handleFailure(request: MoveRequest, error: unknown): Outcome {
    const failure = error instanceof RequestFailure ? error : undefined;
    const status = failure?.status ?? kNoAnswer;
    const isPassing = isRefusal(error) && !isLastingRefusal(error);
    if (isPassing && !(status === kForbidden && this.isOfSomebodyElse(request))) return kUnsent;
    if (status === kKnown && request.move) void this.tellOfKnown(request.move);
    if (status === kRefused) {
      this.handleFatalErrorInMoveSend(
        request,
        `412 ${JSON.stringify(failure?.response?.data)}`,
        `412 ${failure?.category ?? ''}`,
      );
    }
    return { response: {}, status };
  }

  /** What somebody else has played on this device the server never takes from this player, only the moves of a bot. */
  private isOfSomebodyElse({ move }: MoveRequest): boolean {
    if (!move || isClosing(move) || move.user_id === this.loginStore.currentUserId) return false;
    return !this.gameStore.getGame(move.game_id)?.isAgainstBot;
  }

  /** The answer that others count was lost. The native part has the game fetched, and with it the move. */
  private async tellOfKnown({ game_id, move_index, user_id }: PlayedMove): Promise<void> {
    const isSamePlayer = samePlayer();
    const find = () => this.gameStore.getGame(game_id)?.moves[move_index];
    await comesTrue(() => find()?.isPending === false, kMinuteInMillis);
    const move = find();
    if (!isSamePlayer() || !move || move.isPending || move.user_id !== user_id) return;
    this.eventEmitterService.emit(PyxoEvent.PostHubixMoves, { move });
  }

  /**
   * The server has another state of this game than the device. The full reason holds what was played: it goes to the
   * native part, not into the log.
   */
  private handleFatalErrorInMoveSend({ move }: MoveRequest, reason: string, category: string): void {
    if (!move) return;
    this.loggingService.error('MoveCreationStore handleFatalErrorInMoveSend', `${move.game_id} ${category}`.trim());
    // The native list does not know these games, and they hear from the server how they stand.
    if (this.gameStore.getGame(move.game_id)?.isWordRivals) return;
    gameListBridge()?.markGameOutOfSync?.(move.game_id, `Failed move send ${reason}`);
    void this.gameStore.resyncGames([move.game_id], true);
  }

  /** Stores each move that the server has accepted, also one that the native part has posted. */
  private readonly handleMoveCreateEvent = async ({ move }: MoveResponse): Promise<void> => {
    await this.whenInitialized;
    try {
      if (move) this.store(move);
    } catch (error) {
      this.loggingService.error('MoveCreationStore handleMoveCreateEvent', error);
    }
  };

  @action private store(move: NonNullable<MoveResponse['move']>): void {
    this.gameStore.getGame(move.game_id)?.addMoves([move]);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MoveCreationStore: MoveCreationStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.SendMoveRequested]: [request: { readonly payload: MoveRequest; readonly requestId: string }];
    [HybridAppEvents.SendMoveFromGBRequested]: [request: BoardMoveRequest];
    /** Without a refusal the server may have the move all the same. */
    [AppEvents.BoardMoveFailed]: [failure: { readonly request: BoardMoveRequest; readonly isRefused: boolean }];
  }
}
