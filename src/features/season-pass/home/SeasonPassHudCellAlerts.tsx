import { observer } from 'mobx-react-lite';
import { type Animated, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { Ribbon } from '@/ui/controls/Ribbon';
import { SeasonPassHudAlertState as Alert } from '../models/SeasonPassHudState';
import { SeasonPassHudClaimRewardsIcon } from './SeasonPassHudClaimRewardsIcon';
import './texts/seasonHomeTexts';

interface RibbonPlace {
  scrollPosition: Animated.Value;
}

/** What the season's card calls the player for. */
export const SeasonPassHudCellAlerts = ({ alert, ...place }: RibbonPlace & { alert: Alert }) => {
  const Shown = ribbons[alert];
  return Shown && <Shown {...place} />;
};

const counted = (key: string, count: number): string => sprintf(loc(key, { count }), count);
/** In whole minutes: the card looks at the clock once in each. */
function timeNote(milliseconds: number): string | undefined {
  const minutes = Math.ceil(milliseconds / kMinuteInMillis) * kMinuteInMillis;
  return minutes > 0 ? sprintf(loc('season_pass_hud_ribbon_expires_in'), durationText(minutes)) : undefined;
}

const RewardsToClaim = observer((place: RibbonPlace) => (
  <Ribbon
    look="reward"
    text={counted(
      'season_pass_hud_ribbon_claim_rewards',
      DependencyContainer.get(ScreenStoreTypes.SeasonPass).hudAlerts.rewardCount,
    )}
    shortText={loc('season_pass_hud_ribbon_claim')}
    icon={<SeasonPassHudClaimRewardsIcon />}
    {...place}
  />
));

const GoalsToClaim = observer((place: RibbonPlace) => {
  const { timeUntilFirstClaimableGoalExpiration } = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
  const { pglClaimableGoalsCount } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  return (
    <Ribbon
      look="reward"
      text={counted('season_pass_hud_ribbon_claim_goals', pglClaimableGoalsCount.value)}
      note={timeNote(timeUntilFirstClaimableGoalExpiration)}
      shortText={loc('season_pass_hud_ribbon_claim')}
      icon={goalsIcon}
      {...place}
    />
  );
});

const NewGoals = observer((place: RibbonPlace) => (
  <Ribbon
    look="news"
    shortText={counted(
      'season_pass_hud_ribbon_new_goals',
      DependencyContainer.get(ScreenStoreTypes.PersonalGoals).newGoalsCount,
    )}
    icon={goalsIcon}
    {...place}
  />
));

const DayInRow = observer((place: RibbonPlace) => (
  <Ribbon
    look="streak"
    shortText={sprintf(
      loc('season_pass_hud_ribbon_streak_maintain'),
      DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks).currentDisplayDay,
    )}
    icon={flame}
    {...place}
  />
));

const LastHours = observer((place: RibbonPlace) => {
  const { currentDisplayStreak } = DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
  const { activeDailyGoalChallenge } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  return (
    <Ribbon
      look="urgent"
      text={counted('season_pass_hud_ribbon_streak_expiring', currentDisplayStreak)}
      note={timeNote(activeDailyGoalChallenge?.timeLeft ?? 0)}
      shortText={counted('season_pass_hud_ribbon_streak_days', currentDisplayStreak)}
      icon={flame}
      {...place}
    />
  );
});

const ribbons = {
  [Alert.Default]: undefined,
  [Alert.ClaimRewards]: RewardsToClaim,
  [Alert.ClaimGoals]: GoalsToClaim,
  [Alert.NewGoals]: NewGoals,
  [Alert.DailyGoalStreakMaintain]: DayInRow,
  [Alert.DailyGoalStreakExpiring]: LastHours,
};

const styles = StyleSheet.create({
  goals: { width: 42, height: 42 },
  /** The picture has much room around it. */
  flame: { width: 46, height: 62, marginBottom: -10, resizeMode: 'contain' },
});
const goalsIcon = <Image source={Images.icon_goals} style={styles.goals} />;
const flame = <Image source={Images.icon_fire_large} style={styles.flame} />;
