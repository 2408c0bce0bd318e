import { action, observableRef } from 'mobx';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { PersonalGoalDefinition } from '../models/PersonalGoalsSectionData';

/** In milliseconds: the way from a goal into a game can pass home. */
const kUntilForgotten = 1500;

/** The goal whose link the player has followed last: the game that it leads to may remind them of it. */
export class LinkedGoal {
  @observableRef accessor goal: PersonalGoalDefinition | null = null;
  private deeplinkDataResetTimer: ReturnType<typeof setTimeout> | undefined;

  readonly set = action((goal: PersonalGoalDefinition | null): void => {
    clearTimeout(this.deeplinkDataResetTimer);
    this.goal = goal;
  });

  /** A player who stays at home has given it up. */
  readonly handleRoute = (route: NavigationRouteName | undefined): void => {
    clearTimeout(this.deeplinkDataResetTimer);
    if (route !== NavigationRouteName.GameList || !this.goal) return;
    this.deeplinkDataResetTimer = setTimeout(() => this.set(null), kUntilForgotten);
  };
}
