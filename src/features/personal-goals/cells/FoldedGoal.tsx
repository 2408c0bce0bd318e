/*
 * Draws a finished goal as a single line with a check and its description. A screen reader meets
 * one element, whose label joins the description with the word for completed, since the check
 * itself says nothing aloud. Colours come from the caller, sizes from here.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { HighlightText } from '@/ui/controls/HighlightText';
import { Gradient } from '@/ui/layout/Gradient';
import { FontNames } from '@/ui/theme/tokens';
import { DoneMark } from './DoneMark';
import { descriptionOf } from './descriptionOf';
import { kFoldedRowHeight } from './goalCellHeights';
import type { GoalRow } from './GoalRow';
import type { GoalRowColours } from './goalRowColours';

interface FoldedGoalProps {
  row: GoalRow;
  colours: GoalRowColours;
}

/** What is left of a goal once its reward is claimed. */
export const FoldedGoal = observer(({ row, colours }: FoldedGoalProps) => (
  <Gradient
    colors={colours.foldedGround}
    end={{ x: 1, y: 0 }}
    accessible
    role="img"
    accessibilityLabel={`${descriptionOf(row)}, ${loc('pgl_cell_completed')}`}
    style={[styles.row, { borderTopColor: colours.line }]}
  >
    <DoneMark />
    <HighlightText adjustsFontSizeToFit numberOfLines={1} style={[styles.text, { color: colours.foldedText }]}>
      {descriptionOf(row)}
    </HighlightText>
  </Gradient>
));

/**
 * The text takes the width that the mark and the paddings leave, and shrinks to stay on its one
 * line, because the height is fixed.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    height: kFoldedRowHeight,
    paddingLeft: 26,
    paddingRight: 14,
    borderTopWidth: 1,
  },
  text: { flex: 1, fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 20 },
});
