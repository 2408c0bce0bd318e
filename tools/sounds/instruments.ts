import { kRate, samplesIn } from './Track.ts';

/** Answers one note: a frequency in Hz, as loud as 1 at most. */
export type Instrument = (frequency: number) => Float64Array;

interface Partial {
  /** As a multiple of the note's frequency. */
  readonly ratio: number;
  readonly loudness: number;
  /** Seconds in which it falls to a thousandth. */
  readonly ring: number;
}

const draw = (seconds: number, at: (time: number, index: number) => number): Float64Array =>
  Float64Array.from({ length: samplesIn(seconds) }, (_, index) => at(index / kRate, index));

const falling = (time: number, ring: number): number => 1000 ** (-time / ring);

/** A beginning without a click. */
const attack = (time: number, seconds: number): number => Math.min(time / seconds, 1);

/** The same noise every time: sounds are built anew on any machine and stay as they are. */
export function noise(seed = 1): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) | 0;
    return state / 2 ** 31;
  };
}

/** A tone that is struck and rings out. High notes ring shorter. */
const struck = (partials: readonly Partial[], onset: number): Instrument => {
  const longest = Math.max(...partials.map(({ ring }) => ring));
  return frequency => {
    const stretch = Math.sqrt(440 / frequency);
    const heard = partials.filter(({ ratio }) => ratio * frequency < kRate * 0.4);
    return draw(longest * stretch, time => {
      const tone = heard.reduce(
        (sum, { ratio, loudness, ring }) =>
          sum + loudness * falling(time, ring * stretch) * Math.sin(2 * Math.PI * ratio * frequency * time),
        0,
      );
      return tone * attack(time, onset);
    });
  };
};

/** Wood, as of a letter tile: the voice of what the player does. */
export const marimba = struck(
  [
    { ratio: 1, loudness: 0.78, ring: 0.75 },
    { ratio: 3.93, loudness: 0.16, ring: 0.16 },
    { ratio: 9.2, loudness: 0.06, ring: 0.05 },
  ],
  0.002,
);

/** Soft metal, as of a music box: the voice of rewards. */
export const bell = struck(
  [
    { ratio: 1, loudness: 0.6, ring: 1.5 },
    { ratio: 2, loudness: 0.2, ring: 0.9 },
    { ratio: 3.01, loudness: 0.13, ring: 0.5 },
    { ratio: 5.4, loudness: 0.07, ring: 0.2 },
  ],
  0.003,
);

/** A breath under chords. */
export const hum: Instrument = frequency => {
  const seconds = 1.3;
  return draw(seconds, time => {
    const swell = Math.sin(Math.PI * Math.min(time / seconds, 1)) ** 1.5;
    const tone = Math.sin(2 * Math.PI * frequency * time) + 0.3 * Math.sin(4 * Math.PI * frequency * time + 1);
    return 0.6 * swell * tone;
  });
};

/** Two tiles that meet: hardly a tone. */
export const clack: Instrument = frequency => {
  const next = noise(7);
  return draw(0.09, time => {
    const knock = 0.4 * falling(time, 0.012) * next();
    const body = [1, 2.3, 3.7].reduce(
      (sum, ratio, index) =>
        sum + (falling(time, 0.08 / (index + 1)) * Math.sin(2 * Math.PI * ratio * frequency * time)) / (index + 2),
      0,
    );
    return attack(time, 0.0008) * (knock + 0.7 * body);
  });
};

/** Air that rushes by, from one pitch to another. */
export const whoosh = (from: number, to: number, seconds: number): Float64Array => {
  const next = noise(3);
  let [low, band] = [0, 0];
  return draw(seconds, time => {
    const share = time / seconds;
    const tuning = 2 * Math.sin((Math.PI * from * (to / from) ** share) / kRate);
    low += tuning * band;
    band += tuning * (next() - low - 0.5 * band);
    return 0.8 * Math.sin(Math.PI * share) ** 2 * band;
  });
};

/** A tone that slides, for what falls or sinks. */
export const slide = (from: number, to: number, seconds: number): Float64Array => {
  let phase = 0;
  return draw(seconds, time => {
    const share = time / seconds;
    phase += (2 * Math.PI * from * (to / from) ** share) / kRate;
    return 0.8 * attack(time, 0.006) * (1 - share) ** 1.5 * (Math.sin(phase) + 0.15 * Math.sin(2 * phase));
  });
};
