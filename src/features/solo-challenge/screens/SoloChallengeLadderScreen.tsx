import { useFocusEffect, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { smoothList } from '@/ui/layout/smoothList';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { boxShadows, Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { SoloChallengeIntervalCell } from '../controls/SoloChallengeIntervalCell';
import { SoloChallengeLadderCell } from '../controls/SoloChallengeLadderCell';
import type { SoloGoal } from '../models/goals';
import type { ISoloChallengeSection, SoloChallenge } from '../models/SoloChallenge';
import { startingStatusOf, startingStatusOfBox } from '../models/startingStatus';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { ladderKindOf } from './ladderKindOf';
import { kTierGap, ladderLayout } from './ladderLayout';
import '../texts/soloChallengeTexts';

type List = SectionList<SoloGoal, ISoloChallengeSection>;

/** The server may still list its ladders. In milliseconds. */
const kPatience = 5 * kSecondInMillis;

/** The bots from the bottom up, and a box on top of each tier. */
export default observer(function SoloChallengeLadderScreen() {
  const route = useRoute();
  const series = useDependency(ScreenStoreTypes.SoloChallengeCommon).getStoreByMultiType(ladderKindOf(route));
  const [hasWaited, setHasWaited] = useState(false);
  useMountEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), kPatience);
    return () => clearTimeout(timer);
  });
  const ladder = series.soloChallengeStore.currentChallenge;
  return (
    <ScreenWithLoadingSpinner
      name="SoloChallengeLadderScreen"
      isLoading={!ladder && !hasWaited}
      showOfflineOverlay={!ladder}
    >
      {ladder ? <Ladder ladder={ladder} series={series} /> : <NoLadder />}
    </ScreenWithLoadingSpinner>
  );
});

interface LadderProps {
  ladder: SoloChallenge;
  series: SoloChallengeUIStore;
}

const Ladder = observer(function Ladder({ ladder, series }: LadderProps) {
  const list = useRef<List>(null);
  const { sections } = ladder;
  const isLocked = series.isChallengeLocked(ladder);
  const relevantGoal = series.relevantGoalIndex(ladder);
  const scrollToRelevantGoal = () => {
    const sectionIndex = sections.findIndex(({ data }) => data.some(({ index }) => index === relevantGoal));
    const itemIndex = sections[sectionIndex]?.data.findIndex(({ index }) => index === relevantGoal) ?? -1;
    if (itemIndex < 0) return;
    // The first row is 0: its header stands before it.
    list.current?.scrollToLocation({ sectionIndex, itemIndex: itemIndex + 1, viewPosition: 0.25, animated: true });
  };
  // Also for whoever comes back from the board.
  useFocusEffect(
    useCallback(() => {
      const frame = requestAnimationFrame(scrollToRelevantGoal);
      return () => cancelAnimationFrame(frame);
    }, [relevantGoal]),
  );
  return (
    <SectionList<SoloGoal, ISoloChallengeSection>
      {...smoothList}
      ref={list}
      sections={sections as ISoloChallengeSection[]}
      keyExtractor={({ index }) => String(index)}
      getItemLayout={(_, index) => ladderLayout(sections, index)}
      stickySectionHeadersEnabled={false}
      renderSectionHeader={({ section }) =>
        section.claimables.length > 0 ? (
          <View style={[styles.side, styles.top]}>
            <SoloChallengeIntervalCell
              section={section}
              startingStatus={startingStatusOfBox(section.data[0], ladder)}
            />
          </View>
        ) : null
      }
      renderItem={({ index, item, section }) => (
        <View
          style={[
            styles.side,
            index === 0 && section.claimables.length === 0 && styles.top,
            index === section.data.length - 1 && styles.bottom,
          ]}
        >
          <SoloChallengeLadderCell
            challenge={ladder}
            goal={item}
            tierIndex={section.tierIndex}
            startingStatus={startingStatusOf(item, ladder, isLocked)}
          />
        </View>
      )}
      renderSectionFooter={() => <View style={styles.gap} />}
      contentContainerStyle={styles.content}
      style={styles.list}
    />
  );
});

const NoLadder = () => (
  <View style={styles.none}>
    <FittingText numberOfLines={2} style={styles.noneTitle}>
      {loc('solo_series_none_title')}
    </FittingText>
    <FittingText numberOfLines={3} style={styles.noneText}>
      {loc('solo_series_none_message')}
    </FittingText>
  </View>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingVertical: 11 },
  side: { marginHorizontal: spacing.listSide, overflow: 'hidden', backgroundColor: MainColors.cardBackground },
  top: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  bottom: {
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: boxShadows.card,
  },
  gap: { height: kTierGap },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.scale[6], gap: spacing.scale[1] },
  noneTitle: { ...Fonts.label4, color: NeutralColors.quillInk, textAlign: 'center' },
  noneText: { ...Fonts.body, color: NeutralColors.slate, textAlign: 'center' },
});
