/** One comparison. A file here that exports one by default is run by `npm run bench`. */
export interface Bench {
  readonly name: string;
  readonly baseline: string;
  /** How many times the baseline we may take at most. */
  readonly aim: number;
  /** Measures both in the same run, in milliseconds unless `unit` says otherwise. */
  run(): Promise<{ readonly ours: number; readonly baseline: number }>;
  readonly unit?: string;
}

/**
 * The median milliseconds of each way, taken in turns so that a busy machine slows all alike. A first part of the
 * rounds warms up and does not count.
 */
export async function compare<Way extends string>(
  rounds: number,
  ways: Readonly<Record<Way, () => unknown>>,
): Promise<Record<Way, number>> {
  const names = Object.keys(ways) as Way[];
  const times = new Map(names.map(name => [name, [] as number[]]));
  for (let round = -rounds / 2; round < rounds; round += 1) {
    for (const [name, list] of times) {
      const begun = performance.now();
      await ways[name]();
      if (round >= 0) list.push(performance.now() - begun);
    }
  }
  const median = (list: number[]) => list.toSorted((a, b) => a - b)[list.length >> 1] ?? 0;
  return Object.fromEntries([...times].map(([name, list]) => [name, median(list)])) as Record<Way, number>;
}
