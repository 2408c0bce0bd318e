import { openQuestion } from './openQuestion';

/** A press waits for its spinner, or shows it. */
let held: 'quietly' | 'openly' | undefined;

const isUnknown = (): boolean => openQuestion.get().isOpen() === undefined;

async function hold(begin: () => unknown): Promise<void> {
  held = 'quietly';
  try {
    const { spinWhile } = await import('./whenTold');
    held = 'openly';
    if (!(await spinWhile(isUnknown))) return;
  } finally {
    held = undefined;
  }
  if (openQuestion.get().isOpen() === false) begin();
}

/**
 * Begins what the player has pressed. While it is still to be found out whether they have to answer something first, the
 * press waits: nobody slips in before the question.
 */
export function beginUnlessAsked(begin: () => unknown): void {
  // The spinner lies over everything else, and has a way out.
  if (held === 'openly' || !isUnknown()) begin();
  else if (!held) void hold(begin);
}
