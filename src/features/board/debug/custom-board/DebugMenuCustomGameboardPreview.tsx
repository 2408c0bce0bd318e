/*
 * Joins pickers, palette and board around one BoardEditor and starts a practice game with the
 * result. The pickers change the size, the palette sets the kind of space, and a touch on the
 * board writes that kind into the layout. The editor's values are read while rendering, so the
 * observer draws again after each change. The button at the end stays disabled until the board has
 * a start space.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { BoardEditor } from './BoardEditor';
import { debugCustomGameboardStyles } from './debugCustomGameboardStyles';
import { DebugMenuCustomGameboardBoardView, Space } from './DebugMenuCustomGameboardBoardView';
import { OptionPicker } from './OptionPicker';
import { playOnBoard, type PracticeStore } from './playOnBoard';
import { GetSpaceConfig, SpaceConfigMap } from './spaceTypes';

/**
 * With the margin on both sides a space on the board takes 50 + 2 × 1 = 52, and one in the palette
 * 50 - 8 = 42. Both are above 40, so labels keep their full size.
 */
const kSpaceSize = 50;
const kSpaceMargin = 1;

/** Draws a board of one's own: choose a kind of space, then touch the spaces that are to be of it. */
export const DebugMenuCustomGameboardPreview = observer(
  ({ practiceModeUIStore }: { practiceModeUIStore: PracticeStore }) => {
    // Made once per mount. The drawing outlives redraws, but is gone when the component is
    // unmounted.
    const [editor] = useState(() => new BoardEditor());
    // The chosen kind is read at the touch and not captured, so the callback stays the same when
    // another kind is chosen. Were it made anew on each render, every memoised row would be drawn
    // again.
    const change = useCallback(
      (row: number, column: number) => editor.updateSpaceType(row, column, editor.editorSpaceType),
      [editor],
    );
    // Taking the values out here, inside the render, is what makes the observer follow them. The
    // methods stay on the editor, as they need their this.
    const { boardDimensionOptions: options, boardLayout, boardWidth, boardHeight, editorSpaceType, canStart } = editor;
    return (
      <View style={styles.editor}>
        <OptionPicker
          title="Width"
          options={options}
          value={boardWidth}
          onSelect={key => editor.updateBoardWidth(key)}
        />
        <OptionPicker
          title="Height"
          options={options}
          value={boardHeight}
          onSelect={key => editor.updateBoardHeight(key)}
        />
        <View style={debugCustomGameboardStyles.row}>
          {[...SpaceConfigMap.keys()].map(key => (
            <Space
              key={key}
              spaceKey={key}
              size={kSpaceSize - 8}
              isSelected={key === editorSpaceType}
              name={`Space ${GetSpaceConfig(key).label || 'empty'}`}
              onPress={() => editor.updateEditorSpaceType(key)}
            />
          ))}
        </View>
        <ScrollView horizontal style={debugCustomGameboardStyles.board}>
          <DebugMenuCustomGameboardBoardView
            layout={boardLayout}
            spaceSize={kSpaceSize + 2 * kSpaceMargin}
            onPressSpace={change}
          />
        </ScrollView>
        {!canStart && <Text style={debugMenuStyles.cellBodyText}>The board needs a start space (+).</Text>}
        <StandardPrimaryButton
          buttonSize="medium"
          disabled={!canStart}
          onPress={() => playOnBoard(practiceModeUIStore, boardLayout)}
        >
          Play on this board
        </StandardPrimaryButton>
      </View>
    );
  },
);

const styles = StyleSheet.create({ editor: { gap: 10, alignItems: 'flex-start' } });
