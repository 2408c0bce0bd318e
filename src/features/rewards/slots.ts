/** What other features say of their rewards, and what they put into the drawer. */
import type { ReactNode, ComponentType } from 'react';
import { registry } from '@/core/slots/registry';
import { slot } from '@/core/slots/slot';
import { isolated } from '@/ui/errors/isolated';
import { featurePart } from '@/ui/featurePart';
import type { MysteryBoxModel } from './models/MysteryBoxModel';
import type { MysteryBoxSpecialReward } from './models/MysteryBoxRewardsData';

/** Rewards of a feature that have a page of their own. */
export interface SpecialRewardKind {
  readonly isKind: (productId: string) => boolean;
  readonly create: (productId: string, count: number) => MysteryBoxSpecialReward;
  /** Brings up to date what the page shows. Called before the rewards are. */
  readonly refresh?: () => Promise<unknown>;
}

export const specialRewards = registry<SpecialRewardKind>('specialRewards');
export const findSpecialReward = (productId: string) => specialRewards.all().find(({ isKind }) => isKind(productId));

/** What a tooltip says of a feature's rewards. */
export interface RewardDescription {
  readonly isKind: (productId: string) => boolean;
  /** Asked each time, in the player's present language. */
  readonly describe: (productId: string) => string;
}

export const rewardDescriptions = registry<RewardDescription>('rewardDescriptions');
export const findRewardDescription = (productId: string) =>
  rewardDescriptions.all().find(({ isKind }) => isKind(productId));

/** How the boxes of a feature announce themselves. Boxes that a feature opens itself need none. */
export interface GrantedBoxes {
  /** What the server gives them for: a `ClaimType`, or a challenge's type. */
  readonly claimType: string;
  /** The word in the analytics. */
  readonly feature: string;
  readonly title: () => string;
  readonly subtitle?: () => string;
  readonly renderBrand?: () => ReactNode;
  /** The player sees that the box has come. */
  readonly onAnnounced?: (box: MysteryBoxModel) => unknown;
}

export const grantedBoxes = registry<GrantedBoxes>('grantedBoxes');
/** Challenges add "::" and their id to their type. */
export const findGrantedBoxes = (claimType: string | undefined) =>
  grantedBoxes.all().find(entry => entry.claimType === claimType?.split('::')[0]);

/** Whether another feature opens these boxes by itself at the moment: then none flies into the drawer. Observable. */
export const opensGrantedBoxes = slot<() => boolean>('opensGrantedBoxes', () => false);

/** How far a reward fills up what it belongs to. `grantedCount` rolls in. */
export const TilesetProgressBar = featurePart<{ readonly customTilesetId: string; readonly grantedCount: number }>(
  'TilesetProgressBar',
);
export const DooberEventsProgressBarRewardsFlow = featurePart<{
  readonly grantedCount: number;
  readonly progress: number;
}>('DooberEventsProgressBarRewardsFlow');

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

export const drawerSections = registry<DrawerSection>(
  'drawerSections',
  isolated(({ kind }) => `RewardDrawer-${kind}`, { rank: undefined, hasBadge: false }),
);
