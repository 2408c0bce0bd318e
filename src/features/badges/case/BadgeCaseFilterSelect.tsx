/*
 * Draws a row of tabs, one for all badges and one for each filter, that scrolls sideways when it
 * is too long. The choice itself lives in the store: a press changes selectedFilter there, which
 * redraws these tabs and the list of badges alike.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { linearGradient } from '@/ui/theme/linearGradient';
import { FontNames, NeutralColors, spacing } from '@/ui/theme/tokens';
import { BadgeColors } from '../featureColours';
import { BadgeFilter } from './BadgeFilter';

/**
 * undefined stands for all badges, just as in the store, and comes first. The rest follow in the
 * order in which BadgeFilter declares them, so a filter added there gets its tab here, and needs a
 * text named badge_case_filter_ plus its value.
 */
const filters = [undefined, ...Object.values(BadgeFilter)];

/** Chooses which kinds of badges the case shows. */
export const BadgeCaseFilterSelect = observer(function BadgeCaseFilterSelect() {
  const store = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.filters}
    >
      {filters.map(filter => {
        // With no filter chosen both sides are undefined, which marks the first tab. Pressing a
        // tab that is already chosen changes nothing, and selectFilter does not count it again.
        const isChosen = filter === store.selectedFilter;
        return (
          <BetterTouchableOpacity
            key={filter ?? 'all'}
            accessibilityRole="tab"
            accessibilityState={{ selected: isChosen }}
            activeOpacity={1}
            debounceDuration={0}
            onPress={() => (filter ? store.selectFilter(filter) : store.resetFilter())}
            style={[styles.filter, isChosen && styles.chosen]}
          >
            <FittingText numberOfLines={1} style={[styles.text, isChosen && styles.chosenText]}>
              {loc(`badge_case_filter_${filter ?? 'all'}`)}
            </FittingText>
          </BetterTouchableOpacity>
        );
      })}
    </ScrollView>
  );
});

/**
 * The chosen look must come after the usual one to replace its image and shadow. Its gradient runs
 * between two equal colours, which gives a flat face; a background colour would lie hidden under
 * the image.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  filters: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: 7,
    paddingHorizontal: spacing.listSide,
    paddingTop: 12,
    paddingBottom: 6,
  },
  filter: {
    flexGrow: 1,
    maxWidth: 130,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 10,
    borderRadius: 18,
    backgroundImage: linearGradient(BadgeColors.filter),
    boxShadow: `0 3px 0 ${BadgeColors.filterBack}`,
  },
  chosen: {
    backgroundImage: linearGradient([BadgeColors.filterText, BadgeColors.filterText]),
    boxShadow: `inset 0 3px 0 ${BadgeColors.filterChosenEdge}`,
  },
  text: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 20, color: BadgeColors.filterText },
  chosenText: { fontFamily: FontNames.museo700, color: NeutralColors.white },
});
