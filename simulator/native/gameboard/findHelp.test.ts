/*
 * Proves that questions are still answered when the worker fails, by putting a class in its place
 * that answers each message with an error.
 */
import { expect, it, vi } from 'vitest';
import { replay } from '../../rules/replay';
import { buildWordList } from '../../rules/words/WordList';
import { findHelp } from './findHelp';

/** One that cannot be loaded, or breaks down over its work. */
class BrokenWorker extends EventTarget {
  /**
   * The error comes in a microtask, after both questions have been asked, so a single failure has
   * to answer the two of them.
   */
  postMessage = () => queueMicrotask(() => this.dispatchEvent(new Event('error')));
  terminate = () => {};
}

it('helps without its worker, too', async () => {
  // Must precede the first question, since the worker is created only then.
  vi.stubGlobal('Worker', BrokenWorker);
  const start = replay({ random_seed: 1, created_by_user_id: 1, game_data: { game_lang: 'en' }, moves: [] });
  const position = { ...start, racks: [['T', 'E', 'A'], []] } as const;
  const question = { position, seat: 0, words: buildWordList('AET', ['EAT', 'TEA']), rules: {} } as const;
  const [first, second] = await Promise.all([findHelp(question), findHelp(question)]);
  expect([first.bestWord?.words, second]).toEqual([[expect.stringMatching(/EAT|TEA/)], first]);
});
