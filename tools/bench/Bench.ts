/** One comparison. `npm run bench` runs what a file here exports by default: one, or a list of them. */
export interface Bench {
  readonly name: string;
  readonly baseline: string;
  /** How many times the baseline we may take at most. */
  readonly aim: number;
  /** Where this aim is missed, `npm run bench` fails. */
  readonly isLimit?: boolean;
  /** Measures both in the same run, in milliseconds unless `unit` says otherwise. */
  run(): Promise<{ readonly ours: number; readonly baseline: number }>;
  readonly unit?: string;
}

const median = (list: readonly number[]) => list.toSorted((a, b) => a - b)[list.length >> 1] ?? 0;

/**
 * The median of what each way answers, asked in turns so that a busy machine slows all alike. A first part of the
 * rounds warms up and does not count.
 */
export async function medians<Way extends string>(
  rounds: number,
  ways: Readonly<Record<Way, () => Promise<number>>>,
): Promise<Record<Way, number>> {
  const names = Object.keys(ways) as Way[];
  const answers = new Map(names.map(name => [name, [] as number[]]));
  for (let round = -rounds / 2; round < rounds; round += 1) {
    for (const [name, list] of answers) {
      const answer = await ways[name]();
      if (round >= 0) list.push(answer);
    }
  }
  return Object.fromEntries([...answers].map(([name, list]) => [name, median(list)])) as Record<Way, number>;
}

/** The median milliseconds that each way takes. */
export function compare<Way extends string>(
  rounds: number,
  ways: Readonly<Record<Way, () => unknown>>,
): Promise<Record<Way, number>> {
  const timed = Object.entries<() => unknown>(ways).map(([name, run]) => [
    name,
    async () => {
      const begun = performance.now();
      await run();
      return performance.now() - begun;
    },
  ]);
  return medians(rounds, Object.fromEntries(timed) as Record<Way, () => Promise<number>>);
}
