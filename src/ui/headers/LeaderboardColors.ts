import { SkuUtils } from '../edition/SkuUtils';
import { editions } from '../theme/tokens';

const byEdition = {
  lrm1: [editions.lrm1.MainColors.headerBackground, editions.lrm1.MainColors.headerBackground],
  lrm2: ['#d96175', '#b24b96'],
  lrm3: ['#726cac', '#a05995'],
} as const;

const [headerGradientStartColor, headerGradientEndColor] = byEdition[SkuUtils.edition()];

/** The gradient of the leaderboard's header. */
export const LeaderboardColors = { headerGradientStartColor, headerGradientEndColor };
