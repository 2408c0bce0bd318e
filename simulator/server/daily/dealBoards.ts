import { randomNumbers } from '../../rules/bag';
import { chooseMove } from '../../rules/chooseMove';
import { kBlank, languages, type Language } from '../../rules/letters';
import { kindOf, type Move } from '../../rules/Move';
import { rankedPlays } from '../../rules/rankedPlays';
import { replay, type PlayedGame, type Position } from '../../rules/replay';
import { friendlyWordsOf, wordsOf } from '../../rules/words/wordsOf';

/** A small board with some words on it, as devices get it. The next word is the player's. */
interface DailyBoard extends PlayedGame {
  readonly create_type: string;
  readonly moves: readonly Move[];
}

/** More bonuses than on the large board: one word is all that a player lays here. */
const upperHalf = [
  [8, 0, 0, 4, 0, 4, 0, 0, 8],
  [0, 3, 0, 7, 0, 7, 0, 3, 0],
  [0, 0, 3, 0, 4, 0, 3, 0, 0],
  [4, 7, 0, 3, 0, 3, 0, 7, 4],
];
const board_layout = [...upperHalf, [0, 0, 4, 0, 1, 0, 4, 0, 0], ...upperHalf.toReversed()];

export const kMostBoards = 12;

/** Ids go up through the day, and no day has those of another. */
const idOf = (challengeId: number, language: Language, place: number): number =>
  challengeId * 1000 + languages.indexOf(language) * 100 + place;
export const challengeOf = (boardId: number): number => Math.floor(boardId / 1000);

/** Everybody finds a word, and the goal of the day can be reached: with so many points a board, on ten of them. */
const kFewestWords = 20;
const kGoodWord = 20;
const kFewestGoodWords = 8;
/** No single word wins the day. */
const kBestWord = 60;
const kWordsLaid = 2;

async function deal(id: number, language: Language, seed: number): Promise<DailyBoard> {
  const [words, friendly] = await Promise.all([wordsOf(language), friendlyWordsOf(language)]);
  const random = randomNumbers(seed);
  const count = kWordsLaid + Math.floor(3 * random());
  const game = { random_seed: seed, created_by_user_id: 1, game_data: { game_lang: language, board_layout } };
  // Blanks make it too easy, and the search for all words long.
  if (lettersOfGame(game).slice(0, kMostDrawn).includes(kBlank)) return deal(id, language, seed + 1);
  const moves: Move[] = [];
  while (moves.length < count) {
    const position = replay({ ...game, moves });
    const header = { id: 0, game_id: id, user_id: position.turn + 1, move_index: moves.length, created_at: '' };
    moves.push({ ...chooseMove(position, words, friendly, random), ...header });
  }
  const position = replay({ ...game, moves });
  const all = rankedPlays(position, position.turn, words);
  const plays = all.filter(play => play.words.every(word => friendly.has(word)));
  const isOpen = plays.length >= kFewestWords && plays[kFewestGoodWords - 1]!.points >= kGoodWord;
  const isGood = isOpen && all[0]!.points <= kBestWord;
  if (!isGood || moves.some(move => kindOf(move) !== 'play')) return deal(id, language, seed + 1);
  const extra_rules = [{ FixedTileBagRule: { first: true, letters: drawnLetters(game, position) } }];
  return { ...game, create_type: 'daily_challenge', game_data: { ...game.game_data, extra_rules }, moves };
}

/** In the order in which they are drawn. */
function lettersOfGame(game: PlayedGame): readonly string[] {
  const { bag, racks } = replay(game);
  return [...racks.flat(), ...bag];
}
/** Before the player's word. */
const kMostDrawn = 30;

/** All that has left the bag, in its order. */
function drawnLetters(game: PlayedGame, { bag }: Position): readonly string[] {
  const all = lettersOfGame(game);
  return all.slice(0, all.length - bag.length);
}

type Boards = ReadonlyMap<number, DailyBoard>;
const dealt = new Map<string, Promise<Boards>>();

/** The same for everybody who plays in this language. */
export function boardsOf(challengeId: number, language: Language): Promise<Boards> {
  const key = `${challengeId} ${language}`;
  const known = dealt.get(key) ?? dealAll(challengeId, language);
  dealt.set(key, known);
  return known;
}

/** More than a board tries until it is a good one. */
const kSeedStep = 1009;

async function dealAll(challengeId: number, language: Language): Promise<Boards> {
  const ids = Array.from({ length: kMostBoards }, (_, place) => idOf(challengeId, language, place + 1));
  return new Map(await Promise.all(ids.map(async id => [id, await deal(id, language, id * kSeedStep)] as const)));
}

export const languageOfBoard = (boardId: number): Language => languages[Math.floor((boardId % 1000) / 100)] ?? 'en';
