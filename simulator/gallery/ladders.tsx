/*
 * Offers the dialogs of solo challenges at the press of a button and shows the progress of a
 * streak in two sizes. Three tables map the label of a button to a function that renders a dialog,
 * and the dialog store receives that function. A fourth maps labels to numbers of wins, which
 * setWins writes to the sample data. The samples are bound at load, since the dialogs and the
 * progress rings expect their stores in the container.
 */
import type { ReactNode } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import {
  SoloChallengePrestigeFTUEDialog,
  SoloChallengePrestigeLadderFTUEDialog,
} from '@/features/solo-challenge/celebrations/prestigeDialogs';
import { SoloChallengeCompleteDialog } from '@/features/solo-challenge/celebrations/SoloChallengeCompleteDialog';
import { SoloChallengeMasteryCompleteDialog } from '@/features/solo-challenge/celebrations/SoloChallengeMasteryCompleteDialog';
import { SoloChallengeCarouselTooltip } from '@/features/solo-challenge/controls/SoloChallengeCarouselTooltip';
import SoloChallengeResignDialog from '@/features/solo-challenge/dialogs/SoloChallengeResignDialog';
import {
  SoloChallengeTokensInfoDialog,
  SoloChallengeTokensRechargeDialog,
} from '@/features/solo-challenge/dialogs/tokenDialogs';
import { SoloChallengeInfoDialog } from '@/features/solo-challenge/mastery/SoloChallengeInfoDialog';
import { SoloChallengeMasteryInfoDialog } from '@/features/solo-challenge/mastery/SoloChallengeMasteryInfoDialog';
import { SoloChallengeMasteryIntroDialog } from '@/features/solo-challenge/mastery/SoloChallengeMasteryIntroDialog';
import { SoloChallengeMasteryRewardsIntroDialog } from '@/features/solo-challenge/mastery/SoloChallengeMasteryRewardsIntroDialog';
import { SoloChallengeMultiType } from '@/features/solo-challenge/models/SoloChallengeMultiType';
import { SoloChallengeStreakInfoDialog } from '@/features/solo-challenge/streaks/SoloChallengeStreakInfoDialog';
import { SoloChallengeStreakProgress } from '@/features/solo-challenge/streaks/SoloChallengeStreakProgress';
import { semantic } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import { bindLadders, setWins } from './frame/sampleLadders';
import { State, States } from './frame/States';

// Stands at the top level so that it runs once per load and ahead of the first render; inside the
// component it would run again with each render.
bindLadders();

const { MAIN } = SoloChallengeMultiType;

/**
 * The values are functions, not finished elements, so nothing is created until a dialog is shown.
 * Each key is both the label and the name for the lookup, and the buttons appear in the order of
 * the entries.
 */
const celebrations: Record<string, () => ReactNode> = {
  'a ladder complete': () => <SoloChallengeCompleteDialog soloChallengeMultiType={MAIN} />,
  'all stars': () => <SoloChallengeMasteryCompleteDialog soloChallengeMultiType={MAIN} />,
  'a second ladder': () => <SoloChallengePrestigeFTUEDialog />,
  'the second ladder opens': () => <SoloChallengePrestigeLadderFTUEDialog />,
};
/**
 * Kept apart from the celebrations just to give these dialogs a section of their own; they are
 * opened in the same way. Those that take a multiType get MAIN, the ladder that the rest of the
 * page uses.
 */
const explanations: Record<string, () => ReactNode> = {
  welcome: () => <SoloChallengeInfoDialog />,
  'stars are left': () => <SoloChallengeMasteryIntroDialog />,
  'stars bring boxes': () => <SoloChallengeMasteryRewardsIntroDialog multiType={MAIN} />,
  'all boxes for stars': () => <SoloChallengeMasteryInfoDialog multiType={MAIN} />,
  tokens: () => <SoloChallengeTokensInfoDialog />,
  'new tokens': () => <SoloChallengeTokensRechargeDialog source="gallery" />,
};
/**
 * These open from the section with the rings, so the wins can be set first and the dialog opened
 * afterwards. The challenge id and goal index are sample values.
 */
const streakDialogs: Record<string, () => ReactNode> = {
  'what it brings': () => <SoloChallengeStreakInfoDialog multiType={MAIN} />,
  'to give up': () => <SoloChallengeResignDialog challengeId={1} goalIndex={2} />,
};
/**
 * Zero is among them so that a streak can be taken back to its start. It passes through the lookup
 * below unharmed, because the exclamation mark there is a matter of types and does not test the
 * value.
 */
const wins: Record<string, number> = { none: 0, three: 3, five: 5, seven: 7 };

/** What ladders of bots celebrate and explain. */
export default function Ladders() {
  // One store serves all three groups of buttons. Their names are taken from the keys of the table
  // they are looked up in, so the two cannot drift apart when an entry is added.
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  // Both rings share these props and therefore show the same streak; a press on "five" calls
  // setWins(5) for both. What differs is given after the spread: the small ring sets the width of
  // its segments, the large one asks for the warning.
  const streak = { multiType: MAIN, showStreakValue: true };
  return (
    <>
      <States title="Celebrations and introductions">
        <Openers names={Object.keys(celebrations)} onOpen={name => dialogUIStore.show(celebrations[name]!)} />
      </States>
      <States title="Stars and tokens">
        <Openers names={Object.keys(explanations)} onOpen={name => dialogUIStore.show(explanations[name]!)} />
      </States>
      <States title="Wins in a row" background={semantic.velvet[0]}>
        <State>
          <SoloChallengeStreakProgress {...streak} size={54} progressBarWidth={6} segmentWidth={2} />
        </State>
        <State>
          <SoloChallengeStreakProgress {...streak} showWarning size={88} progressBarWidth={9} />
        </State>
        <Openers names={Object.keys(wins)} onOpen={name => setWins(wins[name]!)} />
        <Openers names={Object.keys(streakDialogs)} onOpen={name => dialogUIStore.show(streakDialogs[name]!)} />
      </States>
      <States title="On home">
        <State>
          <SoloChallengeCarouselTooltip />
        </State>
      </States>
    </>
  );
}
