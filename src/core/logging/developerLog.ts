import { describeFailure, isHttpFailure } from './describeFailure';

type Level = 'warn' | 'info' | 'debug';

const needsCare = (value: unknown): boolean =>
  isHttpFailure(value) || (value instanceof Error && value.cause !== undefined);

/** The console prints whole objects: headers and bodies are kept out of it, also where a detail holds the failure. */
const printable = (detail: unknown): unknown => {
  if (needsCare(detail)) return describeFailure(detail);
  const members = typeof detail === 'object' && detail !== null ? Object.entries(detail) : [];
  if (!members.some(([, member]) => needsCare(member))) return detail;
  return Object.fromEntries(
    members.map(([key, member]) => [key, needsCare(member) ? describeFailure(member) : member]),
  );
};

/** Writes one line for a developer to read. */
export const developerLog = (level: Level, tag: string, ...details: unknown[]): void => {
  try {
    console[level](tag, ...details.filter(detail => detail !== undefined).map(printable));
  } catch {
    // A line that cannot be written is not worth a failure.
  }
};
