import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LevelMapColors } from '../featureColours';

interface LetterBoxProps {
  /** In points. Wider screens are dark on both sides. */
  maxWidth: number;
  children: ReactNode;
}

/** Keeps its content from growing wider than it is drawn for. */
export const LetterBox = ({ children, maxWidth }: LetterBoxProps) => (
  <View style={styles.box}>
    <View style={[styles.content, { maxWidth }]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', backgroundColor: LevelMapColors.sides },
  content: { flex: 1, width: '100%' },
});
