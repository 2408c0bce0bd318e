/*
 * Builds the two dialogs about days in a row, the explanation and the celebration, and opens them
 * through the dialog store. Each takes the figures for its texts once, when it mounts, so goals
 * that are fetched again or a new day do not change the words while it is open. The progress bar
 * inside reads the stores itself. Mounting the explanation is also what marks it as seen, and from
 * then on the days can show in the list of goals.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { SeasonPassTheme } from '@/features/season-pass';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayElement } from '@/ui/overlay/standard/OverlayElement';
import { OverlaySubtext } from '@/ui/overlay/standard/overlayTexts';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FontNames, NeutralColors, spacing } from '@/ui/theme/tokens';
import { findSeason } from '../neighbours';
import { PersonalDailyGoalsStreaksProgressBar } from './PersonalDailyGoalsStreaksProgressBar';
import {
  PersonalDailyGoalsStreaksTaxonomy as Taxonomy,
  PersonalDailyGoalStreaksDialogs as Dialogs,
} from './PersonalDailyGoalsStreaksTaxonomy';
import './texts/dayTexts';

/** What today's goals say of milestones. */
const milestone = () => {
  // Without an active daily goal both figures are 0, so the texts still get numbers to fill in.
  const { keysRewarded = 0, milestoneLength = 0 } =
    DependencyContainer.get(ScreenStoreTypes.PersonalGoals).activeDailyGoalChallenge ?? {};
  return { keysRewarded, milestoneLength };
};

/** What days in a row are about. Players who have read it see theirs. */
const PersonalDailyGoalsStreaksInfoDialog = observer(function PersonalDailyGoalsStreaksInfoDialog() {
  const days = DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
  // The function is passed, not called, so React runs it for the first render only.
  const [{ keysRewarded, milestoneLength }] = useState(milestone);
  useMountEffect(() => {
    Taxonomy.trackDialogView(Dialogs.InfoDialog);
    // Marked on opening and not on the button, so the explanation counts as seen however it is
    // closed.
    days.markFTUESeen();
  });
  return (
    <StandardDialog
      title={loc('personal_daily_goals_streaks_info_title')}
      message={sprintf(loc('personal_daily_goals_streaks_info_message'), milestoneLength, keysRewarded)}
      middleContent={<PersonalDailyGoalsStreaksProgressBar style={styles.bar} />}
      buttonText={loc('personal_daily_goals_streaks_info_cta')}
    />
  );
});

/** Celebrates a day. What it is when it opens it stays. */
const PersonalDailyGoalsStreaksMilestoneOverlay = observer(function PersonalDailyGoalsStreaksMilestoneOverlay() {
  const days = DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
  // A refused claim would take the count from 7 back to 6 and turn a completed milestone into an
  // incomplete one before the player's eyes; the copy prevents that.
  const [{ count, keysRewarded, milestoneLength }] = useState(() => ({
    ...milestone(),
    count: days.currentDisplayStreak,
  }));
  useMountEffect(() => Taxonomy.trackDialogView(Dialogs.MilestoneOverlay));
  // With a length of 7, day 7 and day 14 are complete and day 8 is not. A length of 0 counts as
  // incomplete.
  const isComplete = milestoneLength > 0 && count % milestoneLength === 0;
  const ending = isComplete ? 'complete' : 'incomplete';
  // The two endings take different values: the complete one gets the keys and then the length, the
  // incomplete one only the length. A changed text must keep to that order.
  const subtext = loc(`personal_daily_goals_steaks_milestone_subtext_${ending}`);
  // The bar is told to celebrate, so it shows today as done even if the status in the store
  // changes meanwhile.
  return (
    <StandardOverlay
      bannerText={loc('personal_daily_goals_streaks_milestone_header')}
      bannerLottie={findSeason()?.currentSeasonPassChallenge?.claimBannerAnimationSource}
      title={sprintf(loc('personal_daily_goals_steaks_milestone_title', { count }), count)}
      message={sprintf(loc(`personal_daily_goals_steaks_milestone_body_${ending}`), milestoneLength)}
      subtext={
        <OverlaySubtext style={styles.subtext}>
          {isComplete ? sprintf(subtext, keysRewarded, milestoneLength) : sprintf(subtext, milestoneLength)}
        </OverlaySubtext>
      }
      middleContent={
        <View style={styles.box}>
          <PersonalDailyGoalsStreaksProgressBar shouldAnimateCheckmark dialogTheme={SeasonPassTheme.Dark} />
        </View>
      }
      buttonText={loc('personal_daily_goals_steaks_milestone_cta')}
      animationOverrides={lateBody}
    />
  );
});

/**
 * Hands back what the dialog store returns, so that a caller can follow the dialog it has opened.
 */
const show = (content: () => ReactNode) => DependencyContainer.get(ScreenStoreTypes.Dialog).show(content);
export const showInfoDialog = () => show(() => <PersonalDailyGoalsStreaksInfoDialog />);
export const showMilestoneDialog = () => show(() => <PersonalDailyGoalsStreaksMilestoneOverlay />);

/** It comes once today is ticked. */
const lateBody = [{ element: OverlayElement.BodyText, extraEntryDelay: 1600 }];

/**
 * Read only while a component renders, when the module has run to its end, so it may stand below
 * its use.
 */
const styles = StyleSheet.create({
  bar: { width: '100%', paddingVertical: 12, paddingHorizontal: spacing.dialogSide },
  box: { justifyContent: 'center', width: 285, height: 36 },
  subtext: {
    marginTop: 20,
    fontFamily: FontNames.museo300,
    fontSize: 19,
    color: NeutralColors.white,
    textAlign: 'center',
  },
});
