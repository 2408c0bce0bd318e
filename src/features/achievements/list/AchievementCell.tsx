/*
 * Places one achievement card in the grid and decides what its taps do, from the state of the
 * achievement and its tier. The screen store holds a single key for the cell whose lifetime
 * tooltip is open, so opening one closes another. The info button toggles that key, and a timer in
 * the first cell may set it unasked. Tiers and the legacy explanation open in dialogs instead.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementStatus } from '../models/AchievementStatus';
import { AchievementCard } from './AchievementCard';
import { explainLegacy, showTiers } from './listDialogs';
import { LifetimeTooltip } from './LifetimeTooltip';

interface AchievementCellProps {
  model: AchievementCardModel;
  /** Differs from that of all other cells. */
  cellKey: string;
  /**
   * Together with numColumns it tells the half of the row: index 6 in 4 columns gives 2, which is
   * not below 4 / 2, so the cell is on the right.
   */
  cellIndex: number;
  numColumns: number;
  listWidth: number;
}

const kUntilTutorial = 500;

/** A card of the list. A tap on one with earlier tiers shows them all. */
export const AchievementCell = observer(function AchievementCell({
  cellIndex,
  cellKey,
  listWidth,
  model,
  numColumns,
}: AchievementCellProps) {
  const screen = DependencyContainer.get(ScreenStoreTypes.Achievement);
  const achievementsStore = DependencyContainer.get(DomainStoreTypes.Achievements);
  const lifetimeIds = DependencyContainer.get(DomainStoreTypes.Config).getValue('LifetimeAchievementIds');
  // The cell's place in its row, 0 until layout. Its negative brings the tooltip back to the row's
  // left edge: a cell at 186 passes -186.
  const [x, setX] = useState(0);
  const { achievement, achievementTier } = model;
  const isLegacy = achievement.status === AchievementStatus.Legacy;
  const isLifetime = lifetimeIds.some(id => Number(id) === achievement.id);
  const isTooltipShown = screen.currentTooltipCellKey === cellKey;

  useEffect(() => {
    if (cellIndex !== 0 || !isLifetime || isLegacy) return undefined;
    // The flag is read when the time is up, not when the timer starts, so a tutorial shown in the
    // meantime is not repeated. A cell that goes away or changes before that cancels its timer.
    const timer = setTimeout(() => {
      if (achievementsStore.hasShownLifetimeAchievementTutorialTooltip) return;
      screen.setCurrentTooltipCellKey(cellKey);
      achievementsStore.setHasShownLifetimeAchievementTutorialTooltip();
    }, kUntilTutorial);
    return () => clearTimeout(timer);
  }, [achievementsStore, cellIndex, cellKey, isLegacy, isLifetime, screen]);

  const noteX = ({ nativeEvent }: LayoutChangeEvent) => setX(nativeEvent.layout.x);
  // A completed first tier has no earlier ones to show, and a tier still ahead does not react to
  // taps either.
  const isStack = achievementTier.isCompleted && !achievementTier.isFirst;
  return (
    <View onLayout={noteX} style={[styles.cell, isTooltipShown && styles.above]}>
      <View style={styles.face}>
        <AchievementCard
          shouldShowAchievementTierStack
          shouldShowNewAchievementBadge={screen.shouldShowNewAchievementBadge(achievement.id)}
          shouldShowLifetimeInfoButton={isLifetime}
          shouldShowLegacyInfoButton={isLegacy}
          onPress={isStack ? () => showTiers(model) : undefined}
          onInfoButtonPressed={() => screen.setCurrentTooltipCellKey(isTooltipShown ? undefined : cellKey)}
          onLegacyInfoButtonPressed={() => explainLegacy(model)}
          model={model}
        />
      </View>
      <LifetimeTooltip
        isShown={isTooltipShown}
        isOnRight={cellIndex % numColumns >= numColumns / 2}
        left={-x}
        width={listWidth}
      />
    </View>
  );
});

/**
 * The tooltip reaches across neighbouring cells, so its own cell has to rise above their zIndex of
 * 1 while it is open.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, zIndex: 1 },
  above: { zIndex: 2 },
  face: { flex: 1 },
});
