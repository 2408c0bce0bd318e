import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type ListViewToken, type SectionList, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppEvents } from '@/core/events/AppEvents';
import type { PersonalChallengeModel } from '@/features/challenges';
import { UpgradePlace, upgradePlaceHeight } from '@/features/season-pass';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { smoothList } from '@/ui/layout/smoothList';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import { AnimatedSectionList } from '@/ui/pictures/animatedComponents';
import { spacing } from '@/ui/theme/tokens';
import { getExpectedDaysHeight } from '../days/dayHeights';
import { DaysInRowCard } from '../days/DaysInRowCard';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import { MockMark, mockMarkHeight } from '../mock/MockMark';
import type { GoalTarget } from '../neighbours';
import { useGoalsInView } from '../notices/goalsInView';
import { kSectionGap, type ListedSection, ListedSections } from './ListedSections';
import { openingPlace, type Place } from './openingPlace';
import { PersonalGoalsListItemForType } from './PersonalGoalsListItemForType';
import { PersonalGoalsSectionHeader } from './PersonalGoalsSectionHeader';
import { SectionCard } from './SectionCard';
import { hasSectionHeader } from './sectionHeaderHeight';
import { titleOfSection } from './titleOfSection';

type Entry = PersonalChallengeModel | null;

const days = () => DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);

/** Above the first section: the way to the season's VIP side, and the days in a row. */
const headHeight = () => mockMarkHeight() + upgradePlaceHeight() + getExpectedDaysHeight(days());
const ListHead = () => (
  <>
    <MockMark />
    <UpgradePlace />
    <DaysInRowCard />
  </>
);

interface PersonalGoalsListProps extends GoalTarget {
  /** Follows how far the player has scrolled. */
  scrollPosition: Animated.Value;
  /** What the header covers of the list. */
  topInset: number;
  /** Nothing is left to do: the list rests. */
  isComplete: boolean;
}

/** All goals, section by section. It opens where something waits for the player. */
export const PersonalGoalsList = observer(function PersonalGoalsList(props: PersonalGoalsListProps) {
  const { isComplete, scrollPosition, topInset } = props;
  const [listed] = useState(() => new ListedSections());
  useMountEffect(listed.follow);
  useGoalsInView();
  const noteSeen = useSeenChallenges();
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrollPosition } } }], { useNativeDriver: true }),
  );
  const list = useRef<SectionList>(null);
  useGuide(list, listed, props);
  const places = stackedPlaces(listed.heights, topInset + kSectionGap + headHeight());
  return (
    <AnimatedSectionList
      ref={list}
      {...smoothList}
      sections={listed.shown as unknown as SectionList['props']['sections']}
      keyExtractor={keyOf}
      getItemLayout={(_: unknown, index: number) => ({ length: 0, offset: 0, ...places[index], index })}
      renderSectionHeader={renderHeader}
      renderItem={renderItem}
      renderSectionFooter={renderGap}
      ListHeaderComponent={ListHead}
      stickySectionHeadersEnabled={false}
      scrollEnabled={!isComplete}
      scrollEventThrottle={1}
      onScroll={onScroll}
      onViewableItemsChanged={noteSeen}
      contentContainerStyle={{
        paddingTop: topInset + kSectionGap,
        paddingBottom: kBottom + DeviceInfoService.safeArea().bottom,
      }}
      style={[styles.list, isComplete && styles.complete]}
    />
  );
});

/** Scrolls to where something waits, once that is known, and to what the player or a link asks for. */
function useGuide(
  list: { readonly current: SectionList | null },
  listed: ListedSections,
  props: PersonalGoalsListProps,
) {
  const { isComplete, scrollPosition, scrollToGoal, scrollToSection } = props;
  const scrollTo = (y: number, isAnimated: boolean) =>
    list.current?.getScrollResponder()?.scrollTo({ y, animated: isAnimated && !isMotionReduced() });
  const show = (place: Place | undefined, isAnimated: boolean) => {
    const offset = place && listed.offsetOf(place);
    // The days stay in view above the first section.
    if (offset !== undefined) scrollTo(offset && offset + headHeight(), isAnimated);
  };

  // The list begins at its top, also when the network is back.
  useMountEffect(() => scrollPosition.setValue(0));
  const isOpen = useRef(false);
  const open = useEffectEvent(() => {
    // Nothing is asked for any more: the player stays where they are.
    if (isOpen.current && !scrollToGoal && !scrollToSection) return;
    const store = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
    let frame = 0;
    const open = () => {
      show(openingPlace(listed.shown, { scrollToGoal, scrollToSection }), isOpen.current);
      isOpen.current = true;
    };
    const stop = when(
      () => store.hasHydratedChallenges,
      () => (frame = requestAnimationFrame(open)),
    );
    return () => {
      stop();
      cancelAnimationFrame(frame);
    };
  });
  useEffect(() => open(), [scrollToGoal, scrollToSection]);
  const showTop = useEffectEvent(() => {
    if (isComplete) scrollTo(0, true);
  });
  useEffect(() => showTop(), [isComplete]);
  useEventListener(AppEvents.PglScrollToSectionRequest, (section: PersonalGoalsSection) => show({ section }, true));
}

/** Goals that were on the screen are no longer new once the list goes. */
function useSeenChallenges() {
  const [seenChallenges] = useState(() => new Set<Entry>());
  useMountEffect(() => () => {
    DependencyContainer.get(ScreenStoreTypes.PersonalGoals).markChallengeGoalsSeen([...seenChallenges]);
  });
  const [noteSeen] = useState(() => ({ viewableItems }: { viewableItems: ListViewToken[] }) => {
    // Section titles come with the whole section, and without a place in it.
    for (const { index, item } of viewableItems) if (index !== null) seenChallenges.add(item);
  });
  return noteSeen;
}

const keyOf = (challenge: Entry, index: number): string => String(challenge?.id ?? index);

const renderHeader = ({ section }: { section: object }) => <Header section={section as ListedSection} />;

const Header = observer(function Header({ section }: { section: ListedSection }) {
  const { challenges, data, isArchived, key } = section;
  if (!hasSectionHeader(key)) return null;
  return (
    <SectionCard isTop isBottom={data.length === 0}>
      <PersonalGoalsSectionHeader
        title={titleOfSection(key)}
        sectionType={key}
        challenges={challenges}
        showCheckmarks={key === PersonalGoalsSection.DailyGoals && !days().isEnabled}
        isArchived={isArchived}
      />
    </SectionCard>
  );
});

const renderItem = ({ index, item, section }: { index: number; item: Entry; section: object }) => (
  <Item section={section as ListedSection} index={index} challenge={item} />
);

const Item = observer(function Item({
  challenge,
  index,
  section,
}: {
  challenge: Entry;
  index: number;
  section: ListedSection;
}) {
  return (
    <SectionCard isTop={index === 0 && !hasSectionHeader(section.key)} isBottom={index === section.data.length - 1}>
      <PersonalGoalsListItemForType type={section.key} challenge={challenge} />
    </SectionCard>
  );
});

const renderGap = () => <View style={styles.gap} />;

const kBottom = 12;

const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: spacing.listSide },
  complete: { opacity: 0.45 },
  gap: { height: kSectionGap },
});
