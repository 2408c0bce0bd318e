import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type InGameEventsSection, eventsOnTab, InGameEventsSectionStatus } from '@/features/events';
import { featurePart } from '@/ui/featurePart';

const kSection = 'Celebribots';

const CelebribotEventCell = featurePart('CelebribotEventCell', () => import('./CelebribotEventCell'));

function currentEvent(): readonly InGameEventsSection[] {
  const store = DependencyContainer.get(DomainStoreTypes.Celebribots);
  const screenStore = DependencyContainer.get(ScreenStoreTypes.Celebribots);
  const { activeCelebribot, isEventActive, remainingTimeMillis, requiredWins, startedAt, victories } = store;
  if (!isEventActive || !activeCelebribot) return [];
  const { Completed, New, Seen } = InGameEventsSectionStatus;
  return [
    {
      identifier: `celebribot_${activeCelebribot.id}`,
      status: victories >= requiredWins ? Completed : screenStore.isSeenInEventsTab ? Seen : New,
      startedAt,
      timeLeft: remainingTimeMillis,
      carouselSectionData: { section: kSection },
      markAsSeen: () => screenStore.markSeenInEventsTab(),
    },
  ];
}

export function registerCelebribotEvent(): void {
  eventsOnTab.register({ section: kSection, sections: currentEvent, Cell: CelebribotEventCell });
}
