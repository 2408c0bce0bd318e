/*
 * Shows three empty places in a row with a line of text beneath. Each place is a BadgePicture
 * given null for its badge, so the row needs no data. BadgesInventorySection hands it on as the
 * content for an empty list.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { BadgePicture } from '../BadgePicture';

/** Stands in the inventory as long as the player has no badge. */
export const BadgeSectionNull = observer(() => (
  <View style={styles.section}>
    <View style={styles.places}>
      {[1, 2, 3].map(place => (
        <BadgePicture key={place} badge={null} style={styles.place} />
      ))}
    </View>
    <FittingText numberOfLines={2} style={styles.text}>
      {loc('inventory_badge_null_description')}
    </FittingText>
  </View>
));

/**
 * In a section 360 wide, the padding leaves 316 and the places take 228, so two gaps of 44 remain.
 */
const styles = StyleSheet.create({
  section: { paddingHorizontal: 22, paddingBottom: 6 },
  places: { flexDirection: 'row', justifyContent: 'space-between' },
  place: { width: 76, height: 76 },
  text: { ...Fonts.label2, marginTop: 6, color: semantic.quietText, textAlign: 'center' },
});
