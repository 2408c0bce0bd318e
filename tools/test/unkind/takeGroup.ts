import { isOfSignIn, mayTakeAway } from './allowed';
import { areEntangled, type Change } from './changes';

/** The more are tried at once, the likelier one hides another. */
const kTogether = 80;

/** Takes changes from the queue that are judged alike and do not touch each other, of as many sources as possible. */
export function takeGroup(queue: Change[]): readonly Change[] {
  const [first] = queue;
  if (!first || isOfSignIn(first)) return queue.splice(0, 1);
  const group = new Set<Change>();
  const sources = new Set<string>();
  const isFitting = (change: Change): boolean =>
    !isOfSignIn(change) &&
    mayTakeAway(change) === mayTakeAway(first) &&
    [...group].every(other => !areEntangled(other, change));
  for (const mayRepeat of [false, true]) {
    for (const change of queue) {
      if (group.size >= kTogether) break;
      if ((!mayRepeat && sources.has(change.source)) || !isFitting(change)) continue;
      sources.add(change.source);
      group.add(change);
    }
  }
  queue.splice(0, queue.length, ...queue.filter(change => !group.has(change)));
  return [...group];
}
