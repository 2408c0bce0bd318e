/*
 * Builds the stored inboxes as conversations, one for Maya and one shared by all players, and
 * filters the shared one for each reader. The message texts are JSON from `textOf`, which
 * `readableBy` parses again to find when a message began.
 */
import type { Conversation } from '../chats/conversations';
import type { InboxMessageRecord } from '@/features/inbox/models/InboxMessageRecord';
import { players, type Player } from '../players';
import { drafts, kMakers, textOf } from './inboxMessages';

export const kInboxOfAll = 'inbox:system';
export const inboxOf = (plid: number): string => `inbox:${plid}`;
/** Players read there, and never write. */
export const isInbox = (id: string): boolean => id.startsWith('inbox:');

/** What a player finds there: news that began before they joined are none to them. */
export function readableBy({ since }: Player, conversation: Conversation): Conversation {
  if (conversation.id !== kInboxOfAll) return conversation;
  // Five days old, `waves` is hidden from a player who joined three days ago, while `finders`, two
  // days old, is shown.
  const isNews = (text: string) => (JSON.parse(text) as InboxMessageRecord).startTimestamp >= Date.parse(since);
  const messages = [...conversation.messages].filter(([, { text }]) => isNews(text));
  // A new map in a copy, so the shared conversation keeps its messages for other players.
  return { ...conversation, messages: new Map(messages) };
}

function inbox(id: string, members: readonly number[], drafted: readonly (keyof typeof drafts)[], now: number) {
  // In seconds, whereas `textOf` needs `now` in milliseconds.
  const creationTime = Math.floor(now / 1000);
  const messages = drafted.map((name, index) => {
    const text = textOf(name, drafts[name], now);
    // Ids count from 1, so `lastId` equals the number of messages.
    return [index + 1, { plid: kMakers, text, originalText: text, creationTime, meta: { type: 'inbox' } }] as const;
  });
  const conversation: Conversation = {
    id,
    creationTime,
    members: new Set(members),
    messages: new Map(messages),
    lastId: messages.length,
    readUpTo: new Map(),
  };
  return [id, conversation] as const;
}

const kMaya = 9101;

/** What waits for Maya, and for everybody. */
export const storedInboxes = (now: number): (readonly [string, Conversation])[] => [
  inbox(inboxOf(kMaya), [kMaya], ['lastWinter', 'usedUp', 'fire', 'present'], now),
  inbox(
    kInboxOfAll,
    players.now.map(({ plid }) => plid),
    ['waves', 'finders', 'tomorrow'],
    now,
  ),
];
