import { NewsDot } from '@/ui/controls/NewsDot';
import { TabBadge } from '@/ui/controls/tabBadges';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import type { TabNews } from './tabNews';

/** Over a tab's icon: how many people wait for the player, or else a dot for all that is new. */
export function TabCount({ badgeKey, count, waiting = 0 }: TabNews) {
  const [ringColor] = SkuUtils.getColours().velvet;
  if (waiting === 0) return <NewsDot badgeKey={badgeKey} count={count} ringColor={ringColor} />;
  return (
    <TabBadge badgeKey={badgeKey} badgeValue={waiting} style={{ right: -5, boxShadow: `0 0 0 2px ${ringColor}` }} />
  );
}
