import { samePlayer } from '@/core/life-cycle/samePlayer';

const kMostAtOnce = 100;

/**
 * For requests that name many things in their address, which may not grow for ever: 100 at a time, one request after the
 * other. Fails with the first that does, and asks for no more once the player has signed out.
 */
export async function inBatches<Item, Answer>(
  items: readonly Item[],
  ask: (batch: readonly Item[]) => Promise<Answer>,
): Promise<readonly Answer[]> {
  const isSamePlayer = samePlayer();
  const answers: Answer[] = [];
  for (let from = 0; from < items.length && isSamePlayer(); from += kMostAtOnce)
    answers.push(await ask(items.slice(from, from + kMostAtOnce)));
  return answers;
}
