import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { headsUpCards, type HeadsUpCardProps } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { kHudCellRoom } from './hudCellPlace';

const PersonalGoalsHudCellPart = featurePart<HeadsUpCardProps>('PersonalGoalsHudCell');

/** The card that leads from home to the goals. */
export function registerGoalsOnHome(): void {
  PersonalGoalsHudCellPart.register(() => import('./PersonalGoalsHudCell'));
  headsUpCards.register({
    rank: 2,
    // What held for the player at the last launch holds until the native part says something else.
    isEnabled: () => {
      const store = DependencyContainer.find(DomainStoreTypes.PersonalGoals);
      return store?.initialized ? store.isEnabled : undefined;
    },
    Card: PersonalGoalsHudCellPart,
    ...kHudCellRoom,
  });
}
