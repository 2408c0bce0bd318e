import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactElement, type RefObject, useCallback, useState } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { CustomizationSection } from '@/features/economy';
import { MultiToggleCapsuleButtonCell } from '@/ui/controls/MultiToggleCapsuleButtonCell';
import { MultiToggleSelector } from '@/ui/controls/MultiToggleSelector';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { MainColors, spacing } from '@/ui/theme/tokens';
import { CustomizationSectionContext } from './inventoryItems';
import { useInteraction } from './useInteraction';

const { CustomTilesDisabledTooltip, Earnable, InProgress, Locked, Owned, TutorialTooltip } = CustomizationSection;
export type DetailedSections = Partial<Record<CustomizationSection, () => ReactElement | null>>;

/** From top to bottom. */
const listOrder = [Earnable, Locked, InProgress, CustomTilesDisabledTooltip, TutorialTooltip, Owned] as const;
/** What only explains the others has no filter: it shows among all of them. */
const filters = [
  [Locked, 'inventory_screen_tab_locked'],
  [Owned, 'inventory_screen_tab_owned'],
  [InProgress, 'inventory_screen_tab_in_progress'],
  [Earnable, 'inventory_screen_tab_to_earn'],
] as const;

interface DetailedInventoryScreenProps {
  /** What the screen has, by where it stands. */
  items: DetailedSections;
  /** The player leaves: what stood there has been seen. */
  onWillBlur: () => void;
  /** All sections at once, without a choice among them. */
  isPlain?: boolean;
  /** Comes into view when the screen opens. */
  scrollTo?: CustomizationSection | undefined;
}

/** Scrolls the list once, when nothing else moves. */
function useScrollOnce(list: RefObject<FlatListInstance | null>, index: number): void {
  useMountEffect(() => {
    if (index <= 0) return undefined;
    return InteractionManager.runAfterInteractions(() =>
      requestAnimationFrame(() => list.current?.scrollToIndex({ index, animated: true })),
    );
  });
}

/** All goods of one kind, in sections among which the player may choose one. */
export const DetailedInventoryScreen = observer(function DetailedInventoryScreen({
  items,
  onWillBlur,
  isPlain = false,
  scrollTo,
}: DetailedInventoryScreenProps) {
  const [wanted, choose] = useState<CustomizationSection>();
  // The last thing to earn may have been earned meanwhile.
  const chosen = wanted && items[wanted] ? wanted : undefined;
  const present = listOrder.filter(section => items[section]);
  const { list, onScroll } = useInteraction();
  useScrollOnce(
    list,
    present.findIndex(section => section === scrollTo),
  );
  const shown: readonly CustomizationSection[] = chosen ? [chosen] : present;
  useFocusEffect(useCallback(() => onWillBlur, [onWillBlur]));
  const options = [
    { key: 'all', title: loc('inventory_screen_tab_all'), onPress: () => choose(undefined) },
    ...filters.flatMap(([key, title]) => (items[key] ? { key, title: loc(title), onPress: () => choose(key) } : [])),
  ];
  return (
    <ScreenWithLoadingSpinner name="DetailedInventoryScreen" isLoading={false}>
      <View style={styles.screen}>
        {!isPlain && options.length > 2 && (
          <MultiToggleSelector
            key={options.map(({ key }) => key).join()}
            options={options}
            initialSelection={chosen}
            RenderButton={MultiToggleCapsuleButtonCell}
            contentStyle={styles.option}
            style={styles.filter}
          />
        )}
        <FlatList
          ref={list}
          data={shown}
          keyExtractor={section => section}
          renderItem={({ item: section }: { item: CustomizationSection }) => (
            <CustomizationSectionContext value={section}>{items[section]?.()}</CustomizationSectionContext>
          )}
          onScroll={onScroll}
          scrollEventThrottle={100}
          // All sections are drawn at once; only one that is still being measured can fail.
          onScrollToIndexFailed={() => {}}
          style={styles.whole}
          contentContainerStyle={styles.list}
        />
      </View>
    </ScreenWithLoadingSpinner>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: MainColors.screenBackground },
  whole: { width: '100%' },
  filter: {
    width: '100%',
    maxWidth: 560,
    height: 36,
    marginTop: 12,
    paddingHorizontal: spacing.listSide,
    backgroundColor: 'transparent',
    boxShadow: 'none',
    shadowOpacity: 0,
    elevation: 0,
  },
  /** As wide as its label asks for: in equal parts, the long labels alone would shrink. */
  option: { flexGrow: 1, flexShrink: 1, width: 'auto' },
  list: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: spacing.listSide, paddingBottom: 33 },
});
