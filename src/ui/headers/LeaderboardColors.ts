import { SkuUtils } from '../edition/SkuUtils';
import { LeaderboardHeaderColors } from '../theme/tokens';

const [headerGradientStartColor, headerGradientEndColor] = LeaderboardHeaderColors[SkuUtils.edition()];

/** The gradient of the leaderboard's header. */
export const LeaderboardColors = { headerGradientStartColor, headerGradientEndColor };
