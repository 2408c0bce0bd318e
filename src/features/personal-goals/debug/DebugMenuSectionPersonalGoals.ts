/*
 * Builds the debug menu's cells for personal goals, whose presses change flags in the live stores
 * or ask them to show something. The helpers share one flat list of challenges, read from the
 * screen store at the time of the press.
 */
import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { kPersonalGoalsMock } from '../mock/PersonalGoalsMockStore';

/**
 * Sections may hold null in place of a challenge; those are dropped here, so callers can reach
 * into localState and progress without a check.
 */
const shownChallenges = () =>
  DependencyContainer.get(ScreenStoreTypes.PersonalGoals).sections.flatMap(({ data }) =>
    data.filter(challenge => challenge !== null),
  );

function debugSetNewChallenges(): void {
  // One action for the whole loop lets observers react once, after the last flag is set, and not
  // once per challenge.
  runInAction(() => {
    for (const { localState } of shownChallenges()) localState.isNew = true;
  });
}

function debugSetGoalsNewOnGameboard(): void {
  runInAction(() => {
    for (const { localState, progress } of shownChallenges()) {
      localState.isNew = true;
      for (const goal of progress) goal.localState.isNew = true;
    }
  });
}

const debugMarkGoalsOnGameboardSeen = (): void =>
  DependencyContainer.get(ScreenStoreTypes.PersonalGoals).markChallengeGoalsSeen(shownChallenges());

/** As if any of the goals had just been reached that the player could claim. */
function debugTestGoalNotif(): void {
  // Each goal is paired with its challenge because the notice needs both. A null challenge adds an
  // empty list.
  const goals = DependencyContainer.get(ScreenStoreTypes.PersonalGoals).sectionsInReach.flatMap(({ data }) =>
    data.flatMap(challenge => challenge?.progress.map(goal => ({ challenge, goal })) ?? []),
  );
  // Math.random stays below 1, so the index stays below the length: with 4 goals it is 0 to 3. An
  // empty list gives goals[0], which is undefined, and nothing is shown.
  const chosen = goals[Math.floor(Math.random() * goals.length)];
  if (chosen)
    void DependencyContainer.get(ScreenStoreTypes.PersonalGoalsInline).testGoalNotif(chosen.challenge, chosen.goal);
}

/** What is new among the player's goals, and a list with goals of every type. */
export class DebugMenuSectionPersonalGoals {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Personal Goals');
    section.addCellModel({
      title: `Personal goals are ${DependencyContainer.get(DomainStoreTypes.PersonalGoals).isEnabled ? 'on' : 'off'}`,
    });
    section.addCellModel({
      title: 'Toggle mock goals',
      onPress: () => DependencyContainer.get(kPersonalGoalsMock).toggleMockGoalsList(),
    });
    section.addCellModel({ title: 'Make all challenges new', onPress: debugSetNewChallenges });
    section.addCellModel({ title: 'Make all goals new', onPress: debugSetGoalsNewOnGameboard });
    section.addCellModel({ title: 'Mark all goals seen', onPress: debugMarkGoalsOnGameboardSeen });
    section.addCellModel({ title: 'Test Goal Inline', onPress: debugTestGoalNotif });
    const days = DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
    // The title is worked out once, when the section is created, while each press flips the flag.
    // After one press the wording therefore describes the earlier state until a section is created
    // anew.
    section.addCellModel({
      title: `Explain days in a row ${days.hasSeenFTUE ? 'again' : 'no more'}`,
      onPress: () => days.debugToggleFTUEFlag(),
    });
    section.addCellModel({ title: 'Forget tooltips at days in a row', onPress: () => days.resetTooltipAutopop() });
    return section;
  }
}
