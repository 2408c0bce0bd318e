/*
 * Draws the season's tab switch as a mere picture: the first tab, the goals, stays selected and a
 * change of selection does nothing.
 */
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { SegmentedSliderButton } from '../screen/SegmentedSliderButton';
import '../texts/seasonTexts';

/** The two tabs of the season's screen, to look at. */
export const TabsCopy = () => (
  <View style={[styles.tabs, { backgroundColor: SkuUtils.getColours().velvet[0] }]}>
    <SegmentedSliderButton
      titles={[loc('season_pass_tab_goals'), loc('season_pass_tab_path')]}
      selectedIndex={0}
      onSelectedIndexChange={() => {}}
    />
  </View>
);

/**
 * With pointerEvents off, presses pass through to whatever lies beneath.
 */
const styles = StyleSheet.create({ tabs: { borderRadius: 24, pointerEvents: 'none' } });
