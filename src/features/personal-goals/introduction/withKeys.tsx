import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { replaceString } from '@/core/utils/texts';

/** Draws a key wherever the text has a gap. */
export const withKeys = (text: string) =>
  replaceString(text, '%s', () => <Image key="key" source={Images.icon_pgl_doober_small} style={styles.key} />);

const styles = StyleSheet.create({ key: { width: 26, height: 26, resizeMode: 'contain', marginBottom: -4 } });
