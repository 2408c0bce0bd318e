type Task = () => void;

const running = new Set<symbol>();
const waiting = new Set<Task>();
let nextTurn: ReturnType<typeof setTimeout> | undefined;

/** One task a turn: one that starts an interaction holds up the tasks after it, one that throws does not. */
const takeTurn = () => {
  nextTurn = undefined;
  const [task] = waiting;
  if (running.size > 0 || !task) return;
  waiting.delete(task);
  arrangeTurn();
  task();
};

const arrangeTurn = () => {
  if (waiting.size > 0) nextTurn ??= setTimeout(takeTurn);
};

/**
 * Holds work back while something moves that the player watches: dialogs coming and going count by themselves.
 * Endless loops, such as a spinner, must not count.
 */
export const InteractionManager = {
  createInteractionHandle(): symbol {
    const handle = Symbol('interaction');
    running.add(handle);
    return handle;
  },

  clearInteractionHandle(handle: symbol | undefined): void {
    if (handle && running.delete(handle) && running.size === 0) arrangeTurn();
  },

  /** Runs `task` once nothing moves any more, never at once. Answers a function that takes it back. */
  runAfterInteractions(task: Task): () => void {
    const own = () => task();
    waiting.add(own);
    arrangeTurn();
    return () => void waiting.delete(own);
  },

  /** The same for code that awaits. */
  whenInteractionsEnd(): Promise<void> {
    return new Promise(resolve => void InteractionManager.runAfterInteractions(resolve));
  },
};
