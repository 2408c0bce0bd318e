import { AccentColors, NeutralColors, semantic } from '@/ui/theme/tokens';

export const AchievementColors = {
  /** The colours of signs that belong to an achievement’s category. */
  categories: {
    all: '#5243A8',
    words: '#1F8F96',
    games: '#E0560F',
    trials: '#6B3396',
    friends: '#CF3F79',
  },
  /** The chosen category’s name. */
  chosen: '#43368F',
  /** Cards of what is reached. */
  reached: ['#FFFDF6', '#FFF1D2'],
  reachedBack: semantic.cardToActOnBack,
  reachedSheet: '#FFF6E0',
  /** Marks for tiers beside the sign. */
  tierReached: semantic.reward,
  tierReachedBack: '#C9831A',
  tierAhead: '#E0D9EA',
  /** The date on which something was reached. */
  date: '#1B6B3A',
  dateGround: '#DDF0E4',
  check: AccentColors.leaf,
  bar: semantic.tray,
  bookText: NeutralColors.white,
} as const;
