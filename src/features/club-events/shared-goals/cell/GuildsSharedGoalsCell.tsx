/*
 * Shows the row of the club's current shared goal and decides what a press does. The cell takes
 * the row from the screen store, mounts it, counts the view once and folds the row away when the
 * goal is done. Inside, the row's status drives everything: colours, button, lock overlay, unlock
 * animation and pulse. One RewardViews object links the drawn rewards to the claim. Mounting and
 * counting happen only on mount, so another goal needs another key to be mounted and counted too.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { PersonalGoalsGoalCellStatus as Status, PersonalGoalsSection } from '@/features/personal-goals';
import {
  FoldingRow,
  PersonalGoalsClaimButton,
  PersonalGoalsNullListItem,
  UnlockAnimation,
} from '@/features/personal-goals/later';
import { FadeInView } from '@/ui/animation/fadeViews';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { motion } from '@/ui/theme/tokens';
import { GuildsSharedGoalsTaxonomy } from '../GuildsSharedGoalsTaxonomy';
import { rowHeight, stripHeight } from '../sharedGoalHeights';
import { GoalRowKind, type SharedGoalRow, type ShownMilestone } from '../stores/SharedGoalRow';
import { claimMilestone } from './claimMilestone';
import { ClaimedMark } from './ClaimedMark';
import { FinalReward } from './FinalReward';
import { GoalRewards } from './GoalRewards';
import { GuildsSharedGoalsLockedRewardsOverlay } from './GuildsSharedGoalsLockedRewardsOverlay';
import { MilestoneSteps } from './MilestoneSteps';
import { MilestoneTexts, NoClubTexts } from './MilestoneTexts';
import { RewardViews } from './RewardViews';
import { type SharedGoalColours, sharedGoalColours } from './sharedGoalColours';
import { useSeen } from './useSeen';

/** The milestone that is next: how far the club is, what it pays, and the one thing to do. Key it by its goal. */
export const GuildsSharedGoalsCell = observer(function GuildsSharedGoalsCell() {
  const { row } = DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals);
  const { kind } = row;
  // The function is passed on detached from its row, so it must not depend on being called as
  // row.mount().
  useMountEffect(row.mount);
  // Runs once per mount: a later change of status or milestone is not counted as a new view.
  useMountEffect(() => trackView(row));
  // This return has to stay below the hooks, since React needs them to run in the same order on
  // each render.
  if (kind === GoalRowKind.Resting) return <PersonalGoalsNullListItem />;
  // A finished row has no full height of its own to start from, so it takes that of a milestone
  // and folds from there to 0.
  return (
    <FoldingRow
      isFolded={kind === GoalRowKind.Done}
      height={rowHeight(kind === GoalRowKind.Done ? GoalRowKind.Milestone : kind)}
      foldedHeight={0}
      whole={() => <Row row={row} />}
      folded={() => null}
    />
  );
});

/**
 * Describes the row as it is on mount. Without a shown milestone it sends index 0 and a count of
 * 0, with the row's own rewards.
 */
function trackView({ kind, rewards, shown, uiStatus }: SharedGoalRow): void {
  if (kind === GoalRowKind.Done || kind === GoalRowKind.Resting) return;
  const milestones = shown?.config.milestones ?? [];
  // The index counts from 0: with 3 milestones, index 2 is the last and brings in the final
  // reward.
  const isLast = shown !== undefined && shown.index === milestones.length - 1;
  // Merged by product id, so a final reward with the same id as a milestone reward replaces its
  // entry instead of adding to it. Ids and quantities below come from this one list and therefore
  // stay paired.
  const all = Object.entries({ ...rewards, ...(isLast && shown.config.final_reward) });
  GuildsSharedGoalsTaxonomy.trackSharedGoalViewed(
    shown?.index ?? 0,
    milestones.length,
    uiStatus,
    all.map(([id]) => id),
    all.map(([, { quantity }]) => quantity),
  );
}

const scrollToDailyGoals = (): void =>
  DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(
    AppEvents.PglScrollToSectionRequest,
    PersonalGoalsSection.DailyGoals,
  );

/**
 * The single place where a press gets its meaning, used by the button and the whole row alike.
 * Statuses not named here, such as Claiming, do nothing, so pressing again during a claim does not
 * start a second one.
 */
function buttonPressed(row: SharedGoalRow, views: RewardViews): void {
  const { uiStatus } = row;
  if (uiStatus === Status.Locked) void DependencyContainer.get(ScreenStoreTypes.Guilds).showDiscover();
  else if (uiStatus === Status.Completed) void claimMilestone(row, views);
  else if (uiStatus === Status.Started || uiStatus === Status.Unstarted) scrollToDailyGoals();
}

const Row = observer(function Row({ row }: { row: SharedGoalRow }) {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals);
  // Created once for the life of the row. A new object on each render would part the refs taken by
  // the pictures from the object that the claim gets.
  const [views] = useState(() => new RewardViews());
  const { isRewardLocked, shown, uiStatus } = row;
  // Being seen matters only for the unlock animation and the lock overlay, so it is asked for in
  // just these two cases.
  const { isSeen, view } = useSeen(uiStatus === Status.Unlocking || isRewardLocked);
  const colours = sharedGoalColours();
  // Claiming counts as well, so the row keeps its claimable colours while the claim is on its way.
  const isClaimable = uiStatus === Status.Completed || uiStatus === Status.Claiming;
  const press = () => buttonPressed(row, views);
  usePulse(uiStatus);
  // The whole row takes the press but is no accessibility element itself, so that screen readers
  // can reach the button and texts inside. The key on the fading view mounts it anew for each
  // milestone index. The overlay is told that it is seen only once the status has left Unlocking;
  // its hint thus waits until the animation is over.
  return (
    <BetterTouchableOpacity
      accessible={false}
      accessibilityRole="none"
      activeOpacity={1}
      disabled={uiStatus === Status.Claimed || uiStatus === Status.Unlocking}
      onPress={press}
      style={styles.fill}
    >
      <Gradient
        colors={colours.ground}
        end={kRight}
        style={[styles.fill, styles.line, { borderTopColor: isClaimable ? colours.claimableLine : colours.line }]}
      >
        {isClaimable && <Gradient colors={colours.claimableGround} style={StyleSheet.absoluteFill} />}
        <View ref={view} collapsable={false} style={styles.whole} />
        <FadeInView
          key={shown?.index}
          animationConfig={{ duration: motion.fade.duration }}
          style={uiStatus === Status.Claimed && styles.claimed}
        >
          {shown ? <Milestone shown={shown} colours={colours} /> : <NoClubTexts colours={colours} />}
          <Strip row={row} views={views} isClaimable={isClaimable} onPress={press}>
            {isRewardLocked && (
              <GuildsSharedGoalsLockedRewardsOverlay
                isSeen={isSeen && uiStatus !== Status.Unlocking}
                onButtonPress={scrollToDailyGoals}
              />
            )}
          </Strip>
        </FadeInView>
        {uiStatus === Status.Unlocking && isSeen && (
          <UnlockAnimation onEnd={() => uiStore.seenSharedGoalUnlockAnimation()} />
        )}
      </Gradient>
    </BetterTouchableOpacity>
  );
});

interface StripProps {
  row: SharedGoalRow;
  /**
   * Passed through to GoalRewards, which fills it.
   */
  views: RewardViews;
  isClaimable: boolean;
  /**
   * The same press as that of the row around it.
   */
  onPress: () => void;
  /** Lies over it. */
  children: ReactNode;
}

/** What the milestone pays, and the one button. */
const Strip = observer(function Strip({ children, isClaimable, onPress, row, views }: StripProps) {
  const { rewards, uiStatus } = row;
  const colours = sharedGoalColours();
  const ground = isClaimable ? colours.claimableStrip : colours.strip;
  // Claimed swaps the button for the mark. A locked goal is handed to the button as Unstarted with
  // a label of its own, while the press still sees the real status and opens the search for a
  // club. The children come last and so lie on top of rewards and button.
  return (
    <View style={[styles.strip, { height: stripHeight(), backgroundColor: ground }]}>
      <GoalRewards rewards={rewards} color={colours.points} views={views} />
      {uiStatus === Status.Claimed ? (
        <ClaimedMark color={colours.text} />
      ) : (
        <PersonalGoalsClaimButton
          eventKey={AppEvents.PulsingAnimationPGLGuildSharedGoalsButton}
          uiStatus={uiStatus === Status.Locked ? Status.Unstarted : uiStatus}
          {...(uiStatus === Status.Locked && { label: loc('guilds_shared_goal_find_club') })}
          goalDescription={loc('guilds_pgl_shared_goals_header')}
          buttonPressed={onPress}
          colours={colours}
          shouldResetIfInactive
        />
      )}
      {children}
    </View>
  );
});

/**
 * The final reward is placed absolutely within the surrounding view, so it takes no room from the
 * steps and texts.
 */
const Milestone = ({ colours, shown }: { colours: SharedGoalColours; shown: ShownMilestone }) => (
  <>
    <MilestoneSteps shown={shown} colours={colours} />
    <FinalReward config={shown.config} />
    <MilestoneTexts shown={shown} colours={colours} />
  </>
);

/** The button calls as long as something can be claimed. */
function usePulse(status: Status): void {
  // The button listens for the same event through its eventKey; the two share nothing else, so
  // both have to name the same event.
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  useEffect(() => {
    const pulseAnimation = (shouldStartAnimation: boolean) =>
      events.emit(AppEvents.PulsingAnimationPGLGuildSharedGoalsButton, { shouldStartAnimation });
    // Leaving Completed stops the pulse, which includes the step to Claiming right after a press.
    if (status !== Status.Completed) return pulseAnimation(false);
    // Starting waits for running interactions and then one more frame, so the pulse does not
    // compete with a transition. Stopping, above, is immediate.
    return InteractionManager.runAfterInteractions(() => requestAnimationFrame(() => pulseAnimation(true)));
  }, [status, events]);
}

const kRight = { x: 1, y: 0 };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  line: { borderTopWidth: 1 },
  whole: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  claimed: { opacity: 0.63 },
  strip: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 12 },
});
