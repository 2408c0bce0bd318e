/** Samples a second. The sounds are warm: nothing in them lies above half of this. */
export const kRate = 22_050;

export const samplesIn = (seconds: number): number => Math.round(seconds * kRate);

/** Sounds laid over each other. A loop is a ring: what rings on beyond its end is heard at its beginning. */
export class Track {
  private samples: Float64Array;
  private readonly isRing: boolean;

  private constructor(samples: Float64Array, isRing: boolean) {
    this.samples = samples;
    this.isRing = isRing;
  }

  static open = (): Track => new Track(new Float64Array(0), false);
  static ring = (seconds: number): Track => new Track(new Float64Array(samplesIn(seconds)), true);

  add(sound: Float64Array, seconds: number, loudness = 1): void {
    const start = samplesIn(seconds);
    if (!this.isRing) this.makeRoom(start + sound.length);
    const { length } = this.samples;
    sound.forEach((sample, index) => (this.samples[(start + index) % length]! += sample * loudness));
  }

  get mix(): Float64Array {
    return this.samples;
  }

  private makeRoom(length: number): void {
    if (length <= this.samples.length) return;
    const longer = new Float64Array(length);
    longer.set(this.samples);
    this.samples = longer;
  }
}
