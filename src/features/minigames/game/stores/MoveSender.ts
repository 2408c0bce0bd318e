/*
 * Submits the pending moves of minigame boards, with one MoveMail per challenge id that decides
 * when to send and when to retry. `flush` finds or creates that mail, the mail calls back into
 * `submit`, and `submit` books the answer on the board and in the store. The mails report their
 * state into two observable sets, from which `isSending` and `isWaiting` are read. The callbacks
 * check that the player is still the one for whom the mail was created.
 */
import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { askTwice } from '@/net/request/askTwice';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { BoardFailure } from './boardFailures';
import type { MinigameEventsGameStore } from './MinigameEventsGameStore';
import { MoveMail } from './MoveMail';

/** Brings moves to the server. Those that it does not answer for are sent again, until it takes or refuses them. */
export class MoveSender {
  /**
   * A mail must be reused for its challenge: the rule of one submission at a time and the growing
   * pause live in the instance.
   */
  private readonly mails = new Map<number, MoveMail>();
  /** Events whose moves are on their way, and those whose moves wait for others or for the line. */
  private readonly sending = observable.set<number>();
  private readonly waiting = observable.set<number>();

  constructor(
    private readonly store: MinigameEventsGameStore,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly minigameEventsService = inject(ServiceTypes.MinigameEvents),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  get isSending(): boolean {
    return this.sending.size > 0;
  }
  get isWaiting(): boolean {
    return this.waiting.size > 0;
  }

  forgetPlayer(): void {
    // Ending a mail stops its timer but not a request already under way; `submit` checks
    // `isSamePlayer` before it uses that answer.
    for (const mail of this.mails.values()) mail.end();
    this.mails.clear();
    runInAction(() => {
      this.sending.clear();
      this.waiting.clear();
    });
  }

  /** With `force` it settles when the server has the moves, or cannot be reached. */
  readonly flush = async (challengeId: number, force = false): Promise<void> => {
    if (this.isEmpty(challengeId)) return;
    const mail = this.mails.get(challengeId) ?? this.createMail(challengeId);
    this.mails.set(challengeId, mail);
    if (force) await mail.sendNow();
    else mail.sendSoon();
  };

  private isEmpty(challengeId: number): boolean {
    return !this.store.minigameBoardData.get(challengeId)?.numberOfPendingMoves;
  }

  private createMail(challengeId: number): MoveMail {
    const isSamePlayer = samePlayer();
    // Nobody knows here what was sent before the app ended.
    let isUnsure = true;
    return new MoveMail({
      isEmpty: () => !isSamePlayer() || this.isEmpty(challengeId),
      send: async () => {
        // A send that throws leaves `isUnsure` true for the next one. Sends that succeed, fail and
        // succeed see true, false and true here.
        const wasUnsure = isUnsure;
        isUnsure = true;
        await this.submit(challengeId, isSamePlayer, wasUnsure);
        isUnsure = false;
      },
      onStateChanged: ({ isSending, isWaiting }) => {
        if (!isSamePlayer()) return;
        runInAction(() => {
          if (isSending) this.sending.add(challengeId);
          else this.sending.delete(challengeId);
          if (isWaiting) this.waiting.add(challengeId);
          else this.waiting.delete(challengeId);
        });
      },
    });
  }

  private async submit(challengeId: number, isSamePlayer: () => boolean, isUnsure: boolean): Promise<void> {
    const board = this.store.minigameBoardData.get(challengeId);
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    if (!board) return;
    const moves = board.trimAndGetPendingMovesForFlush();
    // Kept by reference: further down, a replaced object means that the amounts were told anew,
    // even if the numbers are equal.
    const amounts = event?.challengeModel.minigame_inventory_resources;
    try {
      const submit = () => this.minigameEventsService.submitMinigameMoves(challengeId, board.id, moves);
      const answer = await askTwice(submit);
      if (!isSamePlayer()) return;
      if (!answer) throw new Error('The moves were not sent');
      // A document may have brought some of them back already.
      const accepted = board.pendingMoves.filter(({ i }) => i in moves).length;
      runInAction(() => {
        board.handleMoveSubmissionResult(answer, accepted);
        const isTold = amounts !== event?.challengeModel.minigame_inventory_resources;
        if (event) this.store.bookFlips(event, accepted, isTold || isUnsure);
      });
      this.store.noteBoardChange(challengeId);
      this.eventEmitterService.emit(AppEvents.MinigameOnMovesSubmitted, challengeId, moves);
    } catch (error) {
      if (!isSamePlayer()) return;
      // Rethrowing makes the mail try again after 2 seconds, then 4, 8 and so on up to 5 minutes.
      // A lasting refusal is resynced instead, and once that succeeds the mail counts the send as
      // done and resets its pause.
      if (!isLastingRefusal(error)) throw error;
      await this.store.resyncOnGameError(challengeId, BoardFailure.MoveFlush, error);
    }
  }
}
