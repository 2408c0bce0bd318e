/*
 * Draws a check centred on a filled disc, which a caller can place or restyle through an optional
 * style that is applied last and so wins.
 */
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { kDoneColour } from '../featureColours';

/** The check of what is done. */
export const DoneMark = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.disc, style]}>
    <Image source={Images.icon_checkmark_without_container} style={styles.check} />
  </View>
);

/**
 * The radius is half of the side, 11 of 22, and both change together or the disc is no longer
 * round.
 */
const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: kDoneColour,
  },
  check: { width: 13, height: 13, resizeMode: 'contain' },
});
