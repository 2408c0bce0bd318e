type Rules = Readonly<Record<string, (member: unknown) => boolean>>;

/** The first member of a record, or of one of several, that is not as its rule wants it; nothing where all are. */
export const misfit = (rules: Rules, ...records: readonly unknown[]): string | undefined => {
  for (const record of records) {
    const members = Object(record) as Readonly<Record<string, unknown>>;
    const name = Object.keys(rules).find(key => !rules[key]!(members[key]));
    if (name) return `${name} cannot be ${JSON.stringify(members[name])}`;
  }
  return undefined;
};

export const isText = (member: unknown): boolean => typeof member === 'string';
export const isFilled = (member: unknown): boolean => isText(member) && member !== '';
export const isDigits = (member: unknown): boolean => isText(member) && /^\d+$/.test(member as string);
export const isFilledList = (member: unknown): boolean => Array.isArray(member) && member.length > 0;
export const isOneOf =
  (table: object) =>
  (member: unknown): boolean =>
    Object.values(table).includes(member);
