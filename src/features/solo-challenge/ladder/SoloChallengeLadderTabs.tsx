/*
 * Draws the row of tabs with which the player switches between the ladders of a sequence. What is
 * selected, unlocked or blocked is read from the flow and its scene while rendering, so the
 * observer redraws when any of it changes. A press goes back to the flow with the tab's index; no
 * state is kept here. The tab of the latest unlocked ladder is drawn through a tooltip wrapper,
 * the others as plain cells.
 */
import { observer } from 'mobx-react-lite';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { SoloLadderColors } from '../featureColours';
import type { SoloChallenge } from '../models/SoloChallenge';
import type { LadderFlow } from './LadderFlow';
import './texts/ladderTexts';

interface SoloChallengeLadderTabCellProps {
  index: number;
  ladder: SoloChallenge;
  isSelected: boolean;
  /**
   * Adds the lock and nothing more. A locked tab can still be pressed, as isDisabled alone blocks
   * the press.
   */
  isLocked: boolean;
  isDisabled: boolean;
  onPress: () => unknown;
}

/**
 * By position in the sequence: the first ladder, then the second. Later ones borrow the second
 * picture but not its title.
 */
const looks = [
  { title: 'solo_challenge_tab_normal', image: Images.icon_solo_tab_normal },
  { title: 'solo_challenge_tab_expert', image: Images.icon_solo_tab_expert },
] as const;

const SoloChallengeLadderTabCell = ({
  index,
  isDisabled,
  isLocked,
  isSelected,
  ladder,
  onPress,
}: SoloChallengeLadderTabCellProps) => {
  // Index 0 gives the first look, 1 the second, and 2 is held at 1. That third tab then fails the
  // test against looks.length and shows the name from its own config.
  const look = looks[Math.min(index, 1)]!;
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected, disabled: isDisabled }}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.tab, isSelected && styles.chosen]}
    >
      <Image source={look.image} style={styles.bot} />
      <FittingText numberOfLines={1} style={[styles.title, isSelected && styles.chosenTitle]}>
        {index < looks.length ? loc(look.title) : ladder.localizedConfigData.name}
      </FittingText>
      {isLocked && (
        <Image source={Images.icon_goal_locked} accessibilityLabel={loc('solo_series_locked')} style={styles.lock} />
      )}
    </Pressable>
  );
};

/**
 * Wrapped once, outside any render. Wrapping during a render would make a new component type each
 * time, and React would remount the tab.
 */
const SoloChallengeLadderTabCellWithTooltip = withTooltip(SoloChallengeLadderTabCell);

/** A tab for each ladder of the event. None where there is but one. */
export const SoloChallengeLadderTabs = observer(function SoloChallengeLadderTabs({ flow }: { flow: LadderFlow }) {
  const { isLadderEntryFlowInProgress } = flow;
  const { selectedTab, sequence } = flow.scene;
  const { latestUnlockedLadderIndex, soloChallenges } = sequence;
  if (soloChallenges.length < 2) return <View style={styles.none} />;
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {soloChallenges.map((ladder, index) => {
        // Shared by both kinds of cell below, so that they differ in the tooltip alone. With the
        // latest unlocked index at 0 and two ladders, tab 0 is open and tab 1 has the lock.
        const props = {
          index,
          ladder,
          isSelected: index === selectedTab,
          isLocked: index > latestUnlockedLadderIndex,
          isDisabled: isLadderEntryFlowInProgress,
          // Passed on for locked tabs too; what such a press leads to is up to the flow.
          onPress: () => flow.pressTab(index),
        };
        const key = ladder.challengeModel.id;
        // The tooltip hangs on the last open tab. When another ladder unlocks, the component type
        // under both keys changes, so React mounts those two cells afresh.
        if (index !== latestUnlockedLadderIndex) return <SoloChallengeLadderTabCell key={key} {...props} />;
        return (
          <SoloChallengeLadderTabCellWithTooltip
            key={key}
            {...props}
            event={AppEvents.SoloChallengeLockedCellTabTooltip}
            tooltipText={loc('solo_series_locked_ladder')}
            tooltipPosition="below"
            arrowAlignment="left"
            autoDismiss={2000}
            useStandardTooltip
          />
        );
      })}
    </View>
  );
});

/**
 * The row aligns its tabs at the bottom. The chosen one fills all 47 points and the others are 41
 * high, so it stands 6 points above them.
 */
const styles = StyleSheet.create({
  none: { height: 16 },
  tabs: { flexDirection: 'row', alignItems: 'flex-end', height: 47, marginTop: 18, marginHorizontal: 12, gap: 6 },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 41,
    paddingHorizontal: 8,
    gap: 8,
    borderTopLeftRadius: 13,
    borderTopRightRadius: 13,
    backgroundColor: SoloLadderColors.tab,
  },
  chosen: { height: 47, backgroundColor: MainColors.screenBackground },
  bot: { width: 34, height: 34 },
  title: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 17, color: SoloLadderColors.tabText },
  chosenTitle: { fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  lock: { width: 18, height: 20 },
});
