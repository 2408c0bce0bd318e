import { OttoPage } from '@/ui/layout/OttoPage';
import { LeaderboardUtils } from './LeaderboardUtils';

interface LeaderboardsLockedViewProps {
  hasRewards: boolean;
  /** Laid in tiles. */
  title: string;
  subTitle: string;
  ctaLabel?: string;
  ctaOnPress?: () => unknown;
}

/** Stands where there is no board to show. */
export const LeaderboardsLockedView = ({
  hasRewards,
  title,
  subTitle,
  ctaLabel,
  ctaOnPress,
}: LeaderboardsLockedViewProps) => (
  <OttoPage
    picture={LeaderboardUtils.getLockedStateImage(hasRewards)}
    word={title}
    text={subTitle}
    button={ctaLabel && ctaOnPress ? { text: ctaLabel, onPress: ctaOnPress } : undefined}
  />
);
