/*
 * Answers questions about the best help in a worker, and on the page itself if that worker fails.
 * Each question waits in a map under its own id until a message with that id resolves it. The
 * worker is created with the first question and shared by later ones.
 */
import type { Help } from '../../rules/help';
import type { WordList } from '../../rules/words/WordList';
import type { HelpAnswer, HelpTask } from './helpWorker';

let worker: Worker | undefined;
let lastId = 0;

interface Waiting {
  readonly question: Question;
  readonly resolve: (help: Help | Promise<Help>) => void;
}
const waiting = new Map<number, Waiting>();

function theWorker(): Worker {
  if (worker) return worker;
  worker = new Worker(new URL('./helpWorker.ts', import.meta.url), { type: 'module' });
  worker.addEventListener('message', ({ data }: MessageEvent<HelpAnswer>) => {
    waiting.get(data.id)?.resolve(data.help);
    waiting.delete(data.id);
  });
  worker.addEventListener('error', answerHere);
  return worker;
}

/** Without its worker the page has to stop for a moment. */
function answerHere(): void {
  worker?.terminate();
  // Forgetting the worker lets the next question start a new one.
  worker = undefined;
  const help = async ({ position, seat, words, rules }: Question) =>
    (await import('../../rules/help')).helpFor(position, seat, words, rules);
  // Resolving with a promise makes the caller's promise follow it, including a failure.
  for (const { question, resolve } of waiting.values()) resolve(help(question));
  waiting.clear();
}

type Question = Omit<HelpTask, 'id' | 'words'> & { readonly words: WordList };

/** Looks for all that power-ups can show, beside the page: it goes on meanwhile. */
export function findHelp(question: Question): Promise<Help> {
  const id = ++lastId;
  const { alphabet, edges } = question.words;
  return new Promise(resolve => {
    // Entered before posting, so that an answer or an error finds it.
    waiting.set(id, { question, resolve });
    // Messages lose the class of an object, so only the two fields go out and the worker builds a
    // new word list from them.
    theWorker().postMessage({ ...question, id, words: { alphabet, edges } } satisfies HelpTask);
  });
}
