import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';

/** What the board knows of the goals for which its game counts. */
export interface GoalsOnBoard {
  /** A goal is new or reached. */
  readonly badgeVisible: boolean;
  readonly claimableGoalsAreAvailable: boolean;
  readonly seasonPassEnabled: boolean;
  /** The board asks for a reminder as a game ends. */
  readonly showEOGReminder: boolean;
}

export class GameboardPersonalGoalsListModel extends InjectableBase {
  constructor(
    private readonly personalGoalsUIStore = inject(ScreenStoreTypes.PersonalGoals),
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
  ) {
    super(UtilTypes.GameboardPersonalGoalsListModel);
    this.awaitDependenciesAndInit();
  }

  /** The same object as long as nothing in it changes: each new one is sent to the board. */
  @computedStruct get serializedModel(): GoalsOnBoard {
    const { gameboardHasNewGoals, gameboardHasUnclaimedGoals } = this.personalGoalsUIStore;
    return {
      badgeVisible: gameboardHasNewGoals || gameboardHasUnclaimedGoals,
      claimableGoalsAreAvailable: gameboardHasUnclaimedGoals,
      seasonPassEnabled: this.seasonPassStore.isEnabled,
      showEOGReminder: this.personalGoalsStore.gbReminderTooltipPostmove,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardPersonalGoalsListModel: GameboardPersonalGoalsListModel;
  }
}
