/*
 * Builds the chat that The Ink Club has when the world begins: a long run of generated lines, then
 * a few written ones for today. Everything follows from the index and the time passed in, so the
 * same start gives the same talk.
 */
import { kGuildsCoin, kGuildsTrophy } from '@/core/catalogue/productIds';
import type { Conversation, Message } from '../chats/conversations';
import { blockedByMaya } from './clubFolk';
import { allClubs } from './clubs';
import { kInkClub } from './plannedClubs';
import { kClubWriter } from './kClubWriter';

const kMinute = 60;
const kHour = 60 * kMinute;
const kOldLines = 1000;

const [maya, greta, amina, tomas, ines, suki] = [9101, 9102, 9104, 9105, 9106, 9107] as const;
const speakers = [greta, amina, tomas, maya, ines, 9000 + blockedByMaya.id, 9116, greta, tomas, 9131];

const openings = [
  'Does anybody know what to do with',
  'I have just got rid of',
  'You won’t believe what I did with',
  'Never again will I keep',
  'My dictionary has no mercy on',
  'Today I learned a word for',
  'Somebody please take',
];
const things = [
  'three Us and a V',
  'the last Q',
  'my seven vowels',
  'a triple at the edge',
  'that blank',
  'two Cs',
  'an X in the corner',
  'five Is',
  'the J of yesterday',
];
const replies = ['Ha!', 'Well played.', 'Same here.', 'Ouch.', 'Rematch?', 'Coffee first.'];

const lineAt = (index: number): string =>
  index % 4 === 3
    ? replies[(index >> 2) % replies.length]!
    : `${openings[index % openings.length]} ${things[index % things.length]} (${index + 1})`;

/**
 * Agrees with the rules of the puzzle: solved with the third guess, it earns three stars, hence 20
 * coins and 15 trophies.
 */
const gretasPuzzle = {
  isWin: true,
  stars: 3,
  maxStars: 3,
  rewards: { [kGuildsCoin]: { quantity: 20 }, [kGuildsTrophy]: { quantity: 15 } },
  moves: ['HOUSE', 'PLANT', 'PIANO'].map((data, index) => ({ data, index, type: 'move' })),
  word: 'PIANO',
  streak: 12,
};

/** What The Ink Club has talked about until the world began: years of it, to scroll through, and today. */
export function storedClubTalk(now: number): readonly (readonly [string, Conversation])[] {
  const members = allClubs().find(({ id }) => id === kInkClub)!.members;
  const seconds = Math.floor(now / 1000);
  const message = (plid: number, ago: number, text: string, meta: object = { type: 'plaintext' }): Message => ({
    plid,
    text,
    originalText: text,
    creationTime: seconds - ago,
    meta: { ...meta },
  });
  // Oldest first, two hours apart, and each speaker has two lines in a row. The first is 2024
  // hours old and the last 26, so all of them come before today's.
  const old = Array.from({ length: kOldLines }, (_, index) =>
    message(speakers[(index >> 1) % speakers.length]!, (kOldLines - index) * 2 * kHour + 24 * kHour, lineAt(index)),
  );
  const systemText = 'Suki has joined the club';
  const today = [
    message(kClubWriter, 2 * kHour, systemText, { type: 'guildJoin', plid: String(suki), systemText }),
    message(greta, 50 * kMinute, 'Third place, two days to go. Who’s in for a last push?'),
    message(maya, 48 * kMinute, 'Me! I’ve got a Q and no fear.'),
    message(greta, 40 * kMinute, 'PIANO', { type: 'guildDailyPuzzleResult', dailyPuzzleMeta: gretasPuzzle }),
    message(tomas, 36 * kMinute, 'Tomás', { type: 'guildStartGameRequest' }),
  ];
  // Ids count from 1 in order of time, which makes the size of the map the last id as well. Maya
  // has read up to one less, so the request from Tomás is new to her.
  const messages = new Map([...old, ...today].map((each, index) => [index + 1, each] as const));
  const id = `guild:${kInkClub}`;
  const conversation: Conversation = {
    id,
    creationTime: old[0]!.creationTime,
    members: new Set(members.keys()),
    messages,
    lastId: messages.size,
    readUpTo: new Map([[maya, messages.size - 1]]),
  };
  return [[id, conversation]];
}
