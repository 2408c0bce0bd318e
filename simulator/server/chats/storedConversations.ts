/*
 * Builds the conversations that exist before anybody writes. Each partner has a list of short
 * lines, and storedConversations turns them into full messages with ids, times and read marks.
 * Ages are counted back from the given time, so the talk is equally old whenever it is built. The
 * lists have to run from the oldest line to the newest, because ids follow their order and the
 * first line dates the conversation.
 */
import { stickerAddress } from '../stickers';
import type { Conversation } from './conversations';

const kMaya = 9101;
/**
 * These lengths are in seconds, like the creation times of messages.
 */
const kMinute = 60;
const kHour = 60 * kMinute;
const kDay = 24 * kHour;

type Line = readonly [isMayas: boolean, secondsAgo: number, text: string, type?: string];

/** The text of a sticker is its name here, and its address later: that depends on where the server runs. */
const withGreta: readonly Line[] = [
  [false, 3 * kDay, 'Ready for a rematch? I have been practising.'],
  [true, 3 * kDay - 40, 'You always say that'],
  [false, 2 * kHour, 'A word like that on the triple. Very romantic.'],
  [true, 2 * kHour - 50, 'There are more where that came from.'],
  [false, 2 * kHour - 90, 'crown', 'gameboardSticker'],
  [false, 2 * kHour - 120, 'Finders, keepers. Your move!'],
];

const topics = ['that word', 'your rack', 'the triple square', 'this game', 'the last tile', 'my two vowels'];
const openings = ['What do you say to', 'I keep thinking of', 'Nobody believes me about', 'One day I will frame'];

/** Years of talk, to scroll through. */
const withLeo: readonly Line[] = Array.from({ length: 2000 }, (_, index): Line => {
  // The number in brackets equals the message's id, which makes each text unique although the
  // phrases repeat after twelve lines.
  const text = `${openings[index % openings.length]} ${topics[index % topics.length]} (${index + 1})`;
  // Lines are five hours apart: the first lies 10,024 hours back, the last 29. Every third one,
  // beginning with the second, is Maya's.
  return [index % 3 === 1, (2000 - index) * 5 * kHour + kDay, text];
});

const lines: ReadonlyMap<number, readonly Line[]> = new Map([
  [9102, withGreta],
  [9103, withLeo],
  [9104, [[false, 25 * kMinute, 'Hi Maya! I love how you play. Where did you learn all these words?']]],
  [
    9105,
    [
      [false, kDay, 'My list of short words: https://www.lorimo.example/words?length=2'],
      [false, kDay - 60, 'Or call me: +44 20 7946 0958. Mail works too, tomas@lorimo.test'],
    ],
  ],
  [9107, [[false, 5 * kHour, 'wow', 'gameboardSticker']]],
]);

/** What Maya and the others had written before. Greta and Leo have read everything, and so has she of theirs. */
export const storedConversations = (now: number): [string, Conversation][] =>
  [...lines].map(([partner, spoken]) => {
    const seconds = Math.floor(now / 1000);
    const messages = spoken.map(([isMayas, ago, said, type = 'plaintext'], index) => {
      const plid = isMayas ? kMaya : partner;
      const text = type === 'gameboardSticker' ? stickerAddress(said) : said;
      return [index + 1, { plid, text, originalText: text, creationTime: seconds - ago, meta: { type } }] as const;
    });
    // This matches what idOf gives only while Maya's account id is the smaller one, as it is for
    // all partners above.
    const id = `${kMaya}:${partner}`;
    const creationTime = messages[0]![1].creationTime;
    const hasAnswered = spoken.some(([isMayas]) => isMayas);
    // The partner has read everything. Maya gets a mark only where she has written herself, so
    // both lines of 9105 are unread for her.
    const readUpTo = new Map([[partner, spoken.length], ...(hasAnswered ? [[kMaya, spoken.length] as const] : [])]);
    const members = new Set([kMaya, partner]);
    return [id, { id, creationTime, members, messages: new Map(messages), lastId: spoken.length, readUpTo }];
  });
