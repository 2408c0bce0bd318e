/*
 * Lists premade boards in a row that scrolls sideways. Each board becomes one cell, which gets the
 * practice store too, since the cell itself begins the game. Four cells are drawn at first and at
 * most four more in a batch, as every cell holds a whole board of views.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { DebugMenuCustomGameboardPreviewBoardCell } from './DebugMenuCustomGameboardPreviewBoardCell';
import type { PracticeStore } from './playOnBoard';
import type { PremadeBoard } from './premadeBoards';

interface DebugMenuCustomGameboardPreviewPremadeSectionProps {
  practiceModeUIStore: PracticeStore;
  /**
   * Names serve as list keys, so no two boards may share one.
   */
  boards: readonly PremadeBoard[];
}

export const DebugMenuCustomGameboardPreviewPremadeSection = ({
  practiceModeUIStore,
  boards,
}: DebugMenuCustomGameboardPreviewPremadeSectionProps) => (
  <View>
    <Text style={debugMenuStyles.cellHeadingText}>Premade Boards</Text>
    <FlatList
      horizontal
      data={boards}
      keyExtractor={({ name }) => name}
      initialNumToRender={4}
      maxToRenderPerBatch={4}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.list}
      renderItem={({ item }) => (
        <DebugMenuCustomGameboardPreviewBoardCell boardData={item} practiceModeUIStore={practiceModeUIStore} />
      )}
    />
  </View>
);

const styles = StyleSheet.create({ list: { gap: 10, paddingVertical: 10 } });
