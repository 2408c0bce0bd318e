import { StyleSheet } from 'react-native';
import { replaceString } from '@/core/utils/texts';
import { PointsPicture } from '@/features/season-pass';

/** Draws a key wherever the text has a gap. */
export const withKeys = (text: string) =>
  replaceString(text, '%s', () => <PointsPicture key="key" style={styles.key} />);

const styles = StyleSheet.create({ key: { width: 26, height: 26, resizeMode: 'contain', marginBottom: -4 } });
