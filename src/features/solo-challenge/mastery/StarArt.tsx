/*
 * Draws a fixed row of three lit stars, the middle one larger, without props or state.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';

/** Three stars over the edge of a dialog. */
export const StarArt = () => (
  <View style={styles.row}>
    <Image source={Images.icon_star_mastery_large_on} style={styles.outer} />
    <Image source={Images.icon_star_mastery_large_on} style={styles.middle} />
    <Image source={Images.icon_star_mastery_large_on} style={styles.outer} />
  </View>
);

/**
 * The outer stars hang 10 below the row's edge. The middle one overlaps each by 7, and needs
 * `zIndex` to lie over the third, which is drawn later.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  outer: { width: 60, height: 60, marginBottom: -10, resizeMode: 'contain' },
  middle: { zIndex: 1, width: 80, height: 80, marginHorizontal: -7, resizeMode: 'contain' },
});
