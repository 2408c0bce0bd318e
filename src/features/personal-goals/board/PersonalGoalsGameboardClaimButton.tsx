/*
 * Draws the claim button for a reached goal in the board's panel. Pressing it claims nothing yet:
 * the press is reported to analytics, and then the goals screen is opened with this challenge and
 * goal, so that the player claims there. The row passed in supplies the description, the reported
 * values and the target.
 */
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { descriptionOf } from '../cells/descriptionOf';
import type { GoalRow } from '../cells/GoalRow';
import { PersonalGoalsClaimButton } from '../cells/PersonalGoalsClaimButton';
import { PersonalGoalsGoalCellStatus } from '../models/PersonalGoalsGoalCellStatus';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import type { BoardPanelColours } from './boardPanelColours';

interface PersonalGoalsGameboardClaimButtonProps {
  row: GoalRow;
  colours: BoardPanelColours;
}

/** Leads to the goal in the list, where its reward is claimed. */
export const PersonalGoalsGameboardClaimButton = ({ row, colours }: PersonalGoalsGameboardClaimButtonProps) => (
  <PersonalGoalsClaimButton
    eventKey="PersonalGoalsGameboardClaimButton"
    uiStatus={PersonalGoalsGoalCellStatus.Completed}
    goalDescription={descriptionOf(row)}
    buttonPressed={() => showClaim(row)}
    colours={colours}
  />
);

/**
 * The season is looked up at the press, not at render, so the report carries the progress of that
 * moment. Without a running season both season values go out as undefined.
 */
function showClaim({ challenge, goal, points }: GoalRow): void {
  const season = DependencyContainer.get(DomainStoreTypes.PersonalGoals).currentSeasonChallenge;
  PersonalGoalsTaxonomy.trackGameboardClaimButtonClicked(
    challenge.type,
    goal.type,
    goal.index,
    season?.progressForTaxonomy,
    points,
    season?.goal,
  );
  void DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showPersonalGoals(Taxonomy.gameboard, {
    personalChallengeModel: challenge,
    personalGoalModel: goal,
  });
}
