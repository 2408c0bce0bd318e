type Listener = (error: unknown) => void;
let listener: Listener | undefined;

/**
 * For what the device keeps. While `work` reads or writes, a value that does not fit costs no more than its own field or
 * its place in a list, at any depth, and `hear` is told. Otherwise it fails the whole record.
 */
export function piecemeal<T>(hear: Listener, work: () => T): T {
  const outer = listener;
  listener = hear;
  try {
    return work();
  } finally {
    listener = outer;
  }
}

export const isPiecemeal = (): boolean => listener !== undefined;

/** Throws, unless the value may be left out. */
export function leaveOut(cause: unknown, field?: string): void {
  const reason = cause instanceof Error ? cause.message : String(cause);
  const error = field === undefined ? cause : new TypeError(`${field}: ${reason}`, { cause });
  if (!listener) throw error;
  listener(error);
}
