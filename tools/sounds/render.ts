import type { SoundName } from '../../src/core/sound/Sound.ts';
import { encodeFlac } from './flac/encodeFlac.ts';
import { inRoom, loopInRoom } from './room.ts';
import { loops, score } from './score.ts';
import { kRate, samplesIn, Track } from './Track.ts';

const kLoudest = 32_767;
/** Below this a sound is over. */
const kSilence = 0.0012;
const kFadeOut = 0.03;

/** Loud places round off instead of breaking off. */
const limited = (sample: number): number => 0.9 * Math.tanh(sample);

/** Cuts off what nobody hears, and ends softly. */
function trimmed(samples: Float64Array): Float64Array {
  const end = samples.findLastIndex(sample => Math.abs(sample) > kSilence) + 1;
  const fade = samplesIn(kFadeOut);
  return samples.slice(0, end).map((sample, index) => sample * Math.min(1, (end - 1 - index) / fade));
}

/** A sound as 16-bit samples. */
export function renderSound(name: SoundName): Int32Array {
  const length = loops[name];
  const track = length ? Track.ring(length) : Track.open();
  for (const part of score[name]) part(track);
  const heard = length ? loopInRoom(track.mix) : trimmed(inRoom(track.mix));
  return Int32Array.from(heard, sample => Math.round(limited(sample) * kLoudest));
}

export const renderFile = (name: SoundName): Uint8Array => encodeFlac(renderSound(name), kRate);
