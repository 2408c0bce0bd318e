import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { carouselPages } from '@/features/games-list';
import { unsentWork } from '@/net/login/unsentWork';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { featurePart } from '@/ui/featurePart';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { InGameEventsSectionStatus } from '../models/InGameEventsSection';
import { sectionOfChallenge } from '../models/sectionOfChallenge';
import { eventsOnTab } from '../slots';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { followWheelLink } from './followWheelLink';
import type { CasualGameEvent } from './models/CasualGameEvent';
import { CasualGameEventState } from './models/CasualGameEventState';
import { CasualGameEventStore } from './stores/CasualGameEventStore';
import { CasualGameEventUIStore } from './stores/CasualGameEventUIStore';
import { CasualGameService } from './stores/CasualGameService';

const CasualGameEventCarouselCell = featurePart(
  'CasualGameEventCarouselCell',
  () => import('./CasualGameEventCarouselCell'),
);

const kSection = 'CasualGameEvents';
const events = () => DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
const dialogs = () => DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);
const entryOf = ({ id }: CasualGameEvent) => String(id);

/** Where puzzles are open it is new until the player has seen it. */
const statuses: Partial<Record<CasualGameEventState, InGameEventsSectionStatus>> = {
  [CasualGameEventState.Locked]: InGameEventsSectionStatus.Inactive,
  [CasualGameEventState.UnlockForSale]: InGameEventsSectionStatus.UnlockNow,
  [CasualGameEventState.BonusForSale]: InGameEventsSectionStatus.UnlockNow,
};

function sectionOf(event: CasualGameEvent) {
  const state = events().casualGameEventState(event);
  const status = statuses[state];
  return sectionOfChallenge(kSection, event.challengeModel, {
    entryId: entryOf(event),
    // The goals are reached before the further puzzles are.
    isCompleted: state === CasualGameEventState.Completed,
    ...(status && { status }),
  });
}

/** Puzzles on a web page, which open in phases. */
export function registerWordWheel(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.CasualGame, CasualGameService)
    .bind(DomainStoreTypes.CasualGameEvent, CasualGameEventStore)
    .bind(ScreenStoreTypes.CasualGameEvent, CasualGameEventUIStore);
  unsentWork.register({ isThere: () => events().unsentRecords.size > 0, send: () => events().sendUnsentRecords() });
  eventsOnTab.register({
    section: kSection,
    sections: () => events().runningChallenges.map(sectionOf),
    Cell: CasualGameEventCarouselCell,
    links: {
      canHandleDeepLink: ({ info }) => info.qv_screen === DeepLinkScreen.CasualGame,
      executeDeepLink: followWheelLink,
    },
  });
  carouselPages.register({
    section: kSection,
    isShown: () => events().runningChallenges.length > 0,
    entries: () => events().runningChallenges.map(entryOf),
    Cell: CasualGameEventCarouselCell,
    phylum: entryId => events().runningChallenges.find(event => entryOf(event) === entryId)?.challengeModel.name,
  });
  scheduledPopups.register({
    ...ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.CasualGame,
      // Each event introduces itself once: its dialog marks it as seen.
      config: { Frequency: PopupFrequency.Session, ViewCap: 1 },
      isIntroduction: true,
      shouldShow: async () => {
        await dialogs().whenInitialized;
        return dialogs().shouldShowIntroDialog;
      },
      show: () => {},
    }),
    // Other popups also wait for the page that it may lead to.
    show: async () => {
      if (await loadedAtHome(import('./dialogs/CasualGameEventInfoDialog'))) await dialogs().showIntroDialog();
    },
  });
  debugSections.register(() => import('./debug'));
}
