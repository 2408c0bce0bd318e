import { MoveTypeCode, type MoveRecord } from '@/features/games';

const fields = { userId: 'user_id', from_x: 'from_x', from_y: 'from_y', to_x: 'to_x', to_y: 'to_y' } as const;
const kIndent = ' '.repeat(10);

/** The server closes a game by its own count. */
const closings: readonly (number | undefined)[] = [MoveTypeCode.GameOver, MoveTypeCode.Draw];

/** How the server's copy differs from the move that was sent; nothing when it is the same move. */
export function describeMismatch(sent?: MoveRecord, echoed?: MoveRecord): string | undefined {
  if (!sent || !echoed || closings.includes(sent.from_x)) return undefined;
  const entries = Object.entries(fields);
  if (entries.every(([, field]) => sent[field] === echoed[field])) return undefined;
  return entries.map(([name, field]) => `\n${kIndent}${name} ${sent[field]} ${echoed[field]}`).join('');
}
