import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { featurePart } from '@/ui/featurePart';
import { sectionOfChallenge } from '../models/sectionOfChallenge';
import { eventsOnTab } from '../slots';

const WeeklyChallengeCarouselCell = featurePart(
  'WeeklyChallengeCarouselCell',
  () => import('./WeeklyChallengeCarouselCell'),
);

const weeks = () => {
  const { canShowWeeklyChallengeContent } = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  const { currentWeeklyChallenge } = DependencyContainer.get(DomainStoreTypes.Challenges);
  return canShowWeeklyChallengeContent && currentWeeklyChallenge ? [currentWeeklyChallenge] : [];
};

const kSection = 'WeeklyChallenge';

/** Home has a card for it already, so that the carousel does without. */
export function registerWeeklyEvent(): void {
  eventsOnTab.register({
    section: kSection,
    sections: () => weeks().map(challenge => sectionOfChallenge(kSection, challenge)),
    Cell: WeeklyChallengeCarouselCell,
  });
}
