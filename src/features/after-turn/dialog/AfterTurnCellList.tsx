/*
 * Lays the suggestion cards out in a scrolling row and keeps track of which have gone. A card
 * reports its index after fading, the list renders without it, and a layout effect then tells the
 * cards behind it to slide or, if none are left, dismisses the dialog. The cards are linked to
 * this list only by onRemoveItem and by events named after their index.
 */
import { observer } from 'mobx-react-lite';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { spacing } from '@/ui/theme/tokens';
import type { ShownCellData } from '../models/AfterTurnCellData';
import type { AfterTurnNavigationSource } from '../models/AfterTurnCellType';
import { AfterTurnConstants } from './AfterTurnConstants';

interface AfterTurnCellListProps {
  readonly cellData: readonly ShownCellData[];
  readonly navigationSource: AfterTurnNavigationSource;
}

/** The suggestions in a row. Where one goes, those behind it move up; with the last one the drawer closes. */
export const AfterTurnCellList = observer(function AfterTurnCellList({
  cellData,
  navigationSource,
}: AfterTurnCellListProps) {
  const afterTurnUIStore = DependencyContainer.get(ScreenStoreTypes.AfterTurn);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const dialogController = useDialogController();
  // Original indexes in the order in which the cards went, so the last entry is the newest gap.
  const [gone, setGone] = useState<readonly number[]>([]);
  // Compares the model's index, not the position in the array, so indexes have to be unique within
  // cellData.
  const left = cellData.filter(({ index }) => !gone.includes(index));

  // In the same frame as the gap closes, or the cards would jump there and back.
  const closeGaps = useEffectEvent(() => {
    const latest = gone.at(-1);
    // On mount nothing has gone yet, and the effect must neither slide cards nor close the drawer.
    if (latest === undefined) return;
    if (left.length === 0) void dialogController?.dismiss();
    for (const { index } of left) {
      if (index > latest) eventEmitterService.emit(`${AfterTurnConstants.slideAnimationKeyPrefix}${index}`);
    }
  });
  useLayoutEffect(() => closeGaps(), [gone]);

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.cells}
    >
      {left.map(model => {
        // A type for which the store knows no card is left out of the row.
        const Cell = afterTurnUIStore.cardOf(model.cellType)?.Cell;
        return (
          Cell && (
            <Cell
              key={model.index}
              model={model}
              navigationSource={navigationSource}
              onRemoveItem={index => setGone(indexes => [...indexes, index])}
            />
          )
        );
      })}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  list: { flexGrow: 0, height: AfterTurnConstants.dialogCellListHeight },
  cells: { gap: AfterTurnConstants.separatorWidth, paddingTop: 8, paddingHorizontal: spacing.listSide },
});
