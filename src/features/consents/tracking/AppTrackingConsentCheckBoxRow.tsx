/*
 * Draws a ticked box with a reason beside it, for the list in the explaining dialog. The box is a
 * fixed picture and takes no press. The text fills the rest of the row, limited to two lines and a
 * font scale of at least 0.5.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';

/** One reason, ticked off. */
export const AppTrackingConsentCheckBoxRow = ({ text }: { readonly text: string }) => (
  <View style={styles.row}>
    <Image source={Images.checkbox_on} resizeMode="contain" style={styles.box} />
    <FittingText numberOfLines={2} minimumFontScale={0.5} style={styles.text}>
      {text}
    </FittingText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { width: 25, height: 25 },
  text: { flex: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: semantic.text },
});
