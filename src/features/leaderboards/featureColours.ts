import { AccentColors, NeutralColors } from '@/ui/theme/tokens';

/** Standings of a week: rows, the player's own among them, and results. */
export const LeaderboardRowColors = {
  rise: '#24703A',
  fall: AccentColors.scarlet,
  riseOnVelvet: '#8EE29B',
  fallOnVelvet: '#FF9DAE',
  own: '#E6F0FA',
  result: ['#FFF8E4', '#FFE6AE'],
  resultBack: '#D98E20',
  /** Below the card of results. */
  cardBack: '#B7ACE6',
  /** The rank, written on a medal. */
  medalInk: ['#7A4A08', '#3F4A63', '#5E2C10'],
  ground: ['#6A59D0', '#3B2F8A', '#1C1550'],
  quiet: '#E4E0FB',
  light: NeutralColors.white,
} as const;
