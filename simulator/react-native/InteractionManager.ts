/**
 * Holds tasks back while any interaction handle is open. A new task and the end of a handle both
 * plan a `settle` for a later turn, which runs what waits if no handle is left.
 */
type Task = (() => unknown) | { gen: () => Promise<unknown> };

let nextHandle = 1;
const running = new Set<number>();
const waiting = new Set<() => void>();

const settle = () => {
  if (running.size > 0) return;
  // Emptied before the tasks run, so one that they add waits for its own `settle`.
  const due = [...waiting];
  waiting.clear();
  for (const run of due) run();
};

/** Counts what is moving: tasks wait until every interaction has ended. */
export const InteractionManager = {
  Events: { interactionStart: 'interactionStart', interactionComplete: 'interactionComplete' },

  createInteractionHandle(): number {
    running.add(nextHandle);
    return nextHandle++;
  },

  clearInteractionHandle(handle: number): void {
    // Clearing a handle twice plans nothing the second time.
    if (running.delete(handle)) setTimeout(settle);
  },

  runAfterInteractions(task?: Task) {
    let cancel = () => {};
    const promise = new Promise<void>((resolve, reject) => {
      const run = () => {
        Promise.resolve(typeof task === 'function' ? task() : task?.gen()).then(() => resolve(), reject);
      };
      cancel = () => void waiting.delete(run);
      waiting.add(run);
      setTimeout(settle);
    });
    // oxlint-disable-next-line unicorn/no-thenable -- React Native's own answer can be awaited
    return { then: promise.then.bind(promise), done: promise.then.bind(promise), cancel };
  },
};
