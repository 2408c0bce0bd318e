/*
 * Draws the heading over the club's goal: banner icon, title, info button, time and, once the row
 * is done, a check. The row's kind comes from the screen store and the time from the domain store.
 * They are read in two separate observers, so a change of time alone redraws the small inner one
 * and leaves the icon, title and button as they are.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { sectionHeaderHeight } from '@/features/personal-goals';
import { currentGoalRowColours, EnteringCheck, SectionHead, SectionTime } from '@/features/personal-goals/later';
import { InfoButton } from '@/ui/headers/InfoButton';
import { GoalRowKind } from '../stores/SharedGoalRow';

async function explain(): Promise<void> {
  // The dialog's module is fetched on the first press, not with the goal list. Nothing is shown
  // until this await is through, so the dialog's texts are asked for before it is drawn.
  const { GuildsSharedGoalsInfoDialog } = await loadedWithTexts(import('./GuildsSharedGoalsInfoDialog'));
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <GuildsSharedGoalsInfoDialog />);
}

/** Says what the goal is, how long it lasts or when the next one begins, and whether the player has claimed all of it. */
export const GuildsSharedGoalsSectionHeader = observer(function GuildsSharedGoalsSectionHeader() {
  const { row } = DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals);
  const { text, title } = currentGoalRowColours();
  const isDone = row.kind === GoalRowKind.Done;
  return (
    <SectionHead
      icon={<Image source={Images.icon_clubs_shared_goal_banner} style={[styles.icon, { tintColor: title }]} />}
      title={loc('guilds_pgl_shared_goals_header')}
      height={sectionHeaderHeight()}
      tags={<InfoButton color={text} accessibilityLabel={loc('guilds_shared_goal_info')} onPress={explain} />}
    >
      <TimeLeft isDone={isDone} />
      {isDone && <EnteringCheck />}
    </SectionHead>
  );
});

/** It alone is drawn each minute. */
const TimeLeft = observer(function TimeLeft({ isDone }: { isDone: boolean }) {
  const { timeLeftInMillis } = DependencyContainer.get(DomainStoreTypes.GuildsSharedGoals);
  // At zero or less nothing is drawn, so a time that has run out never stands beside the title.
  return timeLeftInMillis > 0 ? <SectionTime time={timeLeftInMillis} isOver={isDone} /> : null;
});

const styles = StyleSheet.create({ icon: { width: 22, height: 22, marginRight: -2 } });
