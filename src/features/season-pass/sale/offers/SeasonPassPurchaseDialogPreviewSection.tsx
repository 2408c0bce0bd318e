/*
 * Lists the rewards of a pass as bulleted lines, with the same texts that the tooltips of the
 * picture cards use.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { HighlightText } from '@/ui/controls/HighlightText';
import { Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { SeasonPassPreviewReward } from '../levelGoods';
import { getTooltipText } from './describeGoods';

/** Everything that a pass brings: a line for each kind. */
export const SeasonPassPurchaseDialogPreviewSection = observer(function SeasonPassPurchaseDialogPreviewSection({
  rewards,
}: {
  rewards: readonly SeasonPassPreviewReward[];
}) {
  // `map` makes a new array, so the line added below doesn't touch the caller's rewards.
  const lines = rewards.map(getTooltipText);
  // Premium goals are no reward in the list, so their line is added by hand, at the end. Read
  // during render, the flag brings the line in or takes it out if it changes while the dialog is
  // open.
  if (DependencyContainer.get(ScreenStoreTypes.PersonalGoals).arePremiumGoalsVisible) {
    lines.push(loc('season_pass_vip_purchase_details_premium_goals'));
  }
  // The text is its own key, so no two lines may read the same.
  return (
    <View style={styles.list}>
      {lines.map(line => (
        <View key={line} style={styles.line}>
          <Text style={styles.text}>•</Text>
          <HighlightText baseTextStyle={[styles.text, styles.wide]} highlightTextStyle={styles.marked}>
            {line}
          </HighlightText>
        </View>
      ))}
    </View>
  );
});

/**
 * `wide` lets the text take the rest of the row, so long lines wrap beside the bullet and not
 * under it.
 */
const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', gap: 4 },
  line: { flexDirection: 'row', gap: 6 },
  text: { ...Fonts.label2, fontSize: 16, lineHeight: 21, color: NeutralColors.quillInk },
  wide: { flex: 1 },
  marked: { fontFamily: FontNames.museo700 },
});
