import { type ReactElement, useContext, useRef, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DividerColors } from '../../theme/tokens';
import { kStandardDialogWidth } from '../dialogConstants';
import { DialogTheme, DialogThemeContext } from './DialogTheme';

/**
 * Scrolls what is too high for the screen, so that a dialog's top and its buttons stay in reach. It is a list itself:
 * a `FlatList` inside scrolls along, needs no height of its own and still draws only the rows in view.
 */
export const DialogScroller = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactElement }) => {
  const { theme } = useContext(DialogThemeContext);
  const measures = useRef({ offset: 0, height: 0, content: 0 });
  const [isCutAbove, setCutAbove] = useState(false);
  const [isCutBelow, setCutBelow] = useState(false);
  const measure = (news: Partial<typeof measures.current>) => {
    const { offset, height, content } = Object.assign(measures.current, news);
    setCutAbove(offset >= 1);
    setCutBelow(content - height - offset >= 1);
  };
  const line = theme === DialogTheme.Dark ? DividerColors.whiteAlpha35 : DividerColors.grey;
  return (
    <FlatList
      data={noRows}
      renderItem={undefined}
      ListHeaderComponent={children}
      alwaysBounceVertical={false}
      // A field keeps its focus, and a press on a row is one.
      removeClippedSubviews={false}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => measure({ height: nativeEvent.layout.height })}
      onContentSizeChange={(_width, content) => measure({ content })}
      onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
      style={[styles.list, isCutAbove && { borderTopColor: line }, isCutBelow && { borderBottomColor: line }, style]}
    />
  );
};

const noRows: readonly never[] = [];

const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    flexShrink: 1,
    width: kStandardDialogWidth,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: 'transparent',
  },
});
