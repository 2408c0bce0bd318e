import { action, observable, observableRef } from 'mobx';
import { map, Model, primitive, raw, serialisable } from '@/core/model';
import { starsOf } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { kStarsPerGoal } from '../models/soloConstants';

/**
 * What the player has been shown of the ladders of one kind, on this device: each device celebrates a win once. It is
 * the place for everything else that comes once, too.
 */
export class LadderProgress extends Model {
  /** The sequence whose ladder has introduced itself. */
  @serialisable() @observable accessor challengeIdLadderIntroPlayedFor = 0;
  /** By ladder, the highest goal whose completion has been shown: -1 for none. */
  @serialisable(map(primitive(), Number)) @observable accessor goalIdCompletionAnimPlayedForChallengeId = new Map<
    number,
    number
  >();
  /** By ladder, how many stars of each goal have been shown. */
  @serialisable(map(raw(), Number)) @observable accessor starsShown = new Map<number, readonly number[]>();

  /** The latest ladders that the inbox has told of. */
  @serialisable() @observable accessor announcedSequenceId = 0;

  // What players are told once

  @serialisable() @observable accessor hasSeenInfo = false;
  @serialisable() @observable accessor hasPlayedSoloChallenge = false;
  /** The player knows that an event has two ladders, and that the second one is open. */
  @serialisable() @observable accessor hasSeenPrestigeFTUE = false;
  @serialisable() @observable accessor hasSeenPrestigeLadderUnlockFTUE = false;
  /** What stars bring, and that beaten bots have some left. */
  @serialisable() @observable accessor hasSeenMasteryRewardsIntro = false;
  @serialisable() @observable accessor hasSeenMasteryIntro = false;
  /** The ladders that were celebrated when they were done, and the sequences of which all stars were. */
  @serialisable(raw()) @observableRef accessor celebrated: readonly number[] = [];
  /** The latest boxes that the ladder has opened, for bots and for stars. */
  @serialisable() @observable accessor lastClaimableIdProgressionRewardFlowShownFor = 0;
  @serialisable() @observable accessor lastClaimableIdMasteryRewardFlowShownFor = 0;

  @action markCelebrated({ challengeModel }: Pick<SoloChallenge, 'challengeModel'>): void {
    this.celebrated = [...new Set([...this.celebrated, challengeModel.id])];
  }

  /** Ladders of which this device has not heard before. */
  private newLaddersOf(sequence: SoloChallengeSequence): readonly SoloChallenge[] {
    return sequence.soloChallenges.filter(
      ({ challengeModel }) => !this.goalIdCompletionAnimPlayedForChallengeId.has(challengeModel.id),
    );
  }

  /** What was won before this device knew of the ladder counts as seen. */
  @action setupProgressionDataForChallenges(sequence: SoloChallengeSequence): void {
    const ladders = this.newLaddersOf(sequence);
    if (ladders.length === 0) return;
    for (const ladder of ladders) {
      this.markAllSeen(ladder);
      if (ladder.isChallengeCompleted) this.markCelebrated(ladder);
    }
    if (sequence.isMasteryCompleted) this.markCelebrated(sequence);
    if (sequence.latestUnlockedLadderIndex > 0) this.hasSeenPrestigeLadderUnlockFTUE = true;
  }

  // The introduction

  shouldPlayLadderIntro(sequence: SoloChallengeSequence): boolean {
    return sequence.latestCompletedGoalIndex < 0 && this.challengeIdLadderIntroPlayedFor !== sequence.challengeModel.id;
  }
  @action markLadderIntroSeen(sequence: SoloChallengeSequence): void {
    this.challengeIdLadderIntroPlayedFor = sequence.challengeModel.id;
  }

  // Bots that were beaten

  hasUnseenProgressionCompletion({ challengeModel, latestCompletedGoalIndex }: SoloChallenge): boolean {
    const shown = this.goalIdCompletionAnimPlayedForChallengeId.get(challengeModel.id);
    return shown !== undefined && latestCompletedGoalIndex > shown;
  }

  // Stars

  starsShownOf({ challengeModel }: SoloChallenge, goalIndex: number): number {
    return this.starsShown.get(challengeModel.id)?.[goalIndex] ?? 0;
  }
  /** The goals that have more stars than the player has seen. */
  goalsWithUnseenStars(ladder: SoloChallenge): readonly number[] {
    if (!this.starsShown.has(ladder.challengeModel.id)) return [];
    return ladder.challengeModel.progress
      .filter(goal => starsOf(goal) > this.starsShownOf(ladder, goal.index))
      .map(({ index }) => index);
  }
  /** A goal that was beaten before has brought more stars. */
  hasUnseenMasteryCompletion(ladder: SoloChallenge): boolean {
    return !this.hasUnseenProgressionCompletion(ladder) && this.goalsWithUnseenStars(ladder).length > 0;
  }
  isMasteryCompleteForGoal(goalIndex: number, ladder: SoloChallenge): boolean {
    const goal = ladder.getGoalForIndex(goalIndex);
    return goal !== undefined && starsOf(goal) === kStarsPerGoal;
  }

  /** Whatever the player has reached on the ladder has been shown. */
  @action markAllSeen({ challengeModel, latestCompletedGoalIndex }: SoloChallenge): void {
    this.goalIdCompletionAnimPlayedForChallengeId.set(challengeModel.id, latestCompletedGoalIndex);
    this.starsShown.set(challengeModel.id, challengeModel.progress.map(starsOf));
  }
}
