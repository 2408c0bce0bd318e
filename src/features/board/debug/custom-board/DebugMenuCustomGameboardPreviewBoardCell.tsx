/*
 * Shows a premade board as a small picture with its name and a line of text, and hands the same
 * layout to playOnBoard when touched. The longer side of the board decides the size of a space: 15
 * rows of 5 give 120 / 15 = 8, so the picture is 40 wide and 120 high. The picture takes no
 * touches itself, so that they reach the card.
 */
import { StyleSheet, Text, View } from 'react-native';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NeutralColors, radii } from '@/ui/theme/tokens';
import { DebugMenuCustomGameboardBoardView } from './DebugMenuCustomGameboardBoardView';
import { playOnBoard, type PracticeStore } from './playOnBoard';
import type { PremadeBoard } from './premadeBoards';

/** The side of the room for the board, in points. */
const kRoom = 120;

interface DebugMenuCustomGameboardPreviewBoardCellProps {
  /**
   * Without a description the card tells the size, columns first: '5 × 15' for 15 rows of 5.
   */
  boardData: PremadeBoard;
  practiceModeUIStore: PracticeStore;
}

/** A premade board. A touch begins a practice game on it. */
export const DebugMenuCustomGameboardPreviewBoardCell = ({
  boardData: { name, description, layout },
  practiceModeUIStore,
}: DebugMenuCustomGameboardPreviewBoardCellProps) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={name}
    onPress={() => playOnBoard(practiceModeUIStore, layout)}
    style={styles.card}
  >
    <View pointerEvents="none" style={styles.room}>
      <DebugMenuCustomGameboardBoardView
        layout={layout}
        spaceSize={kRoom / Math.max(layout.length, layout[0]?.length ?? 0)}
      />
    </View>
    <Text numberOfLines={1} style={debugMenuStyles.cellHeadingText}>
      {name}
    </Text>
    <Text numberOfLines={1} style={debugMenuStyles.subSectionHeaderText}>
      {description ?? `${layout[0]?.length} × ${layout.length}`}
    </Text>
  </BetterTouchableOpacity>
);

/**
 * The room is square whatever the board's shape, so names line up from card to card. The card's
 * 148 less 10 of padding on either side leaves 128 for its 120.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    width: 148,
    padding: 10,
    borderRadius: radii.cell,
    backgroundColor: NeutralColors.white,
  },
  room: { alignItems: 'center', justifyContent: 'center', width: kRoom, height: kRoom, marginBottom: 6 },
});
