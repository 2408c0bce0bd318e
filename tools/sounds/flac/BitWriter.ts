/** Writes numbers bit by bit, the highest first. */
export class BitWriter {
  private readonly bytes: number[] = [];
  private pending = 0;
  private pendingBits = 0;

  /** At most 32 bits. A negative number is written as its two's complement. */
  write(value: number, bits: number): void {
    for (let bit = bits - 1; bit >= 0; bit--) {
      this.pending = (this.pending << 1) | ((value >>> bit) & 1);
      if (++this.pendingBits < 8) continue;
      this.bytes.push(this.pending);
      this.pending = 0;
      this.pendingBits = 0;
    }
  }

  /** Writes a number of zeros, then a one. */
  writeUnary(zeros: number): void {
    for (let written = 0; written < zeros; written++) this.write(0, 1);
    this.write(1, 1);
  }

  /** Fills up the last byte. */
  align(): void {
    if (this.pendingBits > 0) this.write(0, 8 - this.pendingBits);
  }

  /** What has been written since a byte, which must be aligned. */
  since(start: number): readonly number[] {
    return this.bytes.slice(start);
  }

  get length(): number {
    return this.bytes.length;
  }

  toBytes(): Uint8Array {
    return Uint8Array.from(this.bytes);
  }
}
