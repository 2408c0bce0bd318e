/*
 * Lays out the main rewards of an offer in a row of cards, each with a picture, a count and a
 * name. A press on a card emits an event named after its kind, and the tooltip wrapped around that
 * card listens for the same name and shows the longer text. `describeGoods` supplies both the name
 * and that text, so cards and tooltips speak of a reward in the same terms.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { numberText } from '@/core/text/numberText';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Bubble } from '@/ui/controls/Bubble';
import { HighlightText } from '@/ui/controls/HighlightText';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { SeasonSaleColors } from '../../featureColours';
import type { SeasonPassPreviewReward } from '../levelGoods';
import { getTooltipText, kindOfGoods } from './describeGoods';
import { GoodsPicture } from './GoodsPicture';

interface PreviewProps {
  rewards: readonly SeasonPassPreviewReward[];
}

/** What an offer shows first: a picture for each kind of goods, with their number. A press tells more. */
export const SeasonPassPurchaseDialogMainRewardsPreview = observer(({ rewards }: PreviewProps) => (
  <View style={styles.row}>
    {rewards.map(reward => {
      // Adding the kind gives each card an event of its own; with one shared name a press would
      // concern all the tooltips in the row. The kind is the React key as well, so `rewards` may
      // hold a kind once at most.
      const event = AppEvents.ShowSeasonPassPurchaseDialogRewardDetailsTooltip + reward.type;
      return (
        <GoodsWithTooltip
          key={reward.type}
          reward={reward}
          event={event}
          onPress={() => DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce)}
          tooltipContent={() => (
            <HighlightText baseTextStyle={styles.tip} highlightTextStyle={styles.marked}>
              {getTooltipText(reward)}
            </HighlightText>
          )}
          tooltipPosition="above"
          arrowAlignment="center"
          tooltipMinScreenMargin={11}
          backgroundColor={NeutralColors.white}
        />
      );
    })}
  </View>
));

/**
 * `onPress` carries the emitting of the event. The card itself knows nothing of event names.
 */
interface GoodsProps {
  reward: SeasonPassPreviewReward;
  onPress: () => unknown;
  ref?: Ref<AnchorHandle> | undefined;
}

/**
 * The bubble appears from 2 upwards: a count of 1 shows the picture alone. Presses within 300 ms
 * of each other are debounced, so a double tap doesn't ask for the tooltip twice.
 */
const Goods = observer(function Goods({ onPress, ref, reward }: GoodsProps) {
  // Gives the tooltip the handle that an anchor must have, but with an empty action: here the
  // tooltip opens by the event from `onPress`, not through the handle.
  useImperativeHandle(ref, () => ({ executeTooltip: () => {} }));
  return (
    <BetterTouchableOpacity debounceDuration={300} onPress={onPress} style={styles.goods}>
      <View style={styles.card}>
        <GoodsPicture reward={reward} />
        {reward.count > 1 && (
          <Bubble value={numberText(reward.count)} fontSize={13} style={styles.count} textStyle={styles.number} />
        )}
      </View>
      <FittingText numberOfLines={1} style={styles.name}>
        {kindOfGoods(reward)}
      </FittingText>
    </BetterTouchableOpacity>
  );
});

/**
 * Wrapped outside the render so that the component type stays the same and the cards keep their
 * state.
 */
const GoodsWithTooltip = withTooltip(Goods);

/**
 * The bubble hangs 4 points over the right and 5 over the lower edge of its card. Its least width
 * equals its height and the radius is half of that, so one digit sits in a circle and longer
 * numbers stretch it to a pill.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 11 },
  goods: { alignItems: 'center', width: 68 },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 68,
    height: 68,
    borderWidth: 1.5,
    borderColor: SeasonSaleColors.goodsRing,
    borderRadius: 16,
    backgroundColor: SeasonSaleColors.goods,
  },
  count: {
    position: 'absolute',
    right: -4,
    bottom: -5,
    justifyContent: 'center',
    minWidth: 22,
    height: 22,
    paddingHorizontal: 5,
    borderWidth: 1.5,
    borderRadius: 11,
    backgroundColor: AccentColors.azure,
  },
  number: { fontFamily: FontNames.museo700, lineHeight: 17 },
  name: {
    marginTop: 7,
    fontFamily: FontNames.museo500,
    fontSize: 14,
    lineHeight: 18,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  tip: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.quillInk },
  marked: { fontFamily: FontNames.museo700 },
});
