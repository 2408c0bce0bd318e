import { runInAction } from 'mobx';
import type { ReactNode } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import {
  SoloChallengePrestigeFTUEDialog,
  SoloChallengePrestigeLadderFTUEDialog,
} from '../celebrations/prestigeDialogs';
import { SoloChallengeCompleteDialog } from '../celebrations/SoloChallengeCompleteDialog';
import { SoloChallengeMasteryCompleteDialog } from '../celebrations/SoloChallengeMasteryCompleteDialog';
import { SoloChallengeInfoDialog } from '../mastery/SoloChallengeInfoDialog';
import { SoloChallengeMasteryInfoDialog } from '../mastery/SoloChallengeMasteryInfoDialog';
import { SoloChallengeMasteryIntroDialog } from '../mastery/SoloChallengeMasteryIntroDialog';
import { SoloChallengeMasteryRewardsIntroDialog } from '../mastery/SoloChallengeMasteryRewardsIntroDialog';
import type { SoloChallenge } from '../models/SoloChallenge';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { SoloChallengeFeatureTaxonomy } from '../SoloChallengeFeatureTaxonomy';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import type { LadderProgress } from './LadderProgress';
import { showTicketTimerFTUEOverlay } from './showTicketTimerFTUEOverlay';
import { getMysteryBoxRewardDialog, whenBoxIsThere } from './tierRewards';

/** The ladder that is on screen. It stays the same, whatever the server lists meanwhile. */
export interface LadderVisit {
  readonly series: SoloChallengeUIStore;
  readonly ladder: SoloChallenge;
  /** The player has gone, or has turned to another ladder: nothing more may open. */
  readonly isOver: () => boolean;
}

type Render = () => ReactNode;
/** What the player is told once. */
type Mark = {
  [Name in keyof LadderProgress]: LadderProgress[Name] extends boolean ? Name : never;
}[keyof LadderProgress];

/** With this many stars players hear what they are good for. */
const kStarsToExplain = 7;

/** The event that the ladder belongs to, unless it is gone. */
const sequenceOf = ({ ladder, series }: LadderVisit): SoloChallengeSequence | undefined => {
  const { currentChallengeSequence: sequence } = series.soloChallengeStore;
  return sequence?.findSoloChallengeById(ladder.challengeModel.id) ? sequence : undefined;
};

/** How far the player is, for the analytics. */
const levelOf = ({ soloChallengeStore }: SoloChallengeUIStore, { latestCompletedGoalIndex }: SoloChallengeSequence) =>
  soloChallengeStore.getEventAndLevelString(latestCompletedGoalIndex);

/** Visits that show a win which brings a box. The box may come later than the win. */
const visitsWithBox = new WeakSet<LadderVisit>();

const isTicketsExplanationDue = ({ soloChallengeStore }: SoloChallengeUIStore): boolean =>
  soloChallengeStore.isSoloSeriesEnergyEnabled &&
  !soloChallengeStore.hasActiveCurrentChallengeGame &&
  !DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon).explained.includes('tickets');

const show = (render: Render) => DependencyContainer.get(ScreenStoreTypes.Dialog).show(render);

/** Each asks for its dialog once it is its turn. Answers how many there were. */
async function showInTurn(visit: LadderVisit, asks: readonly (() => Render | false | undefined)[]): Promise<number> {
  let count = 0;
  for (const ask of asks) {
    const render = !visit.isOver() && ask();
    if (!render) continue;
    count += 1;
    await show(render).whenDismissed;
  }
  return count;
}

const once =
  (progress: LadderProgress, mark: Mark, isDue: boolean, render: Render, count = () => {}) =>
  (): Render | false => {
    if (!isDue || progress[mark]) return false;
    runInAction(() => (progress[mark] = true));
    count();
    return render;
  };

/** Players of the other kind of ladders need no welcome. */
const isUsedToLadders = (series: SoloChallengeUIStore): boolean =>
  [ScreenStoreTypes.SoloChallenge, ScreenStoreTypes.FlashSoloChallenge]
    .map(name => DependencyContainer.get(name))
    .some(
      ({ progress, soloChallengeStore }) =>
        progress !== series.progress &&
        (progress.hasSeenInfo || soloChallengeStore.currentChallengeSequence?.hasAttempted === true),
    );

/** What comes before the ladder moves. It settles when the last dialog is closed. */
export async function showPreLadderAnimationDialogs(visit: LadderVisit): Promise<void> {
  const sequence = sequenceOf(visit);
  if (!sequence) return;
  const { ladder, series } = visit;
  const { progress } = series;
  const latestWin = ladder.getGoalForIndex(ladder.latestCompletedGoalIndex);
  if (progress.hasUnseenProgressionCompletion(ladder) && latestWin?.rewards.claimables.length) visitsWithBox.add(visit);
  const isNew = progress.shouldPlayLadderIntro(sequence);
  const hasTwoLadders = sequence.soloChallenges.length === 2;
  await showInTurn(visit, [
    once(progress, 'hasSeenInfo', isNew && !progress.hasPlayedSoloChallenge && !isUsedToLadders(series), () => (
      <SoloChallengeInfoDialog />
    )),
    // Players who have never played learn the ladder itself first.
    once(
      progress,
      'hasSeenPrestigeFTUE',
      isNew && hasTwoLadders && progress.hasPlayedSoloChallenge,
      () => <SoloChallengePrestigeFTUEDialog />,
      () =>
        SoloChallengeTaxonomy.trackPrestigeFTUEDisplayed(
          SoloChallengeFeatureTaxonomy.introduce,
          levelOf(series, sequence),
        ),
    ),
  ]);
  runInAction(() => {
    if (isNew && hasTwoLadders && !progress.hasPlayedSoloChallenge) progress.hasSeenPrestigeFTUE = true;
    if (sequence.hasAttempted) progress.hasPlayedSoloChallenge = true;
  });
}

/**
 * What follows its movements, one by one. `hasJustSeenLadderCompletion`: the ladder on screen has opened because the one
 * before it was completed.
 */
export async function showPostLadderAnimationDialogs(
  visit: LadderVisit,
  hasJustSeenLadderCompletion: boolean,
): Promise<void> {
  const sequence = sequenceOf(visit);
  if (!sequence) return;
  const { ladder, series } = visit;
  const { progress } = series;
  const { multiSoloChallengeType: multiType } = series.soloChallengeStore;
  const celebrate = (done: Pick<SoloChallenge, 'challengeModel'>, isDone: boolean, render: Render) => () => {
    if (!isDone || progress.celebrated.includes(done.challengeModel.id)) return false;
    progress.markCelebrated(done);
    return render;
  };
  if (visitsWithBox.has(visit)) await whenBoxIsThere(progress);
  const isExpertOpen = sequence.soloChallenges.length === 2 && sequence.latestUnlockedLadderIndex === 1;
  const count = await showInTurn(visit, [
    () => getMysteryBoxRewardDialog(false, ladder, sequence, progress),
    celebrate(ladder, ladder.isChallengeCompleted, () => (
      <SoloChallengeCompleteDialog
        soloChallengeMultiType={multiType}
        event={sequence}
        completedChallengeIndex={sequence.getChallengeIndexInSequence(ladder.challengeModel.id)}
      />
    )),
    () => {
      const open = getMysteryBoxRewardDialog(true, ladder, sequence, progress);
      // Players who open it know what stars bring.
      if (open) runInAction(() => (progress.hasSeenMasteryRewardsIntro = true));
      return open;
    },
    celebrate(sequence, sequence.isMasteryCompleted, () => (
      <SoloChallengeMasteryCompleteDialog soloChallengeMultiType={multiType} event={sequence} />
    )),
    once(progress, 'hasSeenPrestigeLadderUnlockFTUE', isExpertOpen, () => <SoloChallengePrestigeLadderFTUEDialog />),
  ]);
  // What only explains can wait until there is nothing to celebrate.
  if (count > 0 || hasJustSeenLadderCompletion || visit.isOver()) return;
  // Players who have begun a game from home or a link read it on the board.
  if (!sequence.hasAttempted && isTicketsExplanationDue(series)) return showTicketTimerFTUEOverlay(visit.isOver);
  const hasStarsLeft = ladder.isChallengeCompleted && ladder.hasIncompleteMasteryGoals;
  const explained = await showInTurn(visit, [
    once(
      progress,
      'hasSeenMasteryRewardsIntro',
      sequence.masteryProgress >= kStarsToExplain,
      () => <SoloChallengeMasteryRewardsIntroDialog multiType={multiType} />,
      () => SoloChallengeTaxonomy.trackMasteryIntroFTUEDisplayed(levelOf(series, sequence)),
    ),
  ]);
  if (explained > 0) return;
  await showInTurn(visit, [
    once(progress, 'hasSeenMasteryIntro', hasStarsLeft, () => <SoloChallengeMasteryIntroDialog />),
  ]);
}

/** A press on the bar of stars: everything that stars bring. */
export async function showStarRewards({ soloChallengeStore }: SoloChallengeUIStore): Promise<void> {
  const { multiSoloChallengeType } = soloChallengeStore;
  await show(() => <SoloChallengeMasteryInfoDialog multiType={multiSoloChallengeType} />).whenDismissed;
}
