/*
 * Packs samples into a FLAC stream: a head, then one frame for each block of up to 4096 samples.
 * Every block is tried with several predictions, and the one estimated to take the fewest bits is
 * written as its first samples plus coded errors. All steps append to one BitWriter, so the order
 * of the writes is the format itself.
 */
import { BitWriter } from './BitWriter.ts';
import { kPrecision, predictBySlope, predictLinearly, type Prediction } from './predict.ts';
import { partition, writeResidual } from './rice.ts';

const kBlockSize = 4096;
const kBits = 16;
const kOrders = { slope: [0, 1, 2, 3, 4], linear: [4, 8, 12] };

/** One channel of 16-bit samples as FLAC (RFC 9639): nothing is lost, and all browsers and phones play it. */
export function encodeFlac(samples: Int32Array, rate: number): Uint8Array {
  const writer = new BitWriter();
  for (const letter of 'fLaC') writer.write(letter.charCodeAt(0), 8);
  writeStreamInfo(writer, samples.length, rate);
  for (let start = 0, frame = 0; start < samples.length; start += kBlockSize, frame++) {
    writeFrame(writer, frame, samples.subarray(start, start + kBlockSize));
  }
  return writer.toBytes();
}

function writeStreamInfo(writer: BitWriter, length: number, rate: number): void {
  writer.write(0x80, 8); // the last block before the sound
  writer.write(34, 24);
  writer.write(kBlockSize, 16);
  writer.write(kBlockSize, 16);
  writer.write(0, 24); // frame sizes: unknown
  writer.write(0, 24);
  writer.write(rate, 20);
  writer.write(0, 3); // one channel
  writer.write(kBits - 1, 5);
  writer.write(0, 4);
  writer.write(length, 32);
  for (let byte = 0; byte < 16; byte++) writer.write(0, 8); // no digest
}

function writeFrame(writer: BitWriter, frame: number, samples: Int32Array): void {
  // The frame number takes a single byte only up to 127; beyond that the format needs a longer
  // code. The limit is 128 * 4096 = 524,288 samples, nearly 24 seconds at 22,050 Hz.
  if (frame > 127) throw new Error('A sound must not be so long');
  const start = writer.length;
  writer.write(0xfff8, 16); // a frame begins; all but the last have the same size
  writer.write(0x70, 8); // the size stands below, the rate in the stream's head
  writer.write(0x08, 8); // one channel, 16 bits
  writer.write(frame, 8);
  writer.write(samples.length - 1, 16);
  writer.write(crc(writer.since(start), 8, 0x07), 8);
  writeSubframe(writer, samples);
  writer.align();
  // Covers the whole frame, its header checksum included. It must follow align, since the writer
  // hands out only finished bytes.
  writer.write(crc(writer.since(start), 16, 0x8005), 16);
}

function writeSubframe(writer: BitWriter, samples: Int32Array): void {
  const { prediction, partitions } = bestPrediction(samples);
  const { order, linear, residual } = prediction;
  // The kind and order share one field: linear order 8 gives 0x27, slope order 2 gives 0x0a.
  writer.write(linear ? 0x20 | (order - 1) : 0x08 | order, 7);
  writer.write(0, 1);
  for (const sample of samples.subarray(0, order)) writer.write(sample, kBits);
  if (linear) {
    writer.write(kPrecision - 1, 4);
    writer.write(linear.shift, 5);
    for (const coefficient of linear.coefficients) writer.write(coefficient, kPrecision);
  }
  writeResidual(writer, residual, partitions, samples.length, order);
}

function bestPrediction(samples: Int32Array) {
  // Order 0 fits even a block of one sample, so there is always a candidate to reduce.
  const fits = (order: number) => order < samples.length;
  const linear = kOrders.linear.filter(fits).map(order => predictLinearly(samples, order));
  const all = [...kOrders.slope.filter(fits).map(order => predictBySlope(samples, order)), ...linear];
  return all
    .filter((prediction): prediction is Prediction => prediction !== undefined)
    .map(prediction => {
      const partitions = partition(prediction.residual, samples.length, prediction.order);
      // What precedes the errors: 8 * (16 + 13) = 232 bits at linear order 8, but 32 at slope
      // order 2. A linear guess must save more than that difference to win.
      const head = prediction.order * (kBits + (prediction.linear ? kPrecision : 0));
      return { prediction, partitions, bits: partitions.bits + head };
    })
    .reduce((best, next) => (next.bits < best.bits ? next : best));
}

function crc(bytes: readonly number[], bits: 8 | 16, polynomial: number): number {
  const top = 2 ** (bits - 1);
  let rest = 0;
  for (const byte of bytes) {
    rest ^= byte << (bits - 8);
    for (let bit = 0; bit < 8; bit++) rest = rest & top ? (rest << 1) ^ polynomial : rest << 1;
    // Drops what was shifted out above the register. With 8 bits and polynomial 7, a lone byte 1
    // ends as 0x107 and is cut to 7.
    rest &= 2 ** bits - 1;
  }
  return rest;
}
