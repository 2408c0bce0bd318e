import { untracked } from 'mobx';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { GameModel, MoveModel } from '@/features/games';
import type { ConversationMessageModel } from './ConversationMessageModel';
import { inOrder } from './inOrder';
import { MessageType } from './MessageType';
import { hasShape } from './shownText';

/** What a list of messages needs to know of each row. */
export interface ChatListItem {
  /** It stays when the server confirms the message. */
  readonly _id: string;
  /** In milliseconds. */
  readonly createdAt: number;
  readonly message?: ConversationMessageModel | undefined;
}

/** One row of a chat: something written, or a word played. The same object as long as it is the same row. */
export interface ChatListMessage extends ChatListItem {
  readonly move?: MoveModel;
}

const rows = new WeakMap<ConversationMessageModel | MoveModel, ChatListMessage>();

/** Confirmed, a message has another time. */
function keep(owner: ConversationMessageModel | MoveModel, row: ChatListMessage): ChatListMessage {
  const known = rows.get(owner);
  if (known?.createdAt === row.createdAt) return known;
  rows.set(owner, row);
  return row;
}

export const createChatListMessage = (message: ConversationMessageModel): ChatListMessage =>
  keep(message, {
    _id: `message-${message.localId}`,
    createdAt: Math.floor(message.creationTime * kSecondInMillis),
    message,
  });

const createMoveMessage = (move: MoveModel): ChatListMessage =>
  keep(move, { _id: `move-${move.move_index}`, createdAt: Date.parse(move.created_at) || 0, move });

export const newestFirst = (a: ChatListItem, b: ChatListItem): number => b.createdAt - a.createdAt;

/** Of several messages in a row whose type is on the list only the newest stays. */
export function shownMessages(
  messages: readonly ConversationMessageModel[],
  unsupportedTypes: readonly string[],
): readonly ConversationMessageModel[] {
  let previous: string | undefined;
  return messages.filter(({ meta }) => {
    const type = meta?.type ?? MessageType.plaintext;
    const isRepeated = type === previous && meta?.type !== undefined && unsupportedTypes.includes(type);
    previous = type;
    return !isRepeated;
  });
}

/** What a chat shows, newest first. Both lists are followed, their members are not: each row follows its own. */
export function chatRowsOf(
  messages: readonly ConversationMessageModel[],
  moves: GameModel['moves'],
  unsupportedTypes: readonly string[],
): readonly ChatListMessage[] {
  return untracked(() => {
    const said = messages.filter(({ text }) => text && hasShape(text));
    const written = shownMessages(said, unsupportedTypes).map(createChatListMessage);
    const played = moves.flatMap(move => (move?.words?.length ? createMoveMessage(move) : []));
    return inOrder(written, played.toSorted(newestFirst), newestFirst);
  });
}
