import { insist } from '@/core/life-cycle/insist';
import { isLastingRefusal } from '@/net/request/isRefusal';
import type { PartySession } from '../models/PartySession';

/** Asks until the server takes it or never will, or the match is over: a match survives a gap in the network. */
export async function untilAnswered<T>(session: PartySession, ask: () => Promise<T>): Promise<T | undefined> {
  let answer: T | undefined;
  let refusal: unknown;
  const attempt = async () => {
    try {
      answer = await ask();
    } catch (error) {
      if (!isLastingRefusal(error)) throw error;
      refusal = error;
    }
  };
  await insist(attempt, { isWanted: () => !session.isOver });
  if (refusal) throw refusal;
  return answer;
}
