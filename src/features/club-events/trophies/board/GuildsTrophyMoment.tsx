import type { TrophySourcesType } from '@/features/clubs';
import type { TrophyInfo } from '../models/awards';
import { HudVerticalPosition, TrophyHorizontalPosition } from '../models/placement';
import TrophyWalletHud from '../flight/TrophyWalletHud';
import TrophySummaryOverlay from '../summary/TrophySummaryOverlay';

export interface GuildsTrophyMomentProps {
  /** Without one all trophies are summed up that the player has not seen. */
  sourceType?: TrophySourcesType;
  trophyInfo?: TrophyInfo;
}

/** What the native board shows when its game has brought trophies. */
export default function GuildsTrophyMoment({ sourceType, trophyInfo = [] }: GuildsTrophyMomentProps) {
  if (!sourceType) return <TrophySummaryOverlay />;
  return (
    <TrophyWalletHud
      sourceType={sourceType}
      trophyInfo={trophyInfo}
      hudVerticalPosition={HudVerticalPosition.Middle}
      trophyHorizontalPosition={TrophyHorizontalPosition.Middle}
    />
  );
}
