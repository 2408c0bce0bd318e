import type { BoardGame } from './Board';

const kHour = 3_600_000;
const kDay = 24 * kHour;

/** For one move. */
const allowedFor = ({ create_type }: BoardGame) => (/^fast/i.test(create_type ?? '') ? 3 * kHour : 7 * kDay);

const units = [
  ['day', kDay],
  ['hour', kHour],
  ['minute', 60_000],
] as const;

/** What is left for the present move, in words and in the largest whole unit; nothing once it has run out. */
export function timeLeft(game: BoardGame, language: string, now = Date.now()): string | undefined {
  const begun = game.moves?.at(-1)?.created_at ?? game.created_at;
  const left = Date.parse(begun ?? '') + allowedFor(game) - now;
  const [unit, length] = units.find(([, each]) => left >= each) ?? [];
  if (!unit || !length) return undefined;
  return new Intl.NumberFormat(language, { style: 'unit', unit, unitDisplay: 'long' }).format(
    Math.floor(left / length),
  );
}
