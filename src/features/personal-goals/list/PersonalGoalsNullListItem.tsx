import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts } from '@/ui/theme/tokens';
import { getExpectedNullItemHeight } from '../cells/goalCellHeights';
import { currentGoalRowColours } from '../cells/goalRowColours';
import './texts/goalListTexts';

/** A section between two challenges. */
export const PersonalGoalsNullListItem = observer(function PersonalGoalsNullListItem() {
  const { ground, line, text } = currentGoalRowColours();
  return (
    <View
      style={[styles.item, { height: getExpectedNullItemHeight(), backgroundColor: ground[0], borderTopColor: line }]}
    >
      <FittingText numberOfLines={1} style={[styles.text, { color: text }]}>
        {loc('pgl_section_empty')}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  item: { justifyContent: 'center', paddingHorizontal: 16, borderTopWidth: 1 },
  text: Fonts.label2,
});
