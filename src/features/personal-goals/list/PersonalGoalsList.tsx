import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Animated, type SectionList, StyleSheet, View, type ListViewToken } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import type { PersonalChallengeModel } from '@/features/challenges';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { smoothList } from '@/ui/layout/smoothList';
import { AnimatedSectionList } from '@/ui/pictures/animatedComponents';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, spacing } from '@/ui/theme/tokens';
import { getChallengeName } from '../descriptions/getChallengeName';
import { DaysInRowCard } from '../days/DaysInRowCard';
import type { PersonalGoalsSectionData } from '../models/PersonalGoalsSectionData';
import { PersonalGoalsListItemForType } from './PersonalGoalsListItemForType';

type Entry = PersonalChallengeModel | null;

interface PersonalGoalsListProps {
  /** Follows how far the player has scrolled. */
  scrollPosition: Animated.Value;
  /** What the header covers of the list. */
  topInset: number;
  /** Nothing is left to do: the list rests. */
  isComplete: boolean;
}

const goalScreens = () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals);

/** All goals, section by section. */
export function PersonalGoalsList({ scrollPosition, topInset, isComplete }: PersonalGoalsListProps) {
  const sections = useSortedSections();
  const noteSeen = useSeenChallenges();
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrollPosition } } }], { useNativeDriver: true }),
  );
  // The list begins at its top, also when the network is back.
  useMountEffect(() => scrollPosition.setValue(0));
  const list = useRef<SectionList>(null);
  useEffect(() => {
    if (isComplete) list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: !isMotionReduced() });
  }, [isComplete]);
  return (
    <AnimatedSectionList
      ref={list}
      {...smoothList}
      sections={sections as SectionList['props']['sections']}
      keyExtractor={(challenge: Entry, index: number) => String(challenge?.id ?? index)}
      renderSectionHeader={renderTitle}
      renderItem={renderChallenge}
      ListHeaderComponent={DaysInRowCard}
      stickySectionHeadersEnabled={false}
      scrollEnabled={!isComplete}
      scrollEventThrottle={1}
      onScroll={onScroll}
      onViewableItemsChanged={noteSeen}
      contentContainerStyle={{ paddingTop: topInset, paddingBottom: kBottom + DeviceInfoService.safeArea().bottom }}
      style={[styles.list, isComplete && styles.complete]}
    />
  );
}

/** What is done goes to the end whenever goals come or go. Until then each section stays where the player saw it. */
function useSortedSections(): readonly PersonalGoalsSectionData[] {
  const sort = () => goalScreens().sortArchivedSections(goalScreens().sections);
  const [sections, setSections] = useState(sort);
  useMountEffect(() =>
    reaction(
      () => goalScreens().sections,
      () => setSections(sort()),
    ),
  );
  return sections;
}

/** Goals that were on the screen are no longer new once the list goes. */
function useSeenChallenges() {
  const [seen] = useState(() => new Set<Entry>());
  useMountEffect(() => () => goalScreens().markChallengeGoalsSeen([...seen]));
  const [noteSeen] = useState(() => ({ viewableItems }: { viewableItems: ListViewToken[] }) => {
    // Section titles come with the whole section, and without a place in it.
    for (const { index, item } of viewableItems) if (index !== null) seen.add(item);
  });
  return noteSeen;
}

const renderTitle = ({ section }: { section: object }) => (
  <SectionTitle section={section as PersonalGoalsSectionData} />
);
const renderChallenge = ({ item, section }: { item: Entry; section: object }) => (
  <PersonalGoalsListItemForType type={(section as PersonalGoalsSectionData).key} challenge={item} />
);

const SectionTitle = observer(function SectionTitle({ section }: { section: PersonalGoalsSectionData }) {
  return (
    <View style={styles.titleBox}>
      <FittingText role="heading" numberOfLines={1} style={styles.title}>
        {titleOf(section)}
      </FittingText>
    </View>
  );
});

const titleOf = ({ key }: PersonalGoalsSectionData): string => {
  const [type] = [...goalScreens().challengeToSectionType].find(([, section]) => section === key) ?? [];
  return type ? getChallengeName(type) : '';
};

const kBottom = 24;

const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: spacing.listSide },
  complete: { opacity: 0.45 },
  titleBox: { justifyContent: 'flex-end', height: 44, paddingHorizontal: 4, paddingBottom: 8 },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22, color: NeutralColors.quillInk },
});
