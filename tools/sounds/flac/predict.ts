/** A way to guess each sample from those before it. Only the first samples and the errors are written. */
export interface Prediction {
  readonly order: number;
  readonly residual: Int32Array;
  /** Missing where the guess only follows the slope of the samples. */
  readonly linear?: { readonly coefficients: readonly number[]; readonly shift: number };
}

export const kPrecision = 13;

/** Continues the samples as a constant, a line, a parabola and so on. */
export function predictBySlope(samples: Int32Array, order: number): Prediction {
  let residual = samples;
  for (let step = 0; step < order; step++) {
    const before = residual;
    residual = before.map((sample, index) => (index === 0 ? sample : sample - before[index - 1]!));
  }
  return { order, residual: residual.slice(order) };
}

/** Guesses with the weights that suit this very stretch of sound best. */
export function predictLinearly(samples: Int32Array, order: number): Prediction | undefined {
  const weights = solve(autocorrelation(samples, order), order);
  const largest = Math.max(...weights.map(Math.abs));
  if (!(largest > 0) || !Number.isFinite(largest)) return undefined;
  const shift = Math.min(kPrecision - 2 - Math.floor(Math.log2(largest)), 15);
  if (shift < 0) return undefined;
  const limit = 2 ** (kPrecision - 1);
  const coefficients = weights.map(weight => Math.max(-limit, Math.min(Math.round(weight * 2 ** shift), limit - 1)));
  const residual = new Int32Array(samples.length - order);
  for (let index = order; index < samples.length; index++) {
    let sum = 0;
    for (let back = 0; back < order; back++) sum += coefficients[back]! * samples[index - 1 - back]!;
    residual[index - order] = samples[index]! - Math.floor(sum / 2 ** shift);
  }
  return { order, residual, linear: { coefficients, shift } };
}

/** How alike the samples are to themselves some places on. The ends of the stretch count less. */
function autocorrelation(samples: Int32Array, order: number): number[] {
  const middle = (samples.length - 1) / 2;
  const windowed = Float64Array.from(samples, (sample, index) => sample * (1 - ((index - middle) / middle) ** 2));
  return Array.from({ length: order + 1 }, (_, lag) => {
    let sum = 0;
    for (let index = lag; index < windowed.length; index++) sum += windowed[index]! * windowed[index - lag]!;
    return sum;
  });
}

/** Levinson and Durbin's recursion. */
function solve(correlation: readonly number[], order: number): number[] {
  let weights: number[] = [];
  let error = correlation[0]! * (1 + 1e-9);
  for (let step = 0; step < order && error > 0; step++) {
    const missed = weights.reduce(
      (rest, weight, index) => rest - weight * correlation[step - index]!,
      correlation[step + 1]!,
    );
    const reflection = missed / error;
    const mirrored = weights.toReversed();
    weights = [...weights.map((weight, index) => weight - reflection * mirrored[index]!), reflection];
    error *= 1 - reflection ** 2;
  }
  return Array.from({ length: order }, (_, index) => weights[index] ?? 0);
}
