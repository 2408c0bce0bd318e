/*
 * Registers with the board feature the dialogs that the native board may ask for in a ladder's
 * game, and the tip about stars. The components are loaded when they are needed, not at
 * registration. Some entries also check whether the dialog fits: the announcement needs a known
 * game, the offer of one more move waits for the packages, and the explanations are skipped once
 * their topic is in the shared store's list.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { boardDialogs, boardTips, RNDialogName } from '@/features/board';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { isSoloGameKnown } from '../stores/findSoloGame';
import type { Explanation } from '../stores/SoloChallengeCommonStore';
import { loadAnnouncement } from './announcement';
import type { SoloBoardDialogs } from './boardRequests';
import type * as explanations from './explanations';

/** After a launch on the board the packages can come later than the question. */
const kPatience = 5 * kSecondInMillis;

type PropsOf<Name extends keyof SoloBoardDialogs> = SoloBoardDialogs[Name]['props'];

const explain = (name: RNDialogName, topic: Explanation, component: keyof typeof explanations) =>
  boardDialogs.register({
    name,
    // The loader hands over a module with a default export, while the explanations are named ones,
    // so the wanted one is wrapped.
    load: async () => ({ default: (await import('./explanations'))[component] }),
    // A topic that is already explained has its answer at once and opens nothing; `undefined` lets
    // the dialog come.
    knownAnswer: () =>
      DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon).explained.includes(topic) ? '' : undefined,
  });

/** What the native board opens by name in a ladder's game, and what it says of stars. */
export function registerBoardDialogs(): void {
  boardTips.register({
    key: PopupContentKey.GameboardMasteryFtue,
    fits: ({ attachedGame }) => Boolean(attachedGame?.isSoloSeries && attachedGame.isActive),
  });
  boardDialogs.register<PropsOf<RNDialogName.RNStartOfGameSoloChallengeDialog>>({
    name: RNDialogName.RNStartOfGameSoloChallengeDialog,
    load: loadAnnouncement,
    takes: ['gameId', 'goalId'],
    // Keeps out ids that the app does not know and games that belong to no ladder.
    isReady: ({ gameId, goalId }) => isSoloGameKnown(gameId, goalId),
  });
  boardDialogs.register<PropsOf<RNDialogName.RNSoloChallengeResignDialog>>({
    name: RNDialogName.RNSoloChallengeResignDialog,
    load: () => import('../dialogs/SoloChallengeResignDialog'),
    takes: ['challengeId', 'goalIndex'],
  });
  boardDialogs.register<PropsOf<RNDialogName.RNSoloChallengeDesperateBuyDialog>>({
    name: RNDialogName.RNSoloChallengeDesperateBuyDialog,
    load: () => import('../dialogs/SoloChallengeDesperateBuyDialog'),
    takes: ['gameId'],
    isReady: async () => {
      // The offer is made from a package, and `anotherMove` finds none until the packages are
      // there. The limit keeps the board from waiting on them forever.
      await promiseWithTimeout(DependencyContainer.get(DomainStoreTypes.Economy).whenPackagesValidated, kPatience);
      return true;
    },
  });
  boardDialogs.register({
    name: RNDialogName.RNSoloChallengeTokensInfoDialog,
    load: async () => ({ default: (await import('../dialogs/tokenDialogs')).SoloChallengeTokensInfoDialog }),
  });
  explain(RNDialogName.RNSoloChallengeEnergyFtueDialog, 'tickets', 'TicketsExplanation');
  explain(RNDialogName.RNSoloChallengeStreaksFtueDialog, 'streak', 'StreakExplanation');
  explain(RNDialogName.RNSolochallengeStreaksActivationDialog, 'streak_bonus', 'StreakBonusExplanation');
}
