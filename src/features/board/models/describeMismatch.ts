import { MoveTypeCode, type MoveRecord } from '@/features/games';

const fields = { userId: 'user_id', from_x: 'from_x', from_y: 'from_y', to_x: 'to_x', to_y: 'to_y' } as const;
const kIndent = ' '.repeat(10);

const closings: readonly (number | undefined)[] = [MoveTypeCode.GameOver, MoveTypeCode.Draw];

/** Either player's device may close a game, and the server does so by its own count. */
export const isClosing = ({ from_x }: MoveRecord): boolean => closings.includes(from_x);

/** How the server's copy differs from the move that was sent; nothing when it is the same move. */
export function describeMismatch(sent?: MoveRecord, echoed?: MoveRecord): string | undefined {
  if (!sent || !echoed || isClosing(sent)) return undefined;
  const entries = Object.entries(fields);
  if (entries.every(([, field]) => sent[field] === echoed[field])) return undefined;
  return entries.map(([name, field]) => `\n${kIndent}${name} ${sent[field]} ${echoed[field]}`).join('');
}
