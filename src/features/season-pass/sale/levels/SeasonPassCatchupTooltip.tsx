/*
 * Fills the tooltip of the catch-up button: a bold question, and under it a sentence with the
 * price and a coin drawn in the middle of the text.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/saleTexts';

/** Stands in the texts where the coin is drawn. */
const kCoin = '[coin]';

/** What the coins below the next gem are for. */
export const SeasonPassCatchupTooltip = observer(function SeasonPassCatchupTooltip({
  catchUpCost: count,
}: {
  catchUpCost: number;
}) {
  // The number goes in first, then the marker splits the sentence: "Use 50 [coin] now" gives "Use
  // 50 " and " now". Without a marker `after` is undefined and the coin ends the line; text behind
  // a second marker would be dropped.
  const [before, after] = sprintf(
    loc('season_pass_coin_catch_up_tooltip_message_2', { count }),
    numberText(count),
  ).split(kCoin);
  return (
    <Text style={styles.text}>
      <Text style={styles.question}>{loc('season_pass_coin_catch_up_tooltip_message_1')}</Text>
      {'\n'}
      {before}
      <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
      {after}
    </Text>
  );
});

const styles = StyleSheet.create({
  text: { ...Fonts.label2, fontSize: 16, lineHeight: 21, textAlign: 'center', color: NeutralColors.quillInk },
  question: { fontFamily: FontNames.museo700 },
  coin: { width: 18, height: 18, transform: [{ translateY: 3 }] },
});
