/** Turns the tables of a WOFF file into the TrueType file that devices load, under a family name of our own. */
import { inflateSync } from 'node:zlib';

export type Tables = Map<string, Buffer>;

const WOFF_SIGNATURE = 0x774f4646;
const TRUE_TYPE_VERSION = 0x00010000;
const CHECKSUM_MAGIC = 0xb1b0afba;

/** A WOFF file is a TrueType font whose tables are each packed with zlib, or left as they are where that is no longer. */
export function unpack(woff: Buffer): Tables {
  if (woff.readUInt32BE(0) !== WOFF_SIGNATURE) throw new Error('Not a WOFF file');
  const count = woff.readUInt16BE(12);
  const tables: Tables = new Map();
  for (let i = 0; i < count; i += 1) {
    const entry = 44 + i * 20;
    const [offset, packed, length] = [4, 8, 12].map(field => woff.readUInt32BE(entry + field)) as [
      number,
      number,
      number,
    ];
    const data = woff.subarray(offset, offset + packed);
    tables.set(woff.toString('latin1', entry, entry + 4), packed < length ? inflateSync(data) : Buffer.from(data));
  }
  return tables;
}

/** The table of names. iOS finds a font by the family (1) and PostScript name (6) in it, Android by its file's name. */
function nameTable(family: string, copyright: string): Buffer {
  const names: [id: number, text: string][] = [
    [0, copyright],
    [1, family],
    [2, 'Regular'],
    [3, family],
    [4, family],
    [6, family],
    [13, 'This Font Software is licensed under the SIL Open Font License, Version 1.1.'],
    [14, 'https://openfontlicense.org'],
  ];
  const header = Buffer.alloc(6 + names.length * 12);
  header.writeUInt16BE(names.length, 2);
  header.writeUInt16BE(header.length, 4);
  const texts: Buffer[] = [];
  let offset = 0;
  names.forEach(([id, text], i) => {
    const encoded = Buffer.from(text, 'utf16le').swap16();
    // Windows, Unicode, English.
    [3, 1, 0x409, id, encoded.length, offset].forEach((value, field) =>
      header.writeUInt16BE(value, 6 + i * 12 + field * 2),
    );
    texts.push(encoded);
    offset += encoded.length;
  });
  return Buffer.concat([header, ...texts]);
}

const padded = (data: Buffer) => Buffer.concat([data, Buffer.alloc(-data.length & 3)]);

function checksum(data: Buffer): number {
  let sum = 0;
  for (let i = 0; i < data.length; i += 4) sum = (sum + data.readUInt32BE(i)) >>> 0;
  return sum;
}

function pack(tables: Tables): Buffer {
  const sorted = [...tables].sort(([a], [b]) => (a < b ? -1 : 1));
  const power = Math.floor(Math.log2(sorted.length));
  const directory = Buffer.alloc(12 + sorted.length * 16);
  directory.writeUInt32BE(TRUE_TYPE_VERSION, 0);
  [sorted.length, 16 * 2 ** power, power, 16 * (sorted.length - 2 ** power)].forEach((value, i) =>
    directory.writeUInt16BE(value, 4 + i * 2),
  );

  let offset = directory.length;
  const bodies = sorted.map(([tag, data], i) => {
    const body = padded(data);
    directory.write(tag, 12 + i * 16, 'latin1');
    [checksum(body), offset, data.length].forEach((value, field) =>
      directory.writeUInt32BE(value, 16 + i * 16 + field * 4),
    );
    offset += body.length;
    return body;
  });
  return Buffer.concat([directory, ...bodies]);
}

export function trueType(tables: Tables, family: string, copyright: string): Buffer {
  const head = tables.get('head');
  if (!head) throw new Error(`${family}: the font has no head table`);
  tables.set('name', nameTable(family, copyright));
  // The sum over the whole file is taken with its own field empty.
  head.writeUInt32BE(0, 8);
  head.writeUInt32BE((CHECKSUM_MAGIC - checksum(pack(tables))) >>> 0, 8);
  return pack(tables);
}
