import { inject, ServiceTypes } from '@/core/container';
import { askTwice } from '@/net/request/askTwice';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isLastingRefusal, isRefusal } from '@/net/request/isRefusal';
import type { RequestFailure } from '@/net/request/RequestFailure';
import type { PartyRecord } from '../models/PartyRecord';
import type { PartySession } from '../models/PartySession';
import type { PartyPolls } from './PartyPolls';
import type { PartyStore } from './PartyStore';
import { untilAnswered } from './untilAnswered';

/** The match has just ended, or the player has laid words on another device. */
const { FailedDependency: kEnded, PreconditionFailed412: kOutdated } = HttpStatusCodes;
const isNews = (refusal: unknown): boolean =>
  [kEnded, kOutdated].some(status => status === (refusal as RequestFailure).status);

/** Sends the words that the player lays on the native screen, one after another. */
export class PartyMoves {
  /** Settles when the server has answered. */
  private lastMove: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly store: PartyStore,
    private readonly polls: PartyPolls,
    private readonly partyService = inject(ServiceTypes.Party),
  ) {}

  /** A new match does not wait for the last one. */
  begin(): void {
    this.lastMove = Promise.resolve();
  }

  /**
   * The native screen's word for the server, after those before it. Without a network it waits. Answers null when it was
   * not taken.
   */
  readonly sendMove = (payload: object): Promise<PartyRecord | null> => {
    const { session } = this.store;
    const sent = this.lastMove.then(() => (session.isOver ? null : this.deliverMove(payload, session)));
    this.lastMove = sent;
    return sent;
  };

  private async deliverMove(payload: object, session: PartySession): Promise<PartyRecord | null> {
    try {
      const answer = await untilAnswered(session, () => this.send(payload));
      if (answer && !session.isOver) this.store.handlePartyUpdated(answer.party);
      return answer?.party ?? null;
    } catch (error) {
      if (!session.isOver) await this.explainRefusal(session, (error as RequestFailure).status);
      return null;
    }
  }

  private async send(payload: object): ReturnType<typeof this.partyService.sendMove> {
    try {
      return await askTwice(() => this.partyService.sendMove(payload), isNews);
    } catch (error) {
      // One that may pass is sent again. But the player may also have left the match on another device: its news tell.
      if (isRefusal(error) && !isLastingRefusal(error)) void this.polls.fetchParty();
      throw error;
    }
  }

  private async explainRefusal(session: PartySession, status: number | undefined): Promise<void> {
    // Its last news are on their way.
    if (status === kEnded) return;
    const { currentPlayerGameId } = this.store;
    // The board here catches up.
    if (status === kOutdated && currentPlayerGameId !== undefined) {
      await this.store.fetchGameboardData(currentPlayerGameId);
      return;
    }
    // The match may have ended. If it goes on, the player is no longer in it.
    this.polls.forgetLast();
    await this.polls.fetchParty();
    if (!session.isOver) this.store.cancelParty();
  }
}
