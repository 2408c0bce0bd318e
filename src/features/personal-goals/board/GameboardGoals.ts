import { action, computed, observable } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { getChallengeGoalKey } from '@/features/challenges';
import type { PersonalGoalDefinition } from '../models/PersonalGoalsSectionData';
import { isClubGoalLocked, isPremiumChallengeLocked } from '../stores/goalLocks';
import type { GoalStates } from '../stores/GoalStates';

const gamesWithGoals: readonly (GameType | undefined)[] = [
  GameType.Classic,
  GameType.DailyChallenge,
  GameType.SoloSeries,
];

export const keyOfGoal = ({ personalChallengeModel, personalGoalModel }: PersonalGoalDefinition): string =>
  getChallengeGoalKey(personalChallengeModel, personalGoalModel);

export const isToPlay = ({ personalGoalModel }: PersonalGoalDefinition): boolean => !personalGoalModel.completed;

/** The goals for which the game on the board counts. */
export class GameboardGoals {
  /** By goal, how far the player was as the game came onto the board. */
  private readonly goalsToWatchInGameboard = observable.map<string, number>();

  constructor(
    private readonly goalStates: GoalStates,
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {}

  /** To be claimed first, then to be played. Null where games of this kind have none: practice counts for no goal. */
  @computed get activeGoalsListForGameboard(): readonly PersonalGoalDefinition[] | null {
    const { attachedGame, attachedGameType } = this.gameboardStore;
    if (!gamesWithGoals.includes(attachedGameType) || attachedGame?.isPracticeMode) return null;
    const goals = this.goalStates.goalsInProgress.filter(
      ({ personalChallengeModel: challenge, personalGoalModel: goal }) =>
        goal.gameType === attachedGameType &&
        !isPremiumChallengeLocked(challenge) &&
        !isClubGoalLocked(goal) &&
        !this.goalStates.isGoalCompleteAndClaimed(challenge, goal),
    );
    return [...goals.filter(goal => !isToPlay(goal)), ...goals.filter(isToPlay)];
  }

  private get goals(): readonly PersonalGoalDefinition[] {
    return this.activeGoalsListForGameboard ?? [];
  }

  get gameboardHasNewGoals(): boolean {
    return this.goals.some(({ personalGoalModel }) => personalGoalModel.isNew);
  }
  get gameboardHasUnclaimedGoals(): boolean {
    return !this.goals.every(isToPlay);
  }
  /** There is something to play for. */
  get areGoalsAvailableForGameboard(): boolean {
    return this.goals.some(isToPlay);
  }
  get areAllActiveGoalsCompleteForGameboard(): boolean {
    const { attachedGameType } = this.gameboardStore;
    if (this.areGoalsAvailableForGameboard || !attachedGameType) return false;
    return this.personalGoalsStore.personalChallenges.some(({ progress }) =>
      progress.some(({ completed, gameType }) => completed && gameType === attachedGameType),
    );
  }

  // What moves on while the game is open

  /** Changes with each visit to a game. The day's small boards are not among the player's games. */
  get visit(): unknown {
    return this.gameboardStore.attachedGameId ?? this.gameboardStore.attachedGameType;
  }

  /** Each once, whichever way and however often the app has heard of it. */
  @computed get goalsThatMadeProgressInGameboard(): readonly PersonalGoalDefinition[] {
    const startOf = (goal: PersonalGoalDefinition) => this.goalsToWatchInGameboard.get(keyOfGoal(goal)) ?? Infinity;
    return this.goals.filter(goal => goal.personalGoalModel.progress > startOf(goal));
  }

  readonly resetGameboardProgressListener = action((): void => {
    this.goalsToWatchInGameboard.clear();
    this.listenForGameboardProgress();
  });

  /** Also for goals that come while the game is open: the next of a chain, or those of a new day. */
  readonly listenForGameboardProgress = action((): void => {
    for (const goal of this.goals.filter(isToPlay)) {
      const key = keyOfGoal(goal);
      if (!this.goalsToWatchInGameboard.has(key)) {
        this.goalsToWatchInGameboard.set(key, goal.personalGoalModel.progress);
      }
    }
  });
}
