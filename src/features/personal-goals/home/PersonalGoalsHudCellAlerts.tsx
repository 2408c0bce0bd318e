import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, type Animated } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { Ribbon } from '@/ui/controls/Ribbon';
import '../texts/goalTexts';
import { HudAlert } from './HudAlert';
import './texts/goalHudTexts';

interface PersonalGoalsHudCellAlertsProps {
  alert: HudAlert;
  scrollPosition: Animated.Value;
}

/** The ribbon around the goals' card. */
export const PersonalGoalsHudCellAlerts = (props: PersonalGoalsHudCellAlertsProps) => {
  switch (props.alert) {
    case HudAlert.CombinedGraphicsTextAlert:
      return <GoalsToClaim {...props} />;
    case HudAlert.BasicTextAlert:
      return <NewGoals {...props} />;
    case HudAlert.NoAlert:
      return null;
  }
};

const GoalsToClaim = observer(({ scrollPosition }: PersonalGoalsHudCellAlertsProps) => {
  const { value: count } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals).pglClaimableGoalsCount;
  const timeLeft = DependencyContainer.get(DomainStoreTypes.PersonalGoals).timeUntilFirstClaimableGoalExpiration;
  return (
    <Ribbon
      look="reward"
      text={sprintf(loc('pgl_hud_claim_goals', { count }), count)}
      note={timeLeft > 0 ? sprintf(loc('pgl_hud_time_left'), durationText(timeLeft)) : undefined}
      shortText={loc('pgl_cell_claim')}
      icon={goalsIcon}
      scrollPosition={scrollPosition}
    />
  );
});

const NewGoals = observer(({ scrollPosition }: PersonalGoalsHudCellAlertsProps) => {
  const { newGoalsCount: count } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  return (
    <Ribbon
      look="news"
      shortText={sprintf(loc('pgl_hud_new_goals', { count }), count)}
      icon={goalsIcon}
      scrollPosition={scrollPosition}
    />
  );
});

const styles = StyleSheet.create({ icon: { width: 42, height: 42 } });
const goalsIcon = <Image source={Images.icon_goals} style={styles.icon} />;
