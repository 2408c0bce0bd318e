import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, SectionList, StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useComputed } from '@/ui/hooks/useComputed';
import { smoothList } from '@/ui/layout/smoothList';
import { boxShadows, MainColors, radii, spacing } from '@/ui/theme/tokens';
import { boxOfTier } from '../models/boxOfTier';
import type { SoloGoal } from '../models/goals';
import type { ISoloChallengeSection, SoloChallenge } from '../models/SoloChallenge';
import { SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import { kListPadding, kTierGap, ladderHeight, ladderLayout, offsetOfGoal } from './ladderLayout';
import type { LadderScene } from './LadderScene';
import { kOpeningGrowth, SoloChallengeIntervalCell } from './SoloChallengeIntervalCell';
import { SoloChallengeLadderCell } from './SoloChallengeLadderCell';

interface LadderListProps {
  scene: LadderScene;
  /** Room for what lies over its lower end, in points. */
  footerHeight: number;
}

/** The bots from the bottom up, and a box on top of each tier. */
export const LadderList = observer(function LadderList({ footerHeight, scene }: LadderListProps) {
  const list = useRef<SectionList<SoloGoal, ISoloChallengeSection>>(null);
  const [height, setHeight] = useState(0);
  const { ladder } = scene;
  const { sections } = ladder;
  const ladderId = ladder.challengeModel.id;
  const total = ladderHeight(sections);
  const offerScroll = useEffectEvent(() => {
    if (height === 0) return undefined;
    const scrollTo = (y: number, isAnimated: boolean) =>
      list.current?.getScrollResponder()?.scrollTo({ y, animated: isAnimated && !isMotionReduced() });
    const room = height - footerHeight;
    const foot = Math.max(total - room, 0);
    const handle = {
      ladderId,
      scrollToGoal: (index: number, place: number, isAnimated = true) =>
        scrollTo(offsetOfGoal(sections, index, { room, place }), isAnimated),
      scrollToTop: () => scrollTo(0, false),
      runTo: (share: number) => scrollTo(share * foot, false),
    };
    runInAction(() => (scene.list = handle));
    return () => void runInAction(() => scene.list === handle && (scene.list = undefined));
  });
  useEffect(() => offerScroll(), [scene, ladderId, height, total, footerHeight]);
  return (
    <SectionList<SoloGoal, ISoloChallengeSection>
      {...smoothList}
      ref={list}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      sections={sections as ISoloChallengeSection[]}
      keyExtractor={({ index }) => `${ladderId} ${index}`}
      getItemLayout={(_, index) => ladderLayout(sections, index)}
      stickySectionHeadersEnabled={false}
      renderSectionHeader={({ section }) =>
        boxOfTier(section) ? <BoxRow key={ladderId} scene={scene} section={section} /> : null
      }
      renderItem={({ item, section }) => <GoalRow scene={scene} goal={item} ladder={ladder} section={section} />}
      renderSectionFooter={() => <View style={styles.gap} />}
      contentContainerStyle={[styles.content, { paddingBottom: kListPadding + footerHeight }]}
      style={styles.list}
    />
  );
});

interface RowProps {
  scene: LadderScene;
  section: ISoloChallengeSection;
}

const BoxRow = observer(function BoxRow({ scene, section }: RowProps) {
  const status = useComputed(section, each => scene.statusOfBox(each));
  const isOpening = status === SoloLadderCellStatus.AboutToComplete;
  return (
    <View style={[styles.side, styles.top, isOpening && styles.grown]}>
      <SoloChallengeIntervalCell section={section} status={status} />
    </View>
  );
});

/** Long enough for the press to be over that it answers, in milliseconds. */
const kTooltipDelay = 100;

/** Points at the ladder that can be played. */
const tellWhyLocked = () =>
  setTimeout(
    () =>
      DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.SoloChallengeLockedCellTabTooltip, {
        bypassPopupStore: true,
      }),
    kTooltipDelay,
  );

const GoalRow = observer(function GoalRow({
  scene,
  goal,
  ladder,
  section,
}: RowProps & { goal: SoloGoal; ladder: SoloChallenge }) {
  const status = useComputed(goal, each => scene.statusOf(each));
  const stars = useComputed(goal, each => scene.starsOf(each));
  const isTop = section.data[0] === goal && !boxOfTier(section);
  const isBottom = section.data.at(-1) === goal;
  const style = [styles.side, isTop && styles.top, isBottom && styles.bottom];
  const cell = (
    <SoloChallengeLadderCell
      challenge={ladder}
      goal={goal}
      tierIndex={section.tierIndex}
      status={status}
      stars={stars}
    />
  );
  if (!scene.isLocked) return <View style={style}>{cell}</View>;
  return (
    <Pressable onPress={tellWhyLocked} style={style}>
      {cell}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingTop: kListPadding },
  side: { marginHorizontal: spacing.listSide, overflow: 'hidden', backgroundColor: MainColors.cardBackground },
  /** The box's lid flies out of it. */
  grown: { marginTop: -kOpeningGrowth, overflow: 'visible', backgroundColor: 'transparent' },
  top: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  bottom: {
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: boxShadows.card,
  },
  gap: { height: kTierGap },
});
