/*
 * Lets players without a device answer in a chat. The caller passes a message that is already
 * stored; the code picks the partner, waits as if reading, marks the chat as read, shows typing,
 * waits again and stores a reply through addMessage. Things can change during a wait, so the world
 * and the conversation's last id are compared afterwards with what they were before. The reply
 * comes from a list that fits the message, and may name a word the partner has played.
 */
import { gamesOf } from '../games/games';
import { playerByAccount, type Player } from '../players';
import { realtime } from '../realtime';
import { currentWorld } from '../worlds';
import { addMessage, muted, type Conversation, type Message } from './conversations';
import { stickerAddress, stickers } from '../stickers';

/** Milliseconds until somebody has read a message, and how long they type. */
const kReading = 1000;
const kTyping = 2000;

const sleep = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** Greta and Leo are for second devices. */
const silent: readonly string[] = ['Greta', 'Leo', 'Inês'];

const greetings = ['Hello you!', 'Hi! Good to see you here.', 'Hey there, wordsmith.'];
const replies = ['Good question. Ask my dictionary!', 'I’d say yes, but my tiles say no.', 'Maybe after this game…'];
const remarks = [
  'Ha! That’s what I thought, too.',
  'You play, I talk. Deal?',
  'Wait until you see my next move.',
  'I’m all vowels here. Be kind.',
  'Well said!',
];

/**
 * Moves are filtered by the id of the given player, so in an answer this is a word the simulated
 * partner has laid, not one of the person who wrote.
 */
const lastWordOf = (player: Player, partner: number): string | undefined => {
  const shared = gamesOf(player).filter(({ playerIds }) => playerIds.includes(playerByAccount(partner)?.id ?? 0));
  const moves = shared
    .flatMap(({ moves }) => moves)
    .filter(({ user_id, words }) => user_id === player.id && words?.length);
  // Times are compared as text, newest first. Without a shared game or a move with words the
  // result is undefined, and the caller does without the word.
  return moves.toSorted((a, b) => b.created_at.localeCompare(a.created_at))[0]?.words?.[0];
};

/**
 * The player here is the one who answers. The first test that fits wins: “Hi, how are you?” gets a
 * greeting in spite of its question mark.
 */
function choicesFor(player: Player, { plid, text, meta }: Message): readonly string[] {
  if (meta.type === 'gameboardSticker') return stickers.map(stickerAddress);
  if (/^(hi|hello|hey|hallo|hola|ciao|salut|olá)\b/i.test(text)) return greetings;
  if (text.includes('?')) return replies;
  const word = lastWordOf(player, plid);
  return word ? [...remarks, `Did you see my ${word}?`] : remarks;
}

/** Sends a chat event to all devices of one player in the name of another. */
export function tellTyping({ id }: Conversation, from: number, to: number, is_typing: boolean): void {
  const event = { conversation_id: id, is_typing, type: 'user_is_typing' };
  for (const { player, send } of realtime.now.sessions) {
    if (player.plid === to) send(`ichat private ${from} ${encodeURIComponent(JSON.stringify(event))}`);
  }
}

const hasDevice = ({ plid }: Player) => [...realtime.now.sessions].some(({ player }) => player.plid === plid);

/** Partners without a device are simulated: they read, type and answer, never the same twice in a row. */
export async function answer(conversation: Conversation, message: Message): Promise<void> {
  const partner = playerByAccount([...conversation.members].find(member => member !== message.plid) ?? 0);
  if (!partner || silent.includes(partner.name) || hasDevice(partner)) return;
  if (muted.now.get(partner.plid)?.has(message.plid)) return;
  const { starts } = currentWorld();
  // Taken before the first wait. If message 8 comes while 7 is being read or answered, the call
  // for 7 finds a different last id and stops, and the call for 8 goes on.
  const newest = conversation.lastId;
  await sleep(kReading);
  if (currentWorld().starts !== starts) return;
  conversation.readUpTo.set(partner.plid, newest);
  // One answer to all that has come meanwhile.
  if (conversation.lastId !== newest) return;
  tellTyping(conversation, partner.plid, message.plid, true);
  await sleep(kTyping);
  if (currentWorld().starts !== starts || conversation.lastId !== newest) return;
  const said = [...conversation.messages.values()].findLast(({ plid }) => plid === partner.plid)?.text;
  // Each list has at least three texts and this drops at most one, so something is left to pick
  // from.
  const choices = choicesFor(partner, message).filter(choice => choice !== said);
  const text = choices[Math.floor(Math.random() * choices.length)]!;
  const type = text.startsWith('http') ? 'gameboardSticker' : 'plaintext';
  addMessage(conversation, partner.plid, text, { type });
}
