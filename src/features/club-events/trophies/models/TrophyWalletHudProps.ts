import type { TrophySourcesType } from '@/features/clubs';
import type { TrophyInfo } from './awards';
import type { HudVerticalPosition, TrophyHorizontalPosition } from './placement';

export interface TrophyWalletHudProps {
  readonly sourceType: TrophySourcesType;
  /** What was earned, without the club's boost. */
  readonly trophyInfo: TrophyInfo;
  readonly hudVerticalPosition?: HudVerticalPosition;
  readonly trophyHorizontalPosition?: TrophyHorizontalPosition;
  /** Where the trophies appear, in the app's window. Both, or neither. */
  readonly overrideTrophyX?: number;
  readonly overrideTrophyY?: number;
  /** The club's trophies before these, where its board may have been asked since. */
  readonly clubScoreBefore?: number;
}
