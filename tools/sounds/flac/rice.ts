import type { BitWriter } from './BitWriter.ts';

/** Small numbers of either sign become small numbers without one. */
const folded = (value: number): number => (value >= 0 ? value * 2 : -value * 2 - 1);

const kLargestParameter = 14;

interface Partitions {
  readonly bits: number;
  readonly order: number;
  readonly parameters: readonly number[];
}

const bitsOf = (values: Int32Array, from: number, to: number, parameter: number): number => {
  let bits = (to - from) * (parameter + 1);
  for (let index = from; index < to; index++) bits += Math.floor(folded(values[index]!) / 2 ** parameter);
  return bits;
};

/** A parameter near the mean is the best or next to it. */
function bestParameter(values: Int32Array, from: number, to: number): [parameter: number, bits: number] {
  let sum = 0;
  for (let index = from; index < to; index++) sum += folded(values[index]!);
  const near = Math.floor(Math.log2(Math.max(sum / Math.max(to - from, 1), 1)));
  const tried = [near - 1, near, near + 1].map(parameter => Math.max(0, Math.min(parameter, kLargestParameter)));
  return tried
    .map((parameter): [number, number] => [parameter, bitsOf(values, from, to, parameter)])
    .reduce((best, next) => (next[1] < best[1] ? next : best));
}

/** Where the partitions of a block begin and end. The first lacks the samples that no error stands for. */
const boundsOf = (partition: number, order: number, blockSize: number, skipped: number): [number, number] => {
  const size = blockSize / 2 ** order;
  return [Math.max(0, partition * size - skipped), (partition + 1) * size - skipped];
};

/** Cuts the errors into stretches, each with a parameter of its own, in the way that takes the fewest bits. */
export function partition(values: Int32Array, blockSize: number, skipped: number): Partitions {
  const possible = [0, 1, 2, 3, 4, 5].filter(order => blockSize % 2 ** order === 0 && blockSize / 2 ** order > skipped);
  return possible
    .map(order => {
      const best = Array.from({ length: 2 ** order }, (_, index) =>
        bestParameter(values, ...boundsOf(index, order, blockSize, skipped)),
      );
      const bits = best.reduce((sum, [, cost]) => sum + cost + 4, 0);
      return { order, bits, parameters: best.map(([parameter]) => parameter) };
    })
    .reduce((best, next) => (next.bits < best.bits ? next : best));
}

export function writeResidual(
  writer: BitWriter,
  values: Int32Array,
  { order, parameters }: Partitions,
  blockSize: number,
  skipped: number,
): void {
  writer.write(0, 2);
  writer.write(order, 4);
  parameters.forEach((parameter, index) => {
    writer.write(parameter, 4);
    const [from, to] = boundsOf(index, order, blockSize, skipped);
    for (const value of values.subarray(from, to)) {
      writer.writeUnary(Math.floor(folded(value) / 2 ** parameter));
      writer.write(folded(value), parameter);
    }
  });
}
