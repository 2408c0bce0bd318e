import { registry } from '@/core/slots/registry';

/** What a player has done that the server does not know yet: a sign-out would lose it. */
interface UnsentWork {
  readonly isThere: () => boolean;
  /** Tries once more to bring it there. Never fails. */
  readonly send: () => Promise<unknown>;
}

/** Each feature registers its own. Every sign-out tries to send it; one that the player wants asks before it is lost. */
export const unsentWork = registry<UnsentWork>('unsentWork');

export const isWorkUnsent = (): boolean => unsentWork.all().some(({ isThere }) => isThere());

export const sendUnsentWork = (): readonly Promise<unknown>[] =>
  unsentWork.all().flatMap(({ isThere, send }) => (isThere() ? send() : []));
