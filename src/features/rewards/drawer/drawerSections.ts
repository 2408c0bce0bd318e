import type { ComponentType } from 'react';
import { registry } from '@/core/slots/registry';

export type RewardDrawerContent = 'dailyLoginBonus' | 'mysteryBoxes' | 'dailyGoals' | 'dailyChallenge';

/**
 * Where a section stands, from the top: 1 a day of the calendar to claim, 2 boxes, 3 goals that are open, 4 the daily
 * challenge, 5 goals that are reached, 6 the calendar at rest.
 */
export type DrawerRank = 1 | 2 | 3 | 4 | 5 | 6;

/** Something to claim or to do, in the drawer below the player's name. */
export interface DrawerSection {
  readonly kind: RewardDrawerContent;
  /** Observable; nothing while the section does not show. */
  readonly rank: () => DrawerRank | undefined;
  /** What comes later has a `load`, as a `featurePart` does: the drawer waits for it. */
  readonly Component: ComponentType & { readonly load?: () => Promise<unknown> };
  /** Observable: the closed drawer bears a mark. */
  readonly hasBadge?: () => boolean;
}

export const drawerSections = registry<DrawerSection>('drawerSections');
