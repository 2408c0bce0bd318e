import { observer } from 'mobx-react-lite';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { PersonalGoalsGoalCellStatus as Status, PersonalGoalsSection } from '@/features/personal-goals';
import { boardPanelColours, PersonalGoalsClaimButton } from '@/features/personal-goals/later';
import type { SharedGoalNoticeButtonProps } from '../slots';

const openGoal = () =>
  void DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showPersonalGoals(
    Taxonomy.gamesList,
    null,
    PersonalGoalsSection.GuildsSharedGoals,
  );

/** Leads to the club's goal in the list, where its milestones are claimed. Notices have the ground of the board's panels. */
export default observer(function SharedGoalNoticeButton({ description, isClaimable }: SharedGoalNoticeButtonProps) {
  return (
    <PersonalGoalsClaimButton
      eventKey="SharedGoalNoticeButton"
      uiStatus={isClaimable ? Status.Completed : Status.Unstarted}
      goalDescription={description}
      buttonPressed={openGoal}
      colours={boardPanelColours()}
    />
  );
});
