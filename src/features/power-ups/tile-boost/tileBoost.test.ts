import { afterAll, beforeEach, expect, it } from 'vitest';
import { kStoreTileBoostPowerupProductId as kTileBoost } from '@/core/catalogue/productIds';
import { DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { chooseMove } from '@simulator/rules/chooseMove';
import { newTilesOf } from '@simulator/rules/replay';
import { everydayWordsOf, wordsOf } from '@simulator/rules/words/wordsOf';
import { gameById } from '@simulator/server/games/games';
import { playerCalled } from '@simulator/server/players';
import { purseOf } from '@simulator/server/purses';
import { addSoloGame } from '@simulator/server/solo/soloGames';
import { disturb, phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { countOf, mend, play as playGame } from '../../../../tools/test/players';

const [words, everyday] = await Promise.all([wordsOf('en'), everydayWordsOf('en')]);
afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kClassic = 5001;

/** Maya has laid a word in a new game on the ladder, or in one against Greta. */
async function play(isOnLadder = true) {
  const gameId = isOnLadder ? addSoloGame(playerCalled('Maya')!, 6001, 0).id : kClassic;
  const { app } = await playGame();
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const { tileBoost } = await import('@simulator/native/gameboard/tileBoost');
  gameboard.open(gameId);
  await pass(2 * kSecondInMillis);
  const lay = () => {
    const { position } = gameboard.now!;
    const laid = newTilesOf(
      chooseMove(position, words, everyday, () => 0),
      position.layout,
      position.squares,
    );
    gameboard.sort(draft => ({ ...draft, laid }));
  };
  lay();
  const economy = app.get(DomainStoreTypes.Economy);
  return {
    app,
    gameboard,
    lay,
    tileBoost,
    points: () => gameboard.now!.spelling!.points,
    /** On the device, and on the server. */
    left: () => [
      economy.inventoryItemMap.get(kTileBoost)?.uses,
      purseOf(playerCalled('Maya')!).items.get(kTileBoost)?.uses,
    ],
    sent: () => gameById(gameId)!.moves.findLast(({ user_id }) => user_id === playerCalled('Maya')!.id)?.points,
  };
}

it('makes two tiles of a ladder’s word count more, and is used when that is played', async () => {
  const { gameboard, lay, left, points, sent, tileBoost } = await play();
  const [before] = left();
  const usual = points();
  tileBoost.toggle();
  expect([points(), left()]).toEqual([usual + 10, [before, before]]);
  gameboard.recall();
  lay();
  expect(points()).toBe(usual);
  tileBoost.toggle();
  gameboard.play();
  await pass(kSecondInMillis);
  expect([sent(), left()]).toEqual([usual + 10, [before! - 1, before! - 1]]);
});

it('costs one piece also where the server’s answer to the word gets lost', async () => {
  const { gameboard, left, sent, points, tileBoost } = await play();
  const [before] = left();
  tileBoost.toggle();
  const boosted = points();
  disturb({ route: 'POST hubix/moves', status: 0, isDone: true });
  gameboard.play();
  await pass(5 * kSecondInMillis);
  mend();
  await pass(60 * kSecondInMillis);
  expect(countOf('POST hubix/moves')).toBeGreaterThan(1);
  expect([sent(), left()]).toEqual([boosted, [before! - 1, before! - 1]]);
});

it('is not there in games against players, and the server takes no such word', async () => {
  const { gameboard, left, tileBoost } = await play(false);
  const [before] = left();
  expect(tileBoost.isPlayedIn(gameboard.now!)).toBe(false);
  const { length } = gameById(kClassic)!.moves;
  tileBoost.toggle();
  gameboard.play();
  await pass(5 * kSecondInMillis);
  expect([gameById(kClassic)!.moves.length, left()]).toEqual([length, [before, before]]);
});

it('is remembered after some games without one, and then not at once again', async () => {
  const { app, gameboard, tileBoost } = await play();
  const { tips } = await import('@simulator/native/gameboard/tips');
  app.get(DomainStoreTypes.TileBoost).markIntroduced();
  const board = gameboard.now!;
  const playWords = (count: number) => {
    for (let id = 1; id <= count; id++) tileBoost.countWord({ ...board, game: { ...board.game, id: id % 5 } }, false);
  };
  const tipAfter = async (words: number) => {
    playWords(words);
    void tileBoost.explain(board);
    await pass(kSecondInMillis);
    const { now } = tips;
    tips.hide();
    return now?.text;
  };
  expect([await tipAfter(9), await tipAfter(1), await tipAfter(1)]).toEqual([undefined, 'tipTileBoostLeft', undefined]);
});
