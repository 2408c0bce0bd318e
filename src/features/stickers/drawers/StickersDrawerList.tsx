/*
 * Lists the stickers the player owns in a row of columns that scrolls sideways. The owned stickers
 * are first filtered to those with a picture, then cut into pairs, and each pair becomes one list
 * item with up to two cells. The flow passes through untouched to the cells, which act on it.
 */
import { observer } from 'mobx-react-lite';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import type { StickerModel } from '../models/StickerModel';
import '../texts/stickerTexts';
import { StickersConstants } from './StickersConstants';
import { StickersDrawerCell } from './StickersDrawerCell';
import type { StickersFlow } from './StickersDrawerTooltipUtils';

interface StickersDrawerListProps {
  flow?: StickersFlow | undefined;
  selectedStickerId?: string | undefined;
}

/**
 * Two cells of 74 take 148 of the list's height of 155, so a third row would not fit.
 */
const kRows = 2;

/**
 * Fills each column from top to bottom before the next. Five stickers give ceil(5 / 2) = 3
 * columns: 0 and 1, 2 and 3, then 4 alone.
 */
const columnsOf = (stickers: readonly StickerModel[]): readonly (readonly StickerModel[])[] =>
  Array.from({ length: Math.ceil(stickers.length / kRows) }, (_, index) =>
    stickers.slice(index * kRows, (index + 1) * kRows),
  );

/** All that the player can send, in columns of two. */
export const StickersDrawerList = observer(function StickersDrawerList({
  flow,
  selectedStickerId,
}: StickersDrawerListProps) {
  const stickers = DependencyContainer.get(DomainStoreTypes.Stickers).ownedStickers.filter(
    StickersConstants.stickersUIFilter,
  );
  // Tests the filtered list, so a player whose stickers all lack pictures sees this text too. It
  // keeps the list's height, and the drawer does not shrink.
  if (stickers.length === 0) {
    return (
      <View style={[styles.list, styles.empty]}>
        <Text style={styles.emptyText}>{loc('inventory_stickers_none')}</Text>
      </View>
    );
  }
  // Selection goes by id, so a sticker that is owned twice is marked in both places.
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={columnsOf(stickers)}
      // One sticker can be in two sets.
      keyExtractor={(column, index) => `${column.map(({ stickerId }) => stickerId).join()}${index}`}
      renderItem={({ item: column }) => (
        <View>
          {column.map((sticker, row) => (
            <StickersDrawerCell
              key={row}
              sticker={sticker}
              selected={sticker.stickerId === selectedStickerId}
              flow={flow}
            />
          ))}
        </View>
      )}
      style={styles.list}
      contentContainerStyle={styles.columns}
    />
  );
});

/**
 * The growing content container centres a few columns and still scrolls when there are more than
 * fit.
 */
const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    width: '100%',
    height: StickersConstants.drawerListHeight,
    backgroundColor: NeutralColors.white,
  },
  columns: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 12 },
  empty: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  emptyText: { ...Fonts.label2, color: NeutralColors.slate, textAlign: 'center' },
});
