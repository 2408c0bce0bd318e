import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { boardTips } from '@/features/board';
import { practicePartnerFlows } from '@/features/games';
import { featureSections, GameListSectionType, PracticeModeCell } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { registerCelebribots } from './celebrity/registerCelebribots';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { OpenPracticePartnersStore } from './partners/OpenPracticePartnersStore';
import { OpenPracticePartnersUIStore } from './partners/OpenPracticePartnersUIStore';
import { PracticePartnersStore } from './partners/PracticePartnersStore';
import { PracticePartnersUIStore } from './partners/PracticePartnersUIStore';
import { kPickMyMatchHeight } from './pick-my-match/kPickMyMatchHeight';
import { PickMyMatchUIStore } from './pick-my-match/PickMyMatchUIStore';
import {
  OpenPracticePartnersForcedAutostartUIStore,
  PracticePartnersForcedAutostartUIStore,
} from './planned/forcedAutostartStores';
import { PracticeModeUIStore } from './practice/PracticeModeUIStore';
import { registerWaysToPractise } from './waysToPractise';

export { PracticePartnersGameContext } from './partners/PracticePartnersTaxonomy';
export { PracticeModeAvatar } from './practice/PracticeModeAvatar';

const PickMyMatchCell = featurePart('PickMyMatchCell', () => import('./pick-my-match/PickMyMatchCell'));
const partnerFlows = () => DependencyContainer.get(ScreenStoreTypes.PracticePartners);

/** Games against bots: those of this device and those of the server. */
export function registerBots(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.PracticePartners, PracticePartnersStore)
    .bind(DomainStoreTypes.OpenPracticePartners, OpenPracticePartnersStore)
    .bind(ScreenStoreTypes.PracticePartners, PracticePartnersUIStore)
    .bind(ScreenStoreTypes.OpenPracticePartners, OpenPracticePartnersUIStore)
    .bind(ScreenStoreTypes.PracticePartnersForcedAutostart, PracticePartnersForcedAutostartUIStore)
    .bind(ScreenStoreTypes.OpenPracticePartnersForcedAutostart, OpenPracticePartnersForcedAutostartUIStore)
    .bind(ScreenStoreTypes.PickMyMatch, PickMyMatchUIStore)
    .bind(ScreenStoreTypes.PracticeMode, PracticeModeUIStore);
  practicePartnerFlows.register({
    startCreateGameFlow: options => partnerFlows().startCreateGameFlow(options),
    startCreateGameWithConfigDialogFlow: bot => partnerFlows().startCreateGameWithConfigDialogFlow(bot),
    startRematchFlow: (...rematch) => partnerFlows().startRematchFlow(...rematch),
  });
  debugSections.register(() => import('./debug'));
  PracticeModeCell.register(() => import('./practice/PracticeModeCell'));
  registerWaysToPractise();
  registerCelebribots();
  boardTips.register({
    key: PopupContentKey.SoloPlayToaster,
    // A fast game has its clock.
    fits: ({ attachedGame, isAttachedToClassic }) => isAttachedToClassic && Boolean(attachedGame?.isPracticeMode),
  });
  featureSections.register({
    type: GameListSectionType.PickMymatch,
    isShown: () => DependencyContainer.get(ScreenStoreTypes.PickMyMatch).isShownOnHome,
    isWaiting: () => true,
    Cell: PickMyMatchCell,
    height: kPickMyMatchHeight,
  });
}
