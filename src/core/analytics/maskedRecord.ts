const kMask = '•••';

/** A record as people may read it, without what the server is to keep encrypted. */
export function maskedRecord<Record>(record: Record): Record {
  const { encryptFields } = Object(record) as { encryptFields?: unknown };
  if (!Array.isArray(encryptFields)) return record;
  return { ...record, ...Object.fromEntries((encryptFields as string[]).map(name => [name, kMask])) };
}
