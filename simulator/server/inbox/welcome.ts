import { addMessage, begin } from '../chats/conversations';
import type { Player } from '../players';
import { now } from '../service';
import { drafts, kMakers, textOf } from './inboxMessages';
import { inboxOf } from './inboxes';

/** The makers' first message to somebody who has just joined. */
export function welcome({ plid }: Player): void {
  addMessage(begin(inboxOf(plid), [plid]), kMakers, textOf('welcome', drafts.welcome, now()), { type: 'inbox' });
}
