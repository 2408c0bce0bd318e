import type { Help } from '../../rules/help';
import type { WordList } from '../../rules/words/WordList';
import type { HelpAnswer, HelpTask } from './helpWorker';

let worker: Worker | undefined;
let lastId = 0;
const waiting = new Map<number, (help: Help) => void>();

function theWorker(): Worker {
  if (worker) return worker;
  worker = new Worker(new URL('./helpWorker.ts', import.meta.url), { type: 'module' });
  worker.addEventListener('message', ({ data }: MessageEvent<HelpAnswer>) => {
    waiting.get(data.id)?.(data.help);
    waiting.delete(data.id);
  });
  return worker;
}

type Question = Omit<HelpTask, 'id' | 'words'> & { readonly words: WordList };

/** Looks for all that power-ups can show, beside the page: it goes on meanwhile. */
export function findHelp({ words: { alphabet, edges }, ...question }: Question): Promise<Help> {
  const id = ++lastId;
  return new Promise(resolve => {
    waiting.set(id, resolve);
    theWorker().postMessage({ ...question, id, words: { alphabet, edges } } satisfies HelpTask);
  });
}
