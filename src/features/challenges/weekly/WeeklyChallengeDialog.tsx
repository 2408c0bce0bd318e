import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { SectionDivider } from '@/ui/controls/SectionDivider';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { AccentColors, DividerColors, FontNames, NeutralColors } from '@/ui/theme/tokens';

/** What the week is about. */
export const WeeklyChallengeDialog = observer(function WeeklyChallengeDialog() {
  const challenge = DependencyContainer.get(DomainStoreTypes.Challenges).currentWeeklyChallenge;
  const store = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  useMountEffect(() => store.acknowledgeNewChallenge());
  if (!challenge) {
    return (
      <StandardDialog
        title={loc('dialog_error')}
        message={loc('weekly_challenge_badge_case_challenge_expired')}
        buttonText={loc('dialog_ok')}
      />
    );
  }
  const texts = challenge.localizedConfigData?.weekly_challenge_dialog_v2;
  return (
    <StandardDialog
      topOverflowContent={<Image source={store.badgeImageSource} resizeMode="contain" style={styles.badge} />}
      message={texts?.weekly_challenge_dialog_secondary_progress || loc('weekly_challenge_widget_header_text')}
      middleContent={
        <View style={styles.middle}>
          <CountdownClock
            timeRemaining={challenge.timeLeft}
            numComponents={2}
            stringFormat={loc('weekly_challenge_cell_time_left')}
            imageStyle={styles.clock}
            textStyle={styles.time}
          />
          <Goal />
          <Reward />
        </View>
      }
      buttonText={loc('weekly_challenge_complete_cta_no_reward')}
    />
  );
});

const Goal = observer(function Goal() {
  const goal = DependencyContainer.get(DomainStoreTypes.Challenges).currentWeeklyChallenge?.progress[0];
  const { goalText } = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  if (!goal) return null;
  const { goal_value, progress } = goal;
  return (
    <SectionDivider style={styles.goal}>
      <FittingText numberOfLines={2} style={styles.text}>
        {goalText}
      </FittingText>
      {progress < goal_value ? (
        <FittingText numberOfLines={1} style={[styles.progress, progress > 0 && styles.begun]}>
          {sprintf(loc('weekly_challenge_cell_progress_bar'), numberText(progress), numberText(goal_value))}
        </FittingText>
      ) : (
        <Image source={Images.icon_checkbox_large} style={styles.tick} />
      )}
    </SectionDivider>
  );
});

const Reward = observer(function Reward() {
  const { rewardPackage } = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  if (!rewardPackage) return null;
  const name = loc(`lrm3_${rewardPackage.thumbnail_image}`, {
    count: 1,
    defaultValue: loc('lrm3_mystery_box_default'),
  });
  return (
    <View style={styles.row}>
      <FittingText numberOfLines={2} style={styles.text}>
        {loc('lrm3_rewards_title')}
      </FittingText>
      <FittingText numberOfLines={2} style={[styles.progress, styles.name]}>
        {name}
      </FittingText>
      <PackageThumbnail packageModel={rewardPackage} style={styles.box} />
    </View>
  );
});

const row = { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 56, paddingVertical: 8 } as const;

const styles = StyleSheet.create({
  badge: { width: 130, height: 120 },
  middle: { paddingHorizontal: 20 },
  clock: { width: 14, height: 14 },
  time: { fontSize: 15 },
  row,
  goal: {
    ...row,
    marginTop: 14,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: DividerColors.grey,
  },
  text: { flex: 1, fontFamily: FontNames.museo700, fontSize: 17, color: NeutralColors.quillInk },
  progress: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 16, color: NeutralColors.slate },
  begun: { color: AccentColors.merlot },
  name: { textAlign: 'right' },
  tick: { width: 30, height: 30 },
  box: { width: 52, height: 46 },
});
