import { AccentColors, NeutralColors, semantic } from '@/ui/theme/tokens';

/** Standings of a week: rows, the player's own among them, and results. */
export const LeaderboardRowColors = {
  rise: '#24703A',
  fall: AccentColors.scarlet,
  riseOnVelvet: '#8EE29B',
  fallOnVelvet: '#FF9DAE',
  own: '#E6F0FA',
  /** The own row where it is pinned, from top to bottom. */
  pinned: [NeutralColors.white, '#E3EFFB'],
  pinnedBack: '#7FA9D6',
  pinnedText: '#4A4063',
  /** Below the rows that bring a box. */
  zoneFoot: ['#FFE9B8', '#FFDF9C'],
  zoneBack: semantic.cardToActOnBack,
  zoneText: '#6B3C0A',
  result: ['#FFF8E4', '#FFE6AE'],
  resultBack: semantic.rewardBack,
  /** Below the card of results. */
  cardBack: '#B7ACE6',
  /** How long the week runs, in the header. */
  clock: '#180C3C9E',
  /** The ground on which the header's tabs lie. */
  tray: '#140A4666',
  trayPieceBack: '#B7ACE6',
  /** The rank, written on a medal. */
  medalInk: ['#7A4A08', '#3F4A63', '#5E2C10'],
  ground: ['#6A59D0', '#3B2F8A', '#1C1550'],
  quiet: '#E4E0FB',
  light: NeutralColors.white,
} as const;
