/*
 * Keeps the conversations in memory and decides who may enter or read them. Players' chats,
 * inboxes and club chats share one map, and the form of an id tells them apart. New messages go
 * through addMessage, which gives them an id, stores them, publishes them to each member and then
 * decides member by member whether a push is due. Read marks and message ids work together: what
 * is unread follows from the ids above a member's mark.
 */
import { blockedBy } from '../acquaintances';
import { isOwnClubChat } from '../clubs/clubs';
import { storedClubTalk } from '../clubs/storedClubTalk';
import { playerByAccount, type Player } from '../players';
import { gamesOf } from '../games/games';
import { settingsOf } from '../playerSettings';
import { push } from '../pushes';
import { isOnline, publish } from '../realtime';
import { inboxOf, isInbox, kInboxOfAll, storedInboxes } from '../inbox/inboxes';
import { memory, now } from '../service';
import { storedConversations } from './storedConversations';

export type Message = {
  readonly plid: number;
  readonly text: string;
  /**
   * As it was written, before rude words were covered in the text.
   */
  readonly originalText: string;
  /** In seconds. */
  readonly creationTime: number;
  meta: Readonly<Record<string, unknown>>;
};

export type Conversation = {
  readonly id: string;
  /** In seconds. */
  creationTime: number;
  /** By account id. */
  readonly members: Set<number>;
  /**
   * By message id, in the order of arrival, which is also that of rising ids.
   */
  readonly messages: Map<number, Message>;
  /**
   * The highest id given so far, 0 while there is no message. The next id is counted from here, so
   * it has to move with each message stored.
   */
  lastId: number;
  /** By account id, up to which message. */
  readonly readUpTo: Map<number, number>;
};

/** What goes wrong with messages, turned on the panel. */
export const chatTrouble = memory(() => ({ changesWords: true, skipsIds: false, comesTwice: false }));

/**
 * Only the everyday scenario starts with talk; any other begins with an empty map. Should two
 * sources use the same id, the later one would win.
 */
export const conversations = memory(
  scenario =>
    new Map(
      scenario === 'everyday' ? [...storedConversations(now()), ...storedInboxes(now()), ...storedClubTalk(now())] : [],
    ),
);

/** By account id, whom each player does not want to hear. */
export const muted = memory(() => new Map<number, Set<number>>());

/**
 * The smaller account id comes first, so both sides find the same conversation: 9103 and 9101 give
 * “9101:9103” in either order.
 */
export const idOf = (one: number, other: number): string => `${Math.min(one, other)}:${Math.max(one, other)}`;

export const isClubChat = (id: string): boolean => id.startsWith('guild:');

/** The player's own conversations, and that of their club. */
export const mayEnter = (player: Player, id: string): boolean =>
  isOwnClubChat(player, id) || (/^\d+:\d+$/.test(id) && id.split(':').includes(String(player.plid)));

/** Inboxes are only for reading. */
export const mayRead = (player: Player, id: string): boolean =>
  id === kInboxOfAll || id === inboxOf(player.plid) || mayEnter(player, id);

/** Chats of a player, in which others may write. */
export const chatsOf = ({ plid }: Player): readonly Conversation[] =>
  [...conversations.now.values()].filter(({ id, members }) => members.has(plid) && !isInbox(id));

/**
 * The creation time is in seconds, while the clock gives milliseconds.
 */
export function begin(id: string, members: readonly number[], creationTime = Math.floor(now() / 1000)): Conversation {
  const conversation: Conversation = {
    id,
    creationTime,
    members: new Set(members),
    messages: new Map(),
    lastId: 0,
    readUpTo: new Map(),
  };
  // This replaces whatever is stored under the id, messages included, so look for an existing
  // conversation before beginning one.
  conversations.now.set(id, conversation);
  return conversation;
}

/**
 * Counts messages, not the distance between ids, so skipped ids do not raise the number. One's own
 * messages do not count, and without a read mark everything from others is unread.
 */
export const unreadOf = ({ messages, readUpTo }: Conversation, plid: number): number =>
  [...messages].filter(([id, message]) => message.plid !== plid && id > (readUpTo.get(plid) ?? 0)).length;

/** Two players talk beside a game of theirs. */
function linkTo(player: Player, writer: Player, { id }: Conversation): string {
  if (isClubChat(id)) return 'qv_action=navigate&qv_screen=guilds&qv_tab=chat';
  // Games list players by their id, not by the account id that conversations use.
  const game = gamesOf(player).findLast(({ playerIds }) => playerIds.includes(writer.id));
  return game ? `qv_action=chat&qv_game_id=${game.id}` : 'qv_action=navigate&qv_screen=games_list';
}

/** Nothing worse is ever written here. */
const rudeWords = /\b(damn|merde|mist|cazzo)\b/gi;

/** Stores a message and tells every device of everybody in the conversation. */
const kToClub =
  'Has written to your club.|Ha escrito a tu club.|A écrit à ton club.|Hat deinem Club geschrieben.|Ha scritto al tuo club.|Escreveu para o seu clube.';
const kToYou = 'Has written to you.|Te ha escrito.|T’a écrit.|Hat dir geschrieben.|Ti ha scritto.|Escreveu para você.';

/**
 * The order of steps matters: the message and the read mark are stored before anybody is told, so
 * that the unread count for a push includes this message.
 */
export function addMessage(
  conversation: Conversation,
  plid: number,
  originalText: string,
  meta: Message['meta'] = {},
): readonly [id: number, Message] {
  const { changesWords, comesTwice, skipsIds } = chatTrouble.now;
  // Each letter becomes a dot, so the length stays the same: “damn” turns into four dots.
  const text = changesWords ? originalText.replace(rudeWords, word => '•'.repeat(word.length)) : originalText;
  const message = { plid, text, originalText, creationTime: Math.floor(now() / 1000), meta };
  // With skipped ids, 10 follows 7 instead of 8, and clients see a gap.
  const id = conversation.lastId + (skipsIds ? 3 : 1);
  conversation.lastId = id;
  conversation.messages.set(id, message);
  // Whoever writes has read everything up to their own message.
  conversation.readUpTo.set(plid, id);
  for (const member of conversation.members) {
    const record = { type: 'message', conversationID: conversation.id, messageID: id, ...message };
    // The message is published twice under the same id, but stored once.
    for (let times = comesTwice ? 2 : 1; times > 0; times -= 1) publish(member, 'conversation', record);
    const player = playerByAccount(member);
    // A push is for members other than the writer who are not online and have not muted the
    // writer.
    const isAway = player && member !== plid && !isOnline(player) && !muted.now.get(member)?.has(plid);
    const isWanted = player && String(settingsOf(player).chat_push_notifications_enabled) !== '0';
    const writer = playerByAccount(plid);
    const isBlocked = player && writer && blockedBy(player).has(writer.id);
    // The block that counts here is the receiver's of the writer. The push is marked as news when
    // exactly one message is unread: with a mark at 4, message 5 is news and 6 is not.
    if (isAway && isWanted && writer && !isBlocked)
      push(player, {
        title: writer.firstName || writer.name,
        message: isClubChat(conversation.id) ? kToClub : kToYou,
        link: linkTo(player, writer, conversation),
        isNews: unreadOf(conversation, member) === 1,
      });
  }
  return [id, message];
}
