/*
 * Brings the player to where a goal can be advanced. It first stores the goal for the game board's
 * tooltip and tracks the press, then chooses by goal type: start the daily challenge, scroll
 * within the goals, or open a deep link.
 */
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { DailyChallengeSurfacingContext } from '@/features/daily-challenge';
import { kIsInGameEventsTabEnabled } from '@/shell/tabs/generateHomeNavigatorConfig';
import { DailyGoalsLinkHelper } from '../links/DailyGoalsLinkHelper';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';

const links = new DailyGoalsLinkHelper();

/** Leads to where the goal counts. */
export function followGoal(challenge: PersonalChallengeModel, goal: PersonalGoalModel): unknown {
  DependencyContainer.get(ScreenStoreTypes.PersonalGoals).setGameboardTooltipDeeplinkData({
    personalChallengeModel: challenge,
    personalGoalModel: goal,
  });
  // Needed for every type, since the tracking records it even where the link is not followed.
  const link = links.getLinkParameters(goal.type);
  const { goal_value, index, rewards, type } = goal;
  const linkText = JSON.stringify(link);
  PersonalGoalsTaxonomy.trackGoClicked(challenge.type, type, index, linkText, goal_value, rewards.personal_points);
  switch (type) {
    case ChallengeGoalType.DailyBoardGoal: {
      const { Deeplink } = DailyChallengeSurfacingContext;
      return DependencyContainer.get(ScreenStoreTypes.DailyChallenge).requestStartDailyChallenge(Deeplink);
    }
    // Both types scroll to the daily goals and open no link.
    case ChallengeGoalType.ClaimDailyGoals:
    case ChallengeGoalType.ClaimPersonalDailyGoals: {
      const events = DependencyContainer.get(ServiceTypes.EventEmitter);
      return events.emitWithType(AppEvents.PglScrollToSectionRequest, PersonalGoalsSection.DailyGoals);
    }
    case ChallengeGoalType.CasualGames:
      // Without that tab the press ends here. With it, control leaves the switch and follows the
      // link below, as it does for all types without a case.
      if (!kIsInGameEventsTabEnabled) return undefined;
  }
  return DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters(link);
}
