import { kRate, samplesIn } from './Track.ts';

/** Where echoes of a small, soft room arrive, in seconds, and how much of the sound comes back. */
const echoes = [0.0297, 0.0371, 0.0411, 0.0437];
const kReturn = 0.62;
const kWet = 0.16;
const kTail = 0.35;
/** Above this frequency the sound gets softer, in Hz. */
const kBright = 5200;

const softened = (samples: Float64Array): Float64Array => {
  const share = 1 - Math.exp((-2 * Math.PI * kBright) / kRate);
  let last = 0;
  return samples.map(sample => (last += share * (sample - last)));
};

function echoed(samples: Float64Array): Float64Array {
  const out = samples.slice();
  for (const seconds of echoes) {
    const delay = samplesIn(seconds);
    const line = new Float64Array(samples.length);
    for (let index = delay; index < samples.length; index++) {
      line[index] = samples[index - delay]! + kReturn * line[index - delay]!;
      out[index]! += (kWet / echoes.length) * line[index]!;
    }
  }
  return out;
}

/** Puts a sound into the room in which all of them are heard. */
export function inRoom(samples: Float64Array): Float64Array {
  const withTail = new Float64Array(samples.length + samplesIn(kTail));
  withTail.set(samples);
  return echoed(softened(withTail));
}

/** The same for a loop: of two turns the second begins with what rings on from the first. */
export function loopInRoom(samples: Float64Array): Float64Array {
  const twice = new Float64Array(samples.length * 2);
  twice.set(samples);
  twice.set(samples, samples.length);
  return echoed(softened(twice)).slice(samples.length);
}
