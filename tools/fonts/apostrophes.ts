/**
 * The font pulls an apostrophe and the letters beside it so close that thin weights draw one over the other: "d’ouvrir"
 * reads as "dbouvrir". This takes that kerning out of its table of positions, in place: nothing else in the file moves.
 */
import { brotliCompressSync, brotliDecompressSync } from 'node:zlib';

const kApostrophe = 0x2019;
/** Kinds of positioning. */
const kPairs = 2;
const kExtension = 9;
/** A pair moves its first letter's right edge, and nothing else. */
const kAdvanceAlone = 4;

const numbersAt = (table: Buffer, at: number, count: number): readonly number[] =>
  Array.from({ length: count }, (_, i) => table.readUInt16BE(at + 2 * i));

/** The number of a character's picture. */
function glyphOf(cmap: Buffer, character: number): number {
  for (let i = 0; i < cmap.readUInt16BE(2); i += 1) {
    const table = cmap.readUInt32BE(8 + 8 * i);
    if (cmap.readUInt16BE(table) !== 4) continue;
    const size = cmap.readUInt16BE(table + 6);
    const range = 2 * numbersAt(cmap, table + 14, size / 2).findIndex(end => end >= character);
    const partAt = (part: number) => table + 16 + part * size + range;
    const [first, delta, offset] = [1, 2, 3].map(part => cmap.readUInt16BE(partAt(part))) as [number, number, number];
    const glyph = offset === 0 ? character : cmap.readUInt16BE(partAt(3) + offset + 2 * (character - first));
    return (glyph + delta) & 0xffff;
  }
  throw new Error('The font has no table of characters');
}

/** A glyph's place in a list of glyphs, or its class in a table of classes of the second format. */
function rankOf(gpos: Buffer, at: number, glyph: number, isList: boolean): number | undefined {
  const [format, count] = numbersAt(gpos, at, 2) as [number, number];
  if (format === 1) {
    if (!isList) throw new Error('Another format of classes');
    const place = numbersAt(gpos, at + 4, count).indexOf(glyph);
    return place < 0 ? undefined : place;
  }
  for (let i = 0; i < count; i += 1) {
    const [first, last, rank] = numbersAt(gpos, at + 4 + 6 * i, 3) as [number, number, number];
    if (glyph >= first && glyph <= last) return isList ? rank + glyph - first : rank;
  }
  return undefined;
}

/** Clears the pairs of one table in which the glyph comes first or second. */
function clearPairs(gpos: Buffer, table: number, glyph: number): void {
  const [format, coverage, first, second, count] = numbersAt(gpos, table, 5) as [
    number,
    number,
    number,
    number,
    number,
  ];
  if (first !== kAdvanceAlone || second !== 0) throw new Error('Another kind of kerning');
  const place = rankOf(gpos, table + coverage, glyph, true);
  if (format === 1) {
    numbersAt(gpos, table + 10, count).forEach((offset, i) => {
      const pairs = table + offset;
      for (let pair = pairs + 2; pair < pairs + 2 + 4 * gpos.readUInt16BE(pairs); pair += 4)
        if (i === place || gpos.readUInt16BE(pair) === glyph) gpos.writeInt16BE(0, pair + 2);
    });
    return;
  }
  const [rows, columns, height, width] = numbersAt(gpos, table + 8, 4) as [number, number, number, number];
  const valueAt = (row: number, column: number) => table + 16 + 2 * (row * width + column);
  const [row, column] = [rows, columns].map(classes => rankOf(gpos, table + classes, glyph, false) ?? 0) as [
    number,
    number,
  ];
  if (place !== undefined) gpos.fill(0, valueAt(row, 0), valueAt(row + 1, 0));
  // The first class holds all glyphs that no other one has.
  if (column > 0) for (let each = 0; each < height; each += 1) gpos.writeInt16BE(0, valueAt(each, column));
}

/** The table of positions without that kerning. */
export function loosenApostrophes(original: Buffer, cmap: Buffer): Buffer {
  const gpos = Buffer.from(original);
  const glyph = glyphOf(cmap, kApostrophe);
  const list = gpos.readUInt16BE(8);
  for (const offset of numbersAt(gpos, list + 2, gpos.readUInt16BE(list))) {
    const lookup = list + offset;
    for (const part of numbersAt(gpos, lookup + 6, gpos.readUInt16BE(lookup + 4))) {
      const [kind, table] = [gpos.readUInt16BE(lookup), lookup + part];
      if (kind === kPairs) clearPairs(gpos, table, glyph);
      if (kind === kExtension && gpos.readUInt16BE(table + 2) === kPairs)
        clearPairs(gpos, table + gpos.readUInt32BE(table + 4), glyph);
    }
  }
  return gpos;
}

/** A WOFF2 file with one of its tables replaced by another of the same length. */
export function replaceTable(woff2: Buffer, original: Buffer, replacement: Buffer): Buffer {
  let at = 48;
  const skipNumber = () => {
    while (woff2[at]! & 0x80) at += 1;
    at += 1;
  };
  for (let i = 0; i < woff2.readUInt16BE(12); i += 1) {
    const [tag, version] = [woff2[at]! & 63, woff2[at]! >> 6];
    at += tag === 63 ? 5 : 1;
    skipNumber();
    // Outlines (10) and their places (11) are packed in a way of their own unless the version says otherwise.
    const isTransformed = tag === 10 || tag === 11 ? version === 0 : version !== 0;
    if (isTransformed) skipNumber();
  }
  const tables = brotliDecompressSync(woff2.subarray(at, at + woff2.readUInt32BE(20)));
  const place = tables.indexOf(original);
  if (place < 0 || original.length !== replacement.length) throw new Error('The table is not in the file');
  replacement.copy(tables, place);
  const packed = brotliCompressSync(tables);
  const file = Buffer.concat([woff2.subarray(0, at), packed, Buffer.alloc(-(at + packed.length) & 3)]);
  file.writeUInt32BE(file.length, 8);
  file.writeUInt32BE(packed.length, 20);
  return file;
}
