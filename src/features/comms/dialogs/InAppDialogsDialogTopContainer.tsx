/*
 * Places the header and, below it, the subheader in the upper part of the card. The block is
 * positioned absolutely, so its texts never push the message or the button. A header that is not
 * given leaves no gap: the subheader moves up into its place.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CardText } from './CardText';
import type { InAppDialogConfig } from './InAppDialogConfig';

type InAppDialogsDialogTopContainerProps = Pick<
  InAppDialogConfig,
  'header_text' | 'header_text_color' | 'subheader_text' | 'subheader_text_color'
> & { readonly style?: StyleProp<ViewStyle> };

/**
 * Taking `style` out first keeps the block's style apart from the texts' fields.
 */
export const InAppDialogsDialogTopContainer = ({ style, ...texts }: InAppDialogsDialogTopContainerProps) => (
  <View style={[styles.block, style]}>
    {texts.header_text && <CardText text={texts.header_text} color={texts.header_text_color} style={styles.header} />}
    {texts.subheader_text && (
      <CardText text={texts.subheader_text} color={texts.subheader_text_color} style={styles.subheader} />
    )}
  </View>
);

const styles = StyleSheet.create({
  block: { position: 'absolute', top: '14%', width: '100%', alignItems: 'center' },
  header: { fontSize: 30 },
  subheader: { fontSize: 20 },
});
