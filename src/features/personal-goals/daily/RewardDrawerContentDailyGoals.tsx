import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { HudWithRewardDrawerEvent } from '@/core/events/HudWithRewardDrawerEvent';
import { loc } from '@/core/text/loc';
import { ChallengeCountdown } from '@/features/challenges';
import { DrawerCard, RewardDrawerContentHeader, RewardDrawerTaxonomy } from '@/features/rewards';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { getDescriptionForGoal } from '../descriptions/getDescriptionForGoal';
import { DailyGoalsLinkHelper } from '../links/DailyGoalsLinkHelper';
import { DailyGoal } from './DailyGoal';
import './texts/dailyTexts';

const links = new DailyGoalsLinkHelper();

function explain(): void {
  RewardDrawerTaxonomy.trackDailyGoalsInfoClick();
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('lrm3_daily_goals_info_title')}
      message={loc('lrm3_daily_goals_info_message')}
      buttonText={loc('dialog_close')}
    />
  ));
}

function go(type: ChallengeGoalType | undefined): void {
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(HudWithRewardDrawerEvent.CloseDrawer);
  void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters(links.getLinkParameters(type));
}

/** The day's goals in the drawer below the player's name. */
const RewardDrawerContentDailyGoals = observer(function RewardDrawerContentDailyGoals() {
  const { currentDailyGoalChallenge: challenge } = DependencyContainer.get(DomainStoreTypes.Challenges);
  const { packageMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  useMountEffect(() => {
    if (challenge?.numGoals) RewardDrawerTaxonomy.trackDailyGoalsSeen();
  });
  if (!challenge) return null;
  return (
    <DrawerCard>
      <RewardDrawerContentHeader
        text={loc('lrm3_daily_goals_header')}
        onInfoButtonPress={explain}
        renderRightDecoration={() => (
          <ChallengeCountdown
            challengeModel={challenge}
            stringFormat={loc(
              challenge.isCompleted ? 'lrm3_daily_goals_time_until_reset' : 'lrm3_daily_goals_time_left',
            )}
            hideClock={false}
            numComponents={1}
            adjustsFontSizeToFit
            textStyle={styles.time}
          />
        )}
      />
      <View style={styles.goals}>
        {challenge.progress.map(goal => (
          <BetterTouchableOpacity key={goal.index} onPress={() => go(goal.type)}>
            <DailyGoal
              goalDescription={getDescriptionForGoal(goal)}
              progress={goal.progress}
              goal={goal.goal_value}
              completed={goal.completed}
              packageModel={packageMap.get(goal.rewards.claimables[0] ?? '')}
            />
          </BetterTouchableOpacity>
        ))}
      </View>
    </DrawerCard>
  );
});
export default RewardDrawerContentDailyGoals;

const styles = StyleSheet.create({
  time: { ...Fonts.label6, color: semantic.textOnVelvet },
  goals: { marginTop: 4 },
});
