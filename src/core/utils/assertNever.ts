/** Stands in the default branch of a switch: the compiler then knows when a case is missing. */
export function assertNever(value: never): never {
  throw new Error(`Unexpected object: ${String(value)}`);
}
