/*
 * Runs the players' chats: signed-in devices fetch, join, write to and mark conversations, while
 * the panel makes chosen actors write into the same store. Conversations are shared by id in
 * `conversations.now`, so a message from the panel and one from a device end up in one place.
 * Joining begins a conversation that is not there yet, as do the panel's actors; sending, marking
 * as read and editing begin none and answer 404 instead. A message sent outside a club chat is
 * also handed to `answer`, which may react to it. Muting is kept apart from the conversations, by
 * player.
 */
import { signedIn } from '../accounts';
import { answer, tellTyping } from '../chats/answers';
import {
  addMessage,
  begin,
  chatTrouble,
  conversations,
  chatsOf,
  idOf,
  isClubChat,
  mayEnter,
  mayRead,
  muted,
  unreadOf,
} from '../chats/conversations';
import { readableBy } from '../inbox/inboxes';
import { stickerAddress, stickers } from '../stickers';
import { playerCalled, type Player } from '../players';
import { publish } from '../realtime';
import { action, choice, memory, now, refuse, service, toggle, type Request } from '../service';

const kMostCharacters = 500;
const kMostMessages = 500;

/** A route for a conversation that the player may enter. */
const inConversation = (handler: (player: Player, request: Request) => unknown, isAllowed = mayEnter) =>
  signedIn((player, request) => {
    // The body may be missing, so it is replaced by an empty object before the id is read.
    // Handlers behind this check can take their fields from the body directly, since a string id
    // proves that there is one.
    const { id } = request.body ?? {};
    if (typeof id !== 'string' || !isAllowed(player, id)) return refuse(403, { message: 'This is not for the player' });
    return handler(player, request);
  });

const gone = () => refuse(404, { message: 'The conversation has ended' });

/**
 * Serves both ignoring and acknowledging. Ids go through `Number`, so "12" and 12 name the same
 * player, and repeating a request changes nothing.
 */
function mute(player: Player, ids: unknown, isMuted: boolean): unknown {
  if (!Array.isArray(ids)) return refuse(400, { message: 'Name the players' });
  const known = muted.now.get(player.plid) ?? new Set();
  for (const id of ids.map(Number)) {
    if (isMuted) known.add(id);
    else known.delete(id);
  }
  // An empty list merely asks who is muted. It must not store a fresh set, or a player who never
  // muted anybody would get an empty record under their plid instead of `{}`.
  if (ids.length > 0) muted.now.set(player.plid, known);
  const all = muted.now.get(player.plid);
  // With 12 and 15 muted by player 7 this gives `{ 7: { 12: true, 15: true } }`.
  return all ? { [player.plid]: Object.fromEntries([...all].map(id => [id, true])) } : {};
}

const actors = ['Amina', 'Greta', 'Leo', 'Tomás', 'Inês', 'Suki', 'Kofi', 'Maya'];
const partners = ['Maya', 'Greta', 'Leo'];
/**
 * `said` counts texts and stickers together: after one text, the next sticker is the second of its
 * list.
 */
const chosen = memory(() => ({ actor: 'Amina', partner: 'Maya', said: 0 }));
const named = (name: string) => playerCalled(name)!;

/** The conversation between those whom the panel names. */
function chosenTalk() {
  // A conversation that is missing is begun here, so the panel can write again after a chat has
  // ended.
  const [from, to] = [named(chosen.now.actor).plid, named(chosen.now.partner).plid];
  const id = idOf(from, to);
  return { from, to, id, conversation: conversations.now.get(id) ?? begin(id, [from, to]) };
}

const lines = ['Hello!', 'Are you there?', 'Your move, I believe.', 'I found a lovely word.', 'Damn, you are good!'];

const say = (text: string, meta: object = { type: 'plaintext' }) => {
  const { conversation, from } = chosenTalk();
  addMessage(conversation, from, text, { ...meta });
};

export default service({
  title: 'Conversations',
  routes: {
    'POST conversations/get': inConversation((player, { body: { id, count, after, upTo, parts } }) => {
      // An unknown conversation is an empty answer here and no 404, unlike in the routes that
      // change one.
      const stored = conversations.now.get(id);
      if (!stored) return {};
      const conversation = readableBy(player, stored);
      // `after` is exclusive and `upTo` inclusive: 3 and 5 give messages 4 and 5. A negative
      // `upTo` lifts the upper bound. A bound that is missing becomes NaN, which fails its
      // comparison, so nothing is wanted then.
      const wanted = [...conversation.messages].filter(
        ([messageID]) => messageID > Number(after) && (Number(upTo) < 0 || messageID <= Number(upTo)),
      );
      // Takes the last ones of those wanted, at most 500. A missing or zero count becomes 1;
      // without that, `slice(-0)` would return the whole list.
      const messages = Object.fromEntries(wanted.slice(-Math.min(Number(count) || 1, kMostMessages)));
      const unread = { [player.plid]: unreadOf(conversation, player.plid) };
      const all = { messages, unread };
      // The device names the parts that it wants, `messages` or `unread`; without `parts` the
      // record under the id is empty.
      return { [id]: Object.fromEntries(Object.entries(all).filter(([part]) => parts?.includes(part))) };
    }, mayRead),

    'POST conversations/join': inConversation((player, { body: { id, subscribers, ttl } }) => {
      // The player must be listed as a string. `!(ttl > 0)` also catches a missing or unreadable
      // time, which `ttl <= 0` would let through.
      if (!Array.isArray(subscribers) || !subscribers.includes(String(player.plid)) || !(ttl > 0)) {
        return refuse(400, { message: 'Name those who take part, and how long it lasts' });
      }
      // The subscribers count only when the conversation begins. In one that exists already,
      // nobody but the joining player is added.
      const conversation = conversations.now.get(id) ?? begin(id, subscribers.map(Number));
      conversation.members.add(player.plid);
      // `now()` is in milliseconds, `creationTime` in seconds. Created at 1000 with a ttl of 600,
      // a conversation keeps its time at 1600 and gets a new one from 1601 on.
      const seconds = Math.floor(now() / 1000);
      // Its time runs anew.
      if (conversation.creationTime + ttl < seconds) conversation.creationTime = seconds;
      return { conversationID: id, creationTime: conversation.creationTime };
    }),

    'POST conversations/send': inConversation((player, { body: { id, text, meta } }) => {
      const conversation = conversations.now.get(id);
      if (!conversation) return gone();
      // Exactly 500 characters still pass. Blanks alone count as no message, yet the text is
      // measured and stored untrimmed.
      if (typeof text !== 'string' || !text.trim() || text.length > kMostCharacters || typeof meta?.type !== 'string') {
        return refuse(400, { message: 'There is no message, or too much of one' });
      }
      const [messageID, message] = addMessage(conversation, player.plid, text, meta);
      // Clubs are for second devices.
      if (!isClubChat(id)) void answer(conversation, message);
      // The sender gets the stored message under its id at once; the reaction of `answer` is not
      // awaited.
      return { conversationID: id, messages: { [messageID]: message } };
    }),

    'POST conversations/mark_read': inConversation((player, { body }) => {
      const { id, messageID } = body;
      const conversation = conversations.now.get(id);
      if (!conversation) return gone();
      // The mark never moves back: if it stands at 9 and a slower device reports 6, it stays at 9.
      // An unreadable id counts as 0 and so leaves it alone.
      const last = conversation.readUpTo.get(player.plid) ?? 0;
      conversation.readUpTo.set(player.plid, Math.max(last, Number(messageID) || 0));
      // The player's other devices show the count, too.
      publish(player.plid, 'conversation', { type: 'mark_read', conversationID: id, messageID });
      return body;
    }),

    'POST conversations/edit_message': inConversation((_player, { body: { id, messageID, meta } }) => {
      // A missing conversation and a missing message end in the same 404.
      const message = conversations.now.get(id)?.messages.get(Number(messageID));
      if (!message) return gone();
      // The meta is replaced as a whole, not merged, so fields that the device leaves out are
      // gone. The text stays.
      message.meta = meta;
      return {};
    }),

    'POST conversations/ignore': signedIn((player, { body }) => mute(player, body?.offensivePLIDs, true)),
    'POST conversations/acknowledge': signedIn((player, { body }) => mute(player, body?.offensivePLIDs, false)),

    'POST conversations/subscribed': signedIn(player => ({
      info: chatsOf(player).map(conversation => ({
        convId: conversation.id,
        unreadMsgCount: unreadOf(conversation, player.plid),
        creationTime: conversation.creationTime,
      })),
    })),
  },
  switches: {
    Who: choice(
      actors,
      () => chosen.now.actor,
      name => void (chosen.now.actor = name),
    ),
    'With whom': choice(
      partners,
      () => chosen.now.partner,
      name => void (chosen.now.partner = name),
    ),
    Writes: action(() => say(lines[chosen.now.said++ % lines.length]!)),
    'Sends a sticker': action(() =>
      say(stickerAddress(stickers[chosen.now.said++ % stickers.length]!), { type: 'gameboardSticker' }),
    ),
    'Sends what nobody knows yet': action(() => say('A hologram', { type: 'hologram' })),
    'Starts typing and leaves': action(() => {
      // The start of typing is told and neither a message nor an end follows from here.
      const { conversation, from, to } = chosenTalk();
      tellTyping(conversation, from, to, true);
    }),
    'The chat ends': action(() => conversations.now.delete(chosenTalk().id)),
    'Rude words are hidden': toggle(
      () => chatTrouble.now.changesWords,
      changesWords => void (chatTrouble.now.changesWords = changesWords),
    ),
    'Message ids skip': toggle(
      () => chatTrouble.now.skipsIds,
      skipsIds => void (chatTrouble.now.skipsIds = skipsIds),
    ),
    'Messages come twice': toggle(
      () => chatTrouble.now.comesTwice,
      comesTwice => void (chatTrouble.now.comesTwice = comesTwice),
    ),
  },
});
