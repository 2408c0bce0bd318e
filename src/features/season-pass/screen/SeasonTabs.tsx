/*
 * Draws the switch between goals and path, with a badge over each half that shows only while the
 * other tab is open. The goals' badge has two possible causes: goals that can be claimed, or the
 * flag that `useMoreGoals` keeps after a claim on the path. That hook waits until no dialog is
 * open, sends the event for the hint and sets the flag when the hint is dismissed.
 * `hasOnlyMoreGoals` is asked again at each of these steps, because the answer can change in
 * between.
 */
import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import '../claims/texts/claimTexts';
import { PersonalGoalsSeasonPassTab } from '../models/PersonalGoalsSeasonPassTab';
import { SeasonPassBadgeType } from '../models/SeasonPassBadgeType';
import '../texts/seasonTexts';
import { SegmentedSliderButton } from './SegmentedSliderButton';
import { TabbedPersonalGoalsSeasonPassBadge } from './TabbedPersonalGoalsSeasonPassBadge';

const { Goals, SeasonPass } = PersonalGoalsSeasonPassTab;
/**
 * Must keep the order of the titles given to the slider, since its index becomes a tab, and a tab
 * its index, through this array.
 */
const tabs = [Goals, SeasonPass] as const;

const kHint = 'SeasonPassMoreGoalsTooltip';

export interface SeasonTabsProps {
  selectedTab: PersonalGoalsSeasonPassTab;
  selectTab: (tab: PersonalGoalsSeasonPassTab) => unknown;
  /** Receives what holds the segments. */
  tabsRef: Ref<HostInstance>;
  /** Receives the badge of the path. */
  rewardsBadgeRef: Ref<HostInstance>;
  /** A new level's reward is about to land there. */
  isRewardLanding: boolean;
}

const goals = () => DependencyContainer.find(ScreenStoreTypes.PersonalGoals);

/** All rewards are claimed, and only further goals bring more. */
function hasOnlyMoreGoals(): boolean {
  // Without a store of goals both defaults are `true`, so the answer is `false` and no hint leads
  // to goals that are not there.
  const { showClaimableGoalsAlert = true, areAllActiveChallengesComplete = true } = goals() ?? {};
  if (showClaimableGoalsAlert || areAllActiveChallengesComplete) return false;
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass).currentSeasonPassChallenge;
  // Compared with `true`, so a season that is missing or does not say counts as not completed.
  return !DependencyContainer.get(ScreenStoreTypes.SeasonPass).hasClaimableRewards && season?.isBonusCompleted !== true;
}

/** The two tabs of the season's screen. What waits behind the other one calls. */
export const SeasonTabs = observer(function SeasonTabs({
  isRewardLanding,
  rewardsBadgeRef,
  selectTab,
  selectedTab,
  tabsRef,
}: SeasonTabsProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const hasMoreGoals = useMoreGoals(selectedTab);
  // Rewards on the path come first: while one can be claimed there, the goals do not call for a
  // claim.
  const canClaimGoals = (goals()?.showClaimableGoalsAlert ?? false) && !store.hasClaimableRewards;
  // Goals to claim win over further goals, and `Unknown` stands for no badge. The flag alone is
  // not enough for `MoreGoals`: the badge also goes as soon as `hasOnlyMoreGoals` stops being
  // true.
  const goalsBadge = {
    badgeType: canClaimGoals
      ? SeasonPassBadgeType.ClaimGoals
      : hasMoreGoals && hasOnlyMoreGoals()
        ? SeasonPassBadgeType.MoreGoals
        : SeasonPassBadgeType.Unknown,
    count: goals()?.pglClaimableGoalsCount.value ?? 0,
  };
  const isCalling = selectedTab !== Goals && goalsBadge.badgeType !== SeasonPassBadgeType.Unknown;
  // A landing reward shows the badge even if the store counts none yet. The count below is then at
  // least 1: with 0 unclaimed, `Math.max(0, Number(true))` gives 1.
  const shouldShowRewards = selectedTab !== SeasonPass && (isRewardLanding || store.hasRewardsWithoutBonus);
  return (
    <View style={styles.whole}>
      <SegmentedSliderButton
        ref={tabsRef}
        titles={[loc('season_pass_tab_goals'), loc('season_pass_tab_path')]}
        selectedIndex={tabs.indexOf(selectedTab)}
        onSelectedIndexChange={index => selectTab(tabs[index]!)}
      />
      <HalfWithTooltip
        event={kHint}
        tooltipText={loc('season_pass_tooltip_message_more_goals')}
        arrowAlignment="center"
        onPress={() => selectTab(Goals)}
      >
        <TabbedPersonalGoalsSeasonPassBadge badge={{ ...goalsBadge, shouldShowBadge: isCalling }} />
      </HalfWithTooltip>
      <View style={[styles.half, styles.right]}>
        <TabbedPersonalGoalsSeasonPassBadge
          ref={rewardsBadgeRef}
          badge={{
            badgeType: SeasonPassBadgeType.ClaimRewards,
            count: Math.max(store.unclaimedCurrentSeasonTierCount, Number(isRewardLanding)),
            shouldShowBadge: shouldShowRewards,
          }}
        />
      </View>
    </View>
  );
});

/** After the last claim on the path a hint leads back to the goals, and then their tab goes on calling. */
function useMoreGoals(selectedTab: PersonalGoalsSeasonPassTab): boolean {
  const [hasMoreGoals, setMoreGoals] = useState(false);
  // Holds what ends the pending wait. It begins as an empty function, so it can be called without
  // a check.
  const stopWaiting = useRef(() => {});
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const [latestTab, setLatestTab] = useState(selectedTab);
  // Done while rendering and not in an effect: React then renders again at once, and the badge of
  // the earlier visit is not drawn for a moment on the new tab.
  if (latestTab !== selectedTab) {
    setLatestTab(selectedTab);
    setMoreGoals(false);
  }
  // Runs at a change of tab and at unmount. A hint still waiting for a dialog to close is dropped
  // with the visit it belonged to.
  useEffect(() => () => stopWaiting.current(), [selectedTab]);
  useEventListener(AppEvents.HasClaimedSeasonPassReward, claimed => {
    // A tour says what comes next, or the tip after the very first claim.
    const isToldOtherwise =
      store.isSeasonPassIntroInProgress || (claimed && store.rewardTooltips.nextAfterFirstClaim(claimed));
    if (selectedTab === Goals || !hasOnlyMoreGoals() || isToldOtherwise) return;
    // Several rewards can be claimed while a dialog is open. Ending the earlier wait leaves a
    // single one, and so a single hint.
    stopWaiting.current();
    // `when` runs its effect once and then disposes of itself. If no dialog is open, that happens
    // right away.
    stopWaiting.current = when(
      () => !dialogUIStore.isShowingDialog,
      () =>
        eventEmitterService.emitWithType(kHint, {
          canShowTooltip: hasOnlyMoreGoals,
          // Asked anew, because the goals or rewards may have changed while the hint was there.
          onDismiss: () => setMoreGoals(hasOnlyMoreGoals()),
        }),
    );
  });
  return hasMoreGoals;
}

interface HalfProps {
  onPress: () => unknown;
  children: React.ReactNode;
}

/** Lies over the goals' tab, for the hint to point at. */
const Half = ({ children }: HalfProps) => <View style={styles.half}>{children}</View>;
const HalfWithTooltip = withTooltip(Half);

/**
 * At the full width of 272 each half covers 136 points, one segment. `pointerEvents` lets presses
 * through to the slider beneath.
 */
const styles = StyleSheet.create({
  whole: { flex: 1, maxWidth: 272 },
  half: { position: 'absolute', top: 0, bottom: 0, left: 0, width: '50%', pointerEvents: 'none' },
  right: { left: '50%' },
});
