import { observable, runInAction } from 'mobx';
import { expect, it } from 'vitest';
import { DictionaryScreenStore } from './DictionaryScreenStore';

const boardWith = (lastWord: string) =>
  observable.object({ attachedGame: { id: 1, lastWord }, initialized: true, whenInitialized: Promise.resolve() });

it('begins with the word on a board that was open before, and follows the game', async () => {
  const board = boardWith('CHART');
  const store = new DictionaryScreenStore(board as never);
  await store.whenInitialized;
  expect(store.word).toBe('CHART');
  runInAction(() => (board.attachedGame = { id: 1, lastWord: 'ROSE' }));
  expect(store.word).toBe('ROSE');
});

it('keeps the word for which it was asked before it knew the board', async () => {
  const store = new DictionaryScreenStore(boardWith('CHART') as never);
  store.updateWord('HONEY');
  await store.whenInitialized;
  expect(store.word).toBe('HONEY');
});
