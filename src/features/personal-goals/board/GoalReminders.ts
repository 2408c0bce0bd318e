import { action, observable } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PersonalGoalDefinition } from '../models/PersonalGoalsSectionData';
import { findSeason } from '../neighbours';
import { isToPlay, keyOfGoal, type GameboardGoals } from './GameboardGoals';
import type { LinkedGoal } from './LinkedGoal';

/** A player who has looked at the goals over the board, or was reminded of one, needs no reminder for a while. */
const kReminderCooldown = kDayInMillis;

const popupEvents = () => DependencyContainer.find(ScreenStoreTypes.PopupEvents);

/** Whether the board reminds the player of a goal now, and of which. */
export class GoalReminders {
  @observable private accessor gameboardTooltipLastShownGameId: number | null = null;
  /** What this visit to the game has reminded the player of. */
  private readonly toldGoals = observable.set<string>();

  constructor(
    private readonly gameboardGoals: GameboardGoals,
    private readonly linkedGoal: LinkedGoal,
    /** When the player last looked or was reminded, by the server's clock. */
    private readonly lastInteractionTime: () => number,
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {}

  readonly beginVisit = action((): void => {
    this.gameboardTooltipLastShownGameId = null;
    this.toldGoals.clear();
  });

  /** There are goals, and this app can show them. */
  private get canRemind(): boolean {
    return this.personalGoalsStore.isEnabled && findSeason()?.isMinimumVersionSupported() !== false;
  }
  private get isResting(): boolean {
    return TimeUtils.serverTime - this.lastInteractionTime() < kReminderCooldown;
  }

  /** The game has been interrupted already: by a reminder, or by a tip of the board's. */
  private get hasSpoken(): boolean {
    const { attachedGameId } = this.gameboardStore;
    if (attachedGameId === undefined) return false;
    const hasTip = popupEvents()?.hasExplained(attachedGameId) === true;
    return hasTip || attachedGameId === this.gameboardTooltipLastShownGameId;
  }

  /** Whether to remind the player of goals in general. */
  get shouldShowGameboardReminderTooltipFeature(): boolean {
    if (!this.canRemind || !this.personalGoalsStore.gbReminderTooltipFeature || this.isResting) return false;
    return this.gameboardGoals.areGoalsAvailableForGameboard && !this.hasSpoken;
  }

  /** Whether to remind the player of the goal whose link has led them here. */
  get shouldShowGameboardReminderTooltipDeeplink(): boolean {
    const { gbReminderDeeplinkExclusionList, gbReminderTooltipDeeplink } = this.personalGoalsStore;
    const goal = this.linkedGoal.goal?.personalGoalModel;
    if (!goal?.type || goal.completed || gbReminderDeeplinkExclusionList.includes(goal.type)) return false;
    const isPlayedHere = goal.gameType !== undefined && goal.gameType === this.gameboardStore.attachedGameType;
    return isPlayedHere && gbReminderTooltipDeeplink && this.canRemind;
  }

  /** As a board opens. */
  get shouldShowGameboardReminderTooltip(): boolean {
    return this.shouldShowGameboardReminderTooltipDeeplink || this.shouldShowGameboardReminderTooltipFeature;
  }

  get shouldShowGameboardReminderTooltipAfterMove(): boolean {
    if (!this.canRemind || !this.personalGoalsStore.gbReminderTooltipPostmove || this.isResting) return false;
    return this.movedGoal !== undefined;
  }

  get shouldShowGameboardReminderTooltipAfterGame(): boolean {
    return this.canRemind && !this.isResting && this.goalToRemindOf !== undefined;
  }

  /** The one nearest to its end. Those that were reached have a notice of their own. */
  private get movedGoal(): PersonalGoalDefinition | undefined {
    const shareOf = ({ personalGoalModel }: PersonalGoalDefinition) => personalGoalModel.percentComplete;
    return this.gameboardGoals.goalsThatMadeProgressInGameboard
      .filter(goal => isToPlay(goal) && !this.toldGoals.has(keyOfGoal(goal)))
      .toSorted((one, other) => shareOf(other) - shareOf(one))[0];
  }

  get goalToRemindOf(): PersonalGoalDefinition | undefined {
    const goals = this.gameboardGoals.activeGoalsListForGameboard ?? [];
    const linked = this.shouldShowGameboardReminderTooltipDeeplink ? this.linkedGoal.goal : undefined;
    return this.movedGoal ?? linked ?? goals.find(isToPlay) ?? goals[0];
  }

  /** All that has moved on until now makes one reminder. */
  readonly noteReminder = action((): void => {
    const { attachedGameId } = this.gameboardStore;
    this.gameboardTooltipLastShownGameId = attachedGameId ?? null;
    if (attachedGameId !== undefined) popupEvents()?.noteReminder(attachedGameId);
    for (const goal of this.gameboardGoals.goalsThatMadeProgressInGameboard) this.toldGoals.add(keyOfGoal(goal));
  });
}
