import { registry } from '@/core/slots/registry';
import { slot } from '@/core/slots/slot';

/** What a player has done that the server does not know yet: a sign-out would lose it. */
interface UnsentWork {
  readonly isThere: () => boolean;
  /** Tries once more to bring it there. Never fails. */
  readonly send: () => Promise<unknown>;
}

/** Each feature registers its own. Every sign-out tries to send it; one that the player wants asks before it is lost. */
export const unsentWork = registry<UnsentWork>('unsentWork');

/** Asks whoever signs in whether the last player's may be lost. */
export const lossQuestion = slot<() => Promise<boolean>>('lossQuestion', () => Promise.resolve(true));

export const isWorkUnsent = (): boolean => unsentWork.all().some(({ isThere }) => isThere());

export const sendUnsentWork = (): readonly Promise<unknown>[] =>
  unsentWork.all().flatMap(({ isThere, send }) => (isThere() ? send() : []));
