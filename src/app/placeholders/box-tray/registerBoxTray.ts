import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { headsUpCards } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';

const BoxTrayCard = featurePart<object>('BoxTrayCard');
const kHeight = 158;

/** Boxes stand on home until there is a drawer for rewards. */
export function registerBoxTray(): void {
  BoxTrayCard.register(() => import('./BoxTrayCard'));
  headsUpCards.register({
    isEnabled: () => {
      const boxes = DependencyContainer.find(DomainStoreTypes.MysteryBox)?.unclaimedMysteryBoxes ?? [];
      return boxes.some(box => box.isAcknowledged);
    },
    Card: BoxTrayCard,
    overhang: kHeight,
  });
}
