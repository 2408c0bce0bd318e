/*
 * Plays short tones through one audio context, made at the first ring with sound on and kept for
 * later ones. The fanfare is four rings, 90 ms apart.
 */
import { address } from './address';

const scale = [523, 587, 659, 698, 784, 880, 988, 1047] as const;
let context: AudioContext | undefined;

/** A short tone, by its place in the scale. */
export function ring(place: number, delay = 0): void {
  if (!address.hasSound) return;
  context ??= new AudioContext();
  const start = context.currentTime + delay;
  const [tone, volume] = [context.createOscillator(), context.createGain()];
  tone.type = 'triangle';
  tone.frequency.value = scale[Math.min(place, scale.length - 1)]!;
  volume.gain.setValueAtTime(0.12, start);
  // An exponential ramp can't end at zero, so it fades to 0.001 before the stop.
  volume.gain.exponentialRampToValueAtTime(0.001, start + 0.22);
  tone.connect(volume).connect(context.destination);
  tone.start(start);
  tone.stop(start + 0.24);
}

export const fanfare = (): void => [0, 2, 4, 7].forEach((place, index) => ring(place, index * 0.09));
