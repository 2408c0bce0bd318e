import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DeepLinkable } from '@/shell/links/DeepLinkable';
import { HeroStrip } from '@/ui/headers/HeroStrip';
import { useDependency } from '@/ui/hooks/useDependency';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { smoothList } from '@/ui/layout/smoothList';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { spacing } from '@/ui/theme/tokens';
import { AchievementsHud, kAchievementsHudHeight } from '../hud/AchievementsHud';
import type { AchievementCardModel } from '../models/AchievementCardModel';
import { toUniqueKey } from '../stores/toUniqueKey';
import { AchievementCategorySelect } from './AchievementCategorySelect';
import { AchievementCell } from './AchievementCell';

/** The player’s achievements, below the book that they read. */
export default observer(function AchievementsScreen() {
  useFirstEntry();
  return (
    <ScreenWithLoadingSpinner name="AchievementsScreen">
      <HeroStrip style={styles.strip} />
      <AchievementsHud style={styles.hud} />
      <AchievementList />
    </ScreenWithLoadingSpinner>
  );
});

/** Asks for fresh progress and offers the rewards that wait: once a visit, and not before there is a network. */
function useFirstEntry(): void {
  const { isOnline } = useDependency(DomainStoreTypes.Connectivity);
  const achievementsStore = useDependency(DomainStoreTypes.Achievements);
  const screen = useDependency(ScreenStoreTypes.Achievement);
  const isFocused = useIsFocused();
  const hasEntered = useRef(false);
  useEffect(() => {
    if (hasEntered.current || !isOnline || !isFocused) return;
    hasEntered.current = true;
    void achievementsStore.refresh();
    screen.onEnterAchievementList();
  }, [achievementsStore, isFocused, isOnline, screen]);
}

const keyOf = ({ achievement, achievementTier }: AchievementCardModel) =>
  toUniqueKey(achievement.id, achievementTier.index);

const AchievementList = observer(function AchievementList() {
  const { selectedAchievements, selectedCategory, setCurrentTooltipCellKey } = useDependency(
    ScreenStoreTypes.Achievement,
  );
  const [width, setWidth] = useState(0);
  const numColumns = DeviceInfoService.usesTabletUI() ? 4 : 2;
  useEffect(() => () => setCurrentTooltipCellKey(undefined), [setCurrentTooltipCellKey]);
  // Cards of an uneven row keep their width.
  const missing = (numColumns - (selectedAchievements.length % numColumns)) % numColumns;
  const data = [...selectedAchievements, ...Array.from({ length: missing }, () => null)];
  return (
    <FlatList
      {...smoothList}
      data={data}
      numColumns={numColumns}
      keyExtractor={(model, index) => (model ? keyOf(model) : `end_${index}`)}
      renderItem={({ index, item }) =>
        item ? (
          <AchievementCell
            model={item}
            cellKey={`${selectedCategory}_${keyOf(item)}`}
            cellIndex={index}
            numColumns={numColumns}
            listWidth={width}
          />
        ) : (
          <View style={styles.gap} />
        )
      }
      ListHeaderComponent={listHeader}
      ListFooterComponent={BottomSafeAreaSpacerView}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.content}
      style={styles.list}
    />
  );
});

const listHeader = (
  <DeepLinkable>
    <AchievementCategorySelect />
  </DeepLinkable>
);

/** So much of the panel lies on the header. */
const kOnHeader = 38;

const styles = StyleSheet.create({
  strip: { height: kOnHeader, paddingBottom: 0 },
  hud: { marginTop: -kOnHeader, marginHorizontal: spacing.listSide, zIndex: 3 },
  /** It goes on behind the panel’s lower edge. */
  list: { flex: 1, marginTop: 4 - kAchievementsHudHeight / 8 },
  content: { paddingTop: 16, paddingBottom: 24 },
  row: { gap: 12, marginBottom: 14, paddingHorizontal: spacing.listSide },
  gap: { flex: 1 },
});
