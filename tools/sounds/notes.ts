import { type Instrument, whoosh } from './instruments.ts';
import type { Track } from './Track.ts';

/** Something that is heard: it adds itself to a track. Times are in milliseconds. */
export type Part = (track: Track) => void;

const places: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** The frequency of "F#5", in Hz. */
export function pitch(name: string): number {
  const [, letter = '', sharp, octave] = /^([A-G])(#?)(\d)$/.exec(name) ?? [];
  if (!(letter in places)) throw new Error(`${name} is no note`);
  const halfSteps = places[letter]! + (sharp ? 1 : 0) + 12 * (Number(octave) - 4) - 9;
  return 440 * 2 ** (halfSteps / 12);
}

interface Playing {
  /** When it begins. */
  readonly at?: number;
  readonly loudness?: number;
  /** How much louder the last note is than the first, or softer below 1. */
  readonly swell?: number;
}

/** Notes one after the other, so many milliseconds apart; at 0 they are a chord. */
export function play(instrument: Instrument, notes: string, apart = 0, playing: Playing = {}): Part {
  const { at = 0, loudness = 0.5, swell = 1 } = playing;
  const names = notes.split(' ');
  return track =>
    names.forEach((name, index) => {
      const share = names.length > 1 ? index / (names.length - 1) : 1;
      track.add(instrument(pitch(name)), (at + index * apart) / 1000, loudness * swell ** share);
    });
}

/** Any other sound. */
export const sound = (samples: Float64Array, { at = 0, loudness = 0.5 }: Playing = {}): Part => {
  return track => track.add(samples, at / 1000, loudness);
};

export const rush = (from: number, to: number, milliseconds: number, playing?: Playing): Part =>
  sound(whoosh(from, to, milliseconds / 1000), playing);
