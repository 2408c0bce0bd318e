import { expect, it } from 'vitest';
import { debugGameData } from './debugGameData';
import { GuildsDailyPuzzleGameModel } from './GuildsDailyPuzzleGameModel';
import { GuildsDailyPuzzleMoveModel } from './GuildsDailyPuzzleMoveModel';
import { letterStates } from './letterStates';
import { GuildsDailyPuzzleMoveLetterState } from './puzzleNames';
import { readGame } from './puzzleRecords';
import { readSharedResult } from './sharedResult';

const signs = {
  [GuildsDailyPuzzleMoveLetterState.Correct]: '+',
  [GuildsDailyPuzzleMoveLetterState.IncorrectPosition]: '~',
  [GuildsDailyPuzzleMoveLetterState.NotFound]: '-',
  [GuildsDailyPuzzleMoveLetterState.CurrentGuess]: '?',
};

it.each([
  ['CAROL', 'CORAL', '+~+~+'],
  // Each letter shows as often as the word has it: right places first, the rest from the left.
  ['ALLOY', 'CORAL', '~~-~-'],
  ['LLAMA', 'CORAL', '~-~--'],
  ['ARRAY', 'CORAL', '--++-'],
])('%s in place of %s shows %s', (guess, word, shown) => {
  expect(
    letterStates(guess, word)
      .map(state => signs[state])
      .join(''),
  ).toBe(shown);
});

const move = (data: string, index: number, type: 'move' | 'foresight' = 'move') =>
  new GuildsDailyPuzzleMoveModel({ data, index, type });

it('takes letters until the row is full, and rows until all are played', () => {
  const game = new GuildsDailyPuzzleGameModel(debugGameData());
  for (const letter of ['s', 'TA', 'T', 'A', 'R', 'E', 'S']) game.addLetterToGuess(letter);
  expect(game.currentGuess).toBe('STARE');
  game.addMove(move('STARE', 0));
  game.addMove(move('WFKV', 1, 'foresight'));
  expect(() => game.addMove(move('CHAIR', 1))).toThrow('Move already exists for index: 1');
  expect([game.currentActiveRowIndex, game.numForesightPowerupMoves]).toEqual([1, 1]);
  game.addMove(move('saber', 2));
  expect(game.currentActiveRowIndex).toBe(1);
  for (let index = 3; index < 7; index += 1) game.addMove(move('CHAIR', index));
  game.clearCurrentGuess();
  game.addLetterToGuess('A');
  expect([game.currentActiveRowIndex, game.currentGuess]).toEqual([5, '']);
});

it('goes by the server’s moves, and keeps what the player types', () => {
  const record = debugGameData();
  const game = new GuildsDailyPuzzleGameModel({ ...record, moves: [move('STARE', 0).record] });
  game.addMove(move('CHAIR', 1));
  game.addLetterToGuess('C');
  const [first] = game.moves;
  game.update({ ...record, moves: [move('STARE', 0).record] });
  expect([game.moves.length, game.moves[0] === first, game.currentGuess]).toEqual([1, true, 'C']);
});

it('reads no puzzle out of anything else', () => {
  expect([undefined, [], {}, { ends_at: 'soon' }].map(readGame)).toEqual([undefined, undefined, undefined, undefined]);
  const strange = readGame({
    ends_at: 5,
    state: 'odd',
    moves: [null, { data: 'STARE', index: 0 }],
    board: { letters: 5 },
  });
  expect(strange).toMatchObject({ state: 'not_started', moves: [{ data: 'STARE', type: 'move' }] });
  expect(strange).not.toHaveProperty('board');
});

const shared = {
  isWin: true,
  stars: 2,
  maxStars: 3,
  streak: 4,
  word: 'PIANO',
  moves: [{ data: 'PIANO', index: 0, type: 'move' }],
  rewards: { lrm3_club_trophies: { quantity: 15 }, 'https://nowhere.test/x.png': { quantity: 1 } },
};

it('shows only results that the app could have shared', () => {
  expect(readSharedResult(shared)?.rewards).toEqual({ lrm3_club_trophies: { quantity: 15 } });
  expect(readSharedResult({ ...shared, streak: undefined })?.streak).toBe(0);
  const bad = [
    { word: 'PIANO'.repeat(4) },
    { word: '<b>' },
    { stars: 4 },
    { maxStars: 5000, stars: 1 },
    { streak: 'many' },
    { moves: 'PIANO' },
    { moves: [{ data: 'PIANOS', index: 0, type: 'move' }] },
    { moves: Array.from({ length: 11 }, (_, index) => ({ data: 'PIANO', index, type: 'move' })) },
    { moves: Array.from({ length: 500 }, (_, index) => ({ data: 'X', index, type: 'foresight' })) },
  ];
  expect(bad.filter(fields => readSharedResult({ ...shared, ...fields }))).toEqual([]);
});
