import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { carouselPages } from '@/features/games-list';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { featurePart } from '@/ui/featurePart';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { InGameEventsSectionStatus } from '../models/InGameEventsSection';
import { sectionOfChallenge } from '../models/sectionOfChallenge';
import { eventsOnTab } from '../slots';
import { experimentDefaults } from './experimentDefaults';
import type { FlashEventChallenge } from './FlashEventChallenge';
import { FlashEventChallengeStore } from './FlashEventChallengeStore';
import { FlashEventUIStore } from './FlashEventUIStore';
import { kFlashEvents } from './kFlashEvents';

const FlashEventCarouselCell = featurePart('FlashEventCarouselCell', () => import('./FlashEventCarouselCell'));

const events = () => DependencyContainer.get(DomainStoreTypes.FlashEvent);
const dialogs = () => DependencyContainer.get(ScreenStoreTypes.FlashEvent);
const idOf = ({ challengeModel }: FlashEventChallenge) => String(challengeModel.id);

function sectionOf(event: FlashEventChallenge) {
  const { challengeModel } = event;
  // Its points count on after the goal is reached.
  const isDuel = events().isFlashEventLightningDuel(challengeModel) && challengeModel.isCompleted;
  return sectionOfChallenge(kFlashEvents, challengeModel, {
    entryId: idOf(event),
    ...(isDuel && { status: InGameEventsSectionStatus.Seen }),
  });
}

/** Challenges for a few hours or days, each with its own looks. */
export function registerFlashEvents(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.FlashEvent, FlashEventChallengeStore).bind(
    ScreenStoreTypes.FlashEvent,
    FlashEventUIStore,
  );
  eventsOnTab.register({
    section: kFlashEvents,
    sections: () => (events().includeInEventsTab ? events().currentVisibleChallenges.map(sectionOf) : []),
    Cell: FlashEventCarouselCell,
    links: {
      canHandleDeepLink: ({ info }) => info.qv_screen === DeepLinkScreen.FlashEvents,
      executeDeepLink: ({ contentIdentifier }) => dialogs().followLink(contentIdentifier),
    },
  });
  carouselPages.register({
    section: kFlashEvents,
    isShown: () => events().includeInFeatureCarousel,
    entries: () => events().currentVisibleChallenges.map(idOf),
    Cell: FlashEventCarouselCell,
    phylum: entryId => events().currentVisibleChallenges.find(event => idOf(event) === entryId)?.challengeModel.name,
  });
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.FlashEvent,
      // Each event introduces itself once: its dialog marks it as seen.
      config: { Frequency: PopupFrequency.Session, ViewCap: 1 },
      isIntroduction: true,
      shouldShow: () => dialogs().wantsIntroDialog(),
      show: async () => {
        if (!(await loadedAtHome(import('./FlashEventInfoDialog')))) return false;
        void dialogs().showIntroDialog();
        return true;
      },
    }),
  );
}
