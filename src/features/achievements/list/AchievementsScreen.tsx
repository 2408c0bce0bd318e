import { useIsFocused, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DeepLinkable } from '@/shell/links/DeepLinkable';
import { HeroStrip } from '@/ui/headers/HeroStrip';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { smoothList } from '@/ui/layout/smoothList';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { spacing } from '@/ui/theme/tokens';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import { AchievementsHud, kAchievementsHudHeight } from '../hud/AchievementsHud';
import { LevelMap } from '../map/LevelMapPart';
import type { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementScreenSelection } from '../models/AchievementScreenSelection';
import { toUniqueKey } from '../stores/toUniqueKey';
import { AchievementCategorySelect } from './AchievementCategorySelect';
import { AchievementCell } from './AchievementCell';
import { ViewSwitch } from './ViewSwitch';

interface ScreenParams {
  readonly initialSelectedScreen?: AchievementScreenSelection;
  /** Also for a screen that is open already. */
  readonly navigateTo?: AchievementScreenSelection;
  /** The level of the player whose book the map shows. */
  readonly level?: number;
}

const { List, Map: LevelMapView } = AchievementScreenSelection;

/** The player’s achievements, or the map of their levels, below the book that they read. */
export default observer(function AchievementsScreen() {
  const { enableMap = false } = DependencyContainer.get(ScreenStoreTypes.LevelMap).flavor ?? {};
  const { request, select, selected } = useSelection();
  useEntry(selected);
  return (
    <ScreenWithLoadingSpinner name="AchievementsScreen">
      <HeroStrip style={styles.strip} />
      <AchievementsHud style={styles.hud} />
      <View style={selected === LevelMapView ? styles.map : styles.content}>
        {selected === LevelMapView ? (
          <LevelMap key={request.count} level={request.level} />
        ) : (
          <AchievementList hasFoot={!enableMap} />
        )}
      </View>
      {enableMap && <ViewSwitch selected={selected} onSelect={select} />}
    </ScreenWithLoadingSpinner>
  );
});

/** What the screen is asked for counts once: players who come back from a profile find what they had left. */
function useSelection() {
  const params = useRoute().params as ScreenParams | undefined;
  const [latestParams, setLatestParams] = useState(params);
  const [selected, setSelected] = useState(params?.navigateTo ?? params?.initialSelectedScreen ?? List);
  /** The map begins anew for each. */
  const [request, setRequest] = useState({ count: 0, level: params?.level });
  if (params !== latestParams) {
    setLatestParams(params);
    if (params?.navigateTo !== undefined) {
      setSelected(params.navigateTo);
      setRequest({ count: request.count + 1, level: params.level });
    }
  }
  const select = (view: AchievementScreenSelection) => {
    setRequest({ ...request, level: undefined });
    setSelected(view);
  };
  return { request, select, selected };
}

/** Asks for fresh progress once a visit, and offers the rewards that wait whenever the list comes up. Not without a network. */
function useEntry(selected: AchievementScreenSelection): void {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const achievementsStore = DependencyContainer.get(DomainStoreTypes.Achievements);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const screen = DependencyContainer.get(ScreenStoreTypes.Achievement);
  const isFocused = useIsFocused();
  const hasEntered = useRef(false);
  const entered = useRef<AchievementScreenSelection>(undefined);
  const enter = useEffectEvent(() => {
    if (!isOnline || !isFocused) return;
    if (!hasEntered.current) void achievementsStore.refresh();
    if (entered.current !== selected) {
      if (selected === LevelMapView) {
        screen.noteMapSeen();
        AchievementTaxonomy.trackAchievementMapShown(loggedInUser?.level);
      } else {
        screen.onEnterAchievementList();
        // The way to the screen counts the first time.
        if (hasEntered.current)
          AchievementTaxonomy.trackAchievementListViewedWithFilter(loggedInUser?.level, screen.selectedCategory);
      }
    }
    hasEntered.current = true;
    entered.current = selected;
  });
  useEffect(() => enter(), [achievementsStore, isFocused, isOnline, screen, selected]);
}

const keyOf = ({ achievement, achievementTier }: AchievementCardModel) =>
  toUniqueKey(achievement.id, achievementTier.index);

/** `hasFoot`: it goes down to the lower edge of the screen. */
const AchievementList = observer(function AchievementList({ hasFoot }: { hasFoot: boolean }) {
  const { selectedAchievements, selectedCategory, setCurrentTooltipCellKey } = DependencyContainer.get(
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
      ListFooterComponent={hasFoot ? BottomSafeAreaSpacerView : undefined}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.cards}
      style={styles.list}
    />
  );
});

const listHeader = (
  <DeepLinkable>
    <AchievementCategorySelect />
  </DeepLinkable>
);

/** How far the panel lies over the header. */
const kOnHeader = 38;

const styles = StyleSheet.create({
  strip: { height: kOnHeader, paddingBottom: 0 },
  hud: { marginTop: -kOnHeader, marginHorizontal: spacing.listSide, zIndex: 3 },
  /** It goes on behind the panel’s lower edge. */
  content: { flex: 1, marginTop: 4 - kAchievementsHudHeight / 8 },
  /** And the map right up to the header. */
  map: { flex: 1, marginTop: kOnHeader - kAchievementsHudHeight },
  list: { flex: 1 },
  cards: { paddingTop: 16, paddingBottom: 24 },
  row: { gap: 12, marginBottom: 14, paddingHorizontal: spacing.listSide },
  gap: { flex: 1 },
});
