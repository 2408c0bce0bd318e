/*
 * Draws the goal list's claim button inside a notice. A press claims nothing here: it asks the
 * goals screen store to open the list at the given goal and section, with the games list as the
 * origin for analytics. The claimable flag merely picks the completed or the unstarted look.
 */
import { observer } from 'mobx-react-lite';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { boardPanelColours } from '../board/boardPanelColours';
import { PersonalGoalsClaimButton } from '../cells/PersonalGoalsClaimButton';
import { PersonalGoalsGoalCellStatus as Status } from '../models/PersonalGoalsGoalCellStatus';
import type { GoalNoticeButtonProps } from './goalNotices';

/** Leads to the goal in the list, where its reward is claimed. Notices have the ground of the board's panels. */
export default observer(function GoalNoticeButton({
  description,
  goal,
  isClaimable = false,
  section,
}: GoalNoticeButtonProps) {
  const goals = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  // Without a goal the list is opened with null in its place.
  return (
    <PersonalGoalsClaimButton
      eventKey="GoalNoticeButton"
      uiStatus={isClaimable ? Status.Completed : Status.Unstarted}
      goalDescription={description}
      buttonPressed={() => void goals.showPersonalGoals(Taxonomy.gamesList, goal ?? null, section)}
      colours={boardPanelColours()}
    />
  );
});
