import type { InboxMessageModel } from './InboxMessageModel';

const dayOf = ({ startTimestamp }: InboxMessageModel): number => new Date(startTimestamp).setHours(0, 0, 0, 0);
const isSent = ({ convMsgId }: InboxMessageModel): boolean => convMsgId !== undefined;

/**
 * Each of the player's devices writes the features' messages at another time of the day. They stand below what the makers
 * have sent that day, in the order of their ids, so that all devices show the same list.
 */
export const newestFirst = (a: InboxMessageModel, b: InboxMessageModel): number =>
  dayOf(b) - dayOf(a) ||
  Number(isSent(b)) - Number(isSent(a)) ||
  (isSent(a) ? b.startTimestamp - a.startTimestamp : a.id < b.id ? -1 : 1);
