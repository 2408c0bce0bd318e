import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { kHourInMillis } from '@/core/time/TimeConstants';
import type { SoloGoal } from './goals';

/** How long a bot still rests. Hours come with their minutes where there is room. */
export const freeInText = ({ nextAttemptRemainingTimeInMillis: wait }: SoloGoal, isShort = false): string =>
  LocUtils.getStringFromTimeInterval(wait, loc('lrm3_solo_series_free_in'), wait > kHourInMillis && !isShort ? 2 : 1);
