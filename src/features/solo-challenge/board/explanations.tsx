/*
 * Wraps the dialogs that explain tickets, streaks and the streak bonus, so that the board can open
 * them without props. Each wrapper takes the kind of ladder from the game on the board and notes
 * its topic as explained in the shared store. `registerBoardDialogs` loads these components by
 * their export name and looks at the same list of topics before it opens one.
 */
import type { ComponentType } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import SoloChallengeEnergyFtueDialog from '../dialogs/SoloChallengeEnergyFtueDialog';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import type { Explanation } from '../stores/SoloChallengeCommonStore';
import { SoloChallengeStreakFTUEActivationDialog } from '../streaks/SoloChallengeStreakFTUEActivationDialog';
import { SoloChallengeStreakInfoDialog } from '../streaks/SoloChallengeStreakInfoDialog';

/** For the ladders to which the game on the board belongs. Players see it once. */
const explaining = (topic: Explanation, Dialog: ComponentType<{ multiType: SoloChallengeMultiType }>) =>
  function BoardExplanation() {
    const { typeOnBoard } = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon);
    const common = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
    // The topic counts as explained once the dialog is mounted, not when it is closed, so a dialog
    // that is cut short does not come again.
    useMountEffect(() => common.markExplained(topic));
    return <Dialog multiType={typeOnBoard} />;
  };

export const TicketsExplanation = explaining('tickets', SoloChallengeEnergyFtueDialog);
export const StreakExplanation = explaining('streak', SoloChallengeStreakInfoDialog);
export const StreakBonusExplanation = explaining('streak_bonus', SoloChallengeStreakFTUEActivationDialog);
