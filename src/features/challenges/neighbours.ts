import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** What challenges ask of stores that other features bring. Each may be missing. */

/** A badge that a challenge gives. */
export interface RewardBadge {
  readonly badge_id: number;
  readonly name: string;
  readonly image_name: string;
  readonly imageUrl: string;
}

/** Nothing before the badges have loaded. Observable. */
export const findBadge = (id: number): RewardBadge | undefined =>
  DependencyContainer.find(DomainStoreTypes.Badge)?.badgeMap.get(id);

/** Goals and seasons have weekly challenges of their own. Also those that a newcomer has yet to meet. */
export const hasPersonalGoals = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.isPGLEnabledObservable.value === true;
export const hasSeasonPass = (): boolean => DependencyContainer.find(DomainStoreTypes.SeasonPass)?.isEnabled === true;
