/*
 * Lays out titled paragraphs one under another, each a title over its message, both drawn with the
 * dialogs' text component. A missing or empty list draws nothing, not even an empty box.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { DialogTextField } from '../dialog/standard/dialogTexts';
import { FontNames } from '../theme/tokens';

interface BullletListItem {
  /**
   * With `useNumberedList` the position goes in front, counted from 1: the first item "Play" reads
   * "1. Play".
   */
  title: string;
  message: string;
  titleStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
}

interface BullletListProps {
  items?: readonly BullletListItem[] | undefined;
  useNumberedList?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Paragraphs with titles, numbered if asked. */
export const BullletList = ({ items = [], useNumberedList = false, style }: BullletListProps) =>
  items.length > 0 && (
    <View style={[styles.list, style]}>
      {items.map(({ title, message, titleStyle, messageStyle }, index) => (
        <View key={index}>
          <DialogTextField style={[styles.title, titleStyle]}>
            {useNumberedList ? `${index + 1}. ${title}` : title}
          </DialogTextField>
          <DialogTextField style={[styles.message, messageStyle]}>{message}</DialogTextField>
        </View>
      ))}
    </View>
  );

/**
 * Stands below each message, and the list takes it back once through its negative bottom margin.
 * Three items so keep two gaps between them and none after the last.
 */
const kMessageGap = 12;

const styles = StyleSheet.create({
  list: { width: '100%', marginBottom: -kMessageGap },
  title: {
    margin: 0,
    marginHorizontal: 0,
    marginBottom: 3,
    fontFamily: FontNames.museo500,
    fontSize: 19,
    lineHeight: 24,
    textAlign: 'left',
  },
  message: { margin: 0, marginHorizontal: 0, marginBottom: kMessageGap, fontSize: 16, textAlign: 'left' },
});
