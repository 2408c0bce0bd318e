import type { LocaleCode } from '@/core/text/LocaleCode';
import type { GameRule } from '@/features/games';

type ScriptedMove = readonly [row: number, col: number, direction: 'along' | 'down', word: string];

/** The tiles in the order in which they are drawn: the player's rack, the bot's, and what follows the first word. */
const script = (
  player: string,
  bot: string,
  refill: string,
  ...moves: readonly ScriptedMove[]
): readonly GameRule[] => [
  { FixedTileBagRule: { first: true, letters: (player + bot + refill).split('') } },
  ...moves.map(([row, col, direction, word], index) => ({
    ScriptedMoveRule: { index, row, col, down: direction === 'down', word },
  })),
];

/**
 * The first game of a new player, by its language: two words of the player's, each answered by the bot. Every word after
 * the first runs through one letter that lies already. From there on the game is free.
 */
export const kOnboardingExtraRules: Partial<Record<LocaleCode, readonly GameRule[]>> = {
  en: script(
    'gsmilea',
    'penciun',
    'letor',
    [8, 8, 'along', 'SMILE'],
    [3, 11, 'down', 'PENCIL'],
    [4, 11, 'along', 'EAGLE'],
    [8, 8, 'down', 'SUN'],
  ),
  fr: script(
    'cmondeo',
    'renarus',
    'letia',
    [8, 8, 'along', 'MONDE'],
    [3, 11, 'down', 'RENARD'],
    [4, 11, 'along', 'ECOLE'],
    [8, 9, 'down', 'OU'],
  ),
  de: script(
    'tlebena',
    'freudis',
    'ubesn',
    [8, 8, 'along', 'LEBEN'],
    [3, 11, 'down', 'FREUDE'],
    [4, 10, 'along', 'TRAUBE'],
    [8, 9, 'down', 'EI'],
  ),
  it: script(
    'msprint',
    'amicelo',
    'oreant',
    [8, 8, 'along', 'SPRINT'],
    [4, 11, 'down', 'AMICI'],
    [4, 11, 'along', 'AMORE'],
    [8, 13, 'down', 'TE'],
  ),
  es: script(
    'pmundoe',
    'librtas',
    'otare',
    [8, 8, 'along', 'MUNDO'],
    [4, 12, 'down', 'LIBRO'],
    [4, 10, 'along', 'PELOTA'],
    [7, 9, 'down', 'TU'],
  ),
  pt: script(
    'oviagem',
    'lanchli',
    'mraste',
    [8, 8, 'along', 'VIAGEM'],
    [3, 12, 'down', 'LANCHE'],
    [4, 12, 'along', 'AMOR'],
    [7, 10, 'down', 'LA'],
  ),
};
