import { editions, PrimaryColors } from '@/ui/theme/tokens';

/** The calendar of daily rewards. */
export const DailyLoginColors = { available: ['#FFFDF4', '#FFE9B8'], bonus: ['#C23B74', '#8E2456'] } as const;

const rewardDrawer = {
  contentsBackgroundGradientStart: '#A4348B',
  contentsBackgroundGradientMiddle: '#2EAFA8',
  contentsBackgroundGradientEnd: PrimaryColors.denim,
  headerGradientStart: PrimaryColors.denim,
  headerGradientEnd: editions.lrm3.accent,
  dailyGoalsCompletedText: '#B4E743',
  divider: '#30538E',
} as const;

/** The drawer of rewards in each edition. */
export const RewardDrawerColors = {
  lrm1: {
    ...rewardDrawer,
    contentsBackgroundGradientStart: '#2A89AC',
    headerGradientStart: editions.lrm1.MainColors.headerBackground,
    headerGradientEnd: editions.lrm1.MainColors.headerBackground,
  },
  lrm2: {
    ...rewardDrawer,
    contentsBackgroundGradientStart: '#872270',
    contentsBackgroundGradientMiddle: '#9C62DF',
    headerGradientStart: '#B24B96',
    headerGradientEnd: '#993DAD',
  },
  lrm3: rewardDrawer,
} as const;
