import { kMysteryBoxDooberProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { carouselPages } from '@/features/games-list';
import { DooberEventsProgressBarRewardsFlow, MysteryBoxEventReward, specialRewards } from '@/features/rewards';
import { DooberEventScreenOptions } from '@/shell/headers/eventScreenOptions';
import { DooberEventsHeader } from '@/shell/headers/featureParts';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { sectionOfChallenge } from '../models/sectionOfChallenge';
import { eventsOnTab } from '../slots';
import { DooberEventsChallengeStore } from './DooberEventsChallengeStore';
import { openDooberEvent } from './openDooberEvent';

const DooberEventsCarouselCell = featurePart('DooberEventsCarouselCell', () => import('./DooberEventsCarouselCell'));

const kSection = 'DooberEvents';
const current = () => DependencyContainer.get(DomainStoreTypes.DooberEventsChallenge).currentChallenge;

function sections() {
  const event = current();
  if (!event) return [];
  return [sectionOfChallenge(kSection, event.challengeModel, { isCompleted: event.percentComplete >= 1 })];
}

/** Events in which players collect items. Each has a web page of its own. */
export function registerDooberEvents(): void {
  DependencyContainer.bind(DomainStoreTypes.DooberEventsChallenge, DooberEventsChallengeStore);
  DooberEventsHeader.register(() => import('./DooberEventsHeader'));
  DooberEventsProgressBarRewardsFlow.register(() => import('./DooberEventsProgressBarRewardsFlow'));
  specialRewards.register({
    isKind: id => id === kMysteryBoxDooberProductId,
    create: (id, count) => new MysteryBoxEventReward(id, count),
  });
  eventsOnTab.register({
    section: kSection,
    sections,
    Cell: DooberEventsCarouselCell,
    links: {
      canHandleDeepLink: ({ info }) => info.qv_screen === DeepLinkScreen.Events && current() !== null,
      executeDeepLink: openDooberEvent,
    },
  });
  carouselPages.register({ section: kSection, isShown: () => current() !== null, Cell: DooberEventsCarouselCell });
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.DooberEvent]: {
      load: () => import('./DooberEventScreen'),
      options: DooberEventScreenOptions,
    },
  });
}
