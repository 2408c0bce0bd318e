import { helpFor, type Help, type HeatRules } from '../../rules/help';
import type { Position, Seat } from '../../rules/replay';
import { WordList } from '../../rules/words/WordList';

/** With two blanks there are ten thousands of words to lay: they are looked for where nothing waits. */
export type HelpTask = {
  readonly id: number;
  readonly position: Position;
  readonly seat: Seat;
  readonly words: Pick<WordList, 'alphabet' | 'edges'>;
  readonly rules: HeatRules;
};
export type HelpAnswer = { readonly id: number; readonly help: Help };

addEventListener('message', ({ data }: MessageEvent<HelpTask>) => {
  const { id, position, seat, words, rules } = data;
  const help = helpFor(position, seat, new WordList(words.alphabet, words.edges), rules);
  postMessage({ id, help } satisfies HelpAnswer);
});
