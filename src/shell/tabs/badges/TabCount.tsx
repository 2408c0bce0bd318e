import { TabBadge } from '@/ui/controls/tabBadges';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import type { NotificationBadgeKey } from './NotificationBadgeKey';

interface TabCountProps {
  badgeKey?: NotificationBadgeKey;
  value: number;
}

/** A count over a tab's icon, with a ring that keeps the two apart. */
export const TabCount = ({ badgeKey, value }: TabCountProps) => (
  <TabBadge
    badgeKey={badgeKey}
    badgeValue={value}
    style={{ right: -5, boxShadow: `0 0 0 2px ${SkuUtils.getColours().velvet[0]}` }}
  />
);
