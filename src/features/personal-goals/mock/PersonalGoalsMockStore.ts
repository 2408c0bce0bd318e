/*
 * Holds the mock goals and switches them on and off. An empty array means off, so no separate flag
 * can disagree with it.
 */
import { action, observableRef } from 'mobx';
import { DependencyContainer, DomainStoreTypes, InjectableBase } from '@/core/container';
import { tokenOf } from '@/core/container/Token';
import type { PersonalChallengeModel } from '@/features/challenges';

declare module '@/core/container/Token' {
  interface Bound {
    PersonalGoalsMockStore: PersonalGoalsMockStore;
  }
}
export const kPersonalGoalsMock = tokenOf('PersonalGoalsMockStore');

/** For developers: a goal of every type in place of the player's own. They pay nothing. */
export class PersonalGoalsMockStore extends InjectableBase {
  @observableRef accessor mockChallenges: readonly PersonalChallengeModel[] = [];

  constructor() {
    super(kPersonalGoalsMock);
    this.awaitDependenciesAndInit();
  }

  /**
   * Another player starts without mock goals.
   */
  @action override forgetPlayer(): void {
    this.mockChallenges = [];
  }

  /** Never in players' builds. */
  get isMockGoalsListEnabled(): boolean {
    return this.mockChallenges.length > 0 && DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu;
  }

  async toggleMockGoalsList(): Promise<void> {
    const isOn = this.mockChallenges.length > 0;
    // The module with the mock goals is loaded only when they are switched on; switching off needs
    // no import.
    const challenges = isOn ? [] : (await import('./mockChallenges')).mockChallenges();
    this.setMockChallenges(challenges);
  }

  /**
   * An action of its own, because what follows an await no longer runs inside the action that
   * began before it.
   */
  @action private setMockChallenges(challenges: readonly PersonalChallengeModel[]): void {
    this.mockChallenges = challenges;
  }
}
