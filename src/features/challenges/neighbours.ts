import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** What challenges ask of stores that other features bring. Each may be missing. */

/** A badge that a challenge gives. */
export interface RewardBadge {
  readonly badge_id: number;
  readonly name: string;
  readonly image_name: string;
  readonly imageUrl: string;
}

interface Badges {
  /** Takes over what a record says of a badge, and answers it. */
  updateBadge(record: object): Pick<RewardBadge, 'imageUrl'>;
}

declare module '@/core/container/Token' {
  interface Expected {
    challenges: {
      BadgeStore: Badges;
    };
  }
}

/** Until there are badges a challenge counts as one without. Observable. */
export function findBadge(id: number): RewardBadge | undefined {
  const badges: ReadonlyMap<number, unknown> | undefined = DependencyContainer.find(DomainStoreTypes.Badge)?.badgeMap;
  return badges?.get(id) as RewardBadge | undefined;
}

/** Goals and seasons have weekly challenges of their own. */
export const hasPersonalGoals = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.isEnabled === true;
export const hasSeasonPass = (): boolean => DependencyContainer.find(DomainStoreTypes.SeasonPass)?.isEnabled === true;
