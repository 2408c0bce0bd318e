/*
 * Draws the button with the coin price of the next level and, once the path has come to rest with
 * that level on screen, lets it hop and explain itself. The component works out whether the level
 * is in view and hands that, with one animated value, to `useTip`, which does the waiting and
 * gives back a function that ends the tip. Hook and tooltip talk through events alone: one name
 * opens the tooltip, `kHideTip` closes it. A press first ends the tip, then reports the click and
 * opens the purchase dialog.
 */
import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { spokenPrice } from '@/features/economy';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useComputed } from '@/ui/hooks/useComputed';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { SeasonSaleColors } from '../../featureColours';
import { rowHeightOn } from '../../path/pathLayout';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import { upgradePlaceHeight } from '../places/UpgradePlace';
import '../texts/saleTexts';
import { SeasonPassCatchupTooltip } from './SeasonPassCatchupTooltip';

/** How many coins open the next level. It hops when the player first sees it, and now and then says what it is. */
export const SeasonPassCatchupButton = observer(function SeasonPassCatchupButton({ level }: { level: number }) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { coinCatchUpCost: price } = DependencyContainer.get(DomainStoreTypes.SeasonPass).coinCatchUp;
  // The lazy initializer makes one value that lasts as long as the button. A new one on a later
  // render would cut the running hop off from the view.
  const [hop] = useState(() => new Animated.Value(0));
  // A path that still moves counts as not in view, so levels that rush past start nothing. With
  // top level 10 and 4 rows in view, levels 10 to 13 pass and 14 does not.
  const isInView = useComputed(level, each => {
    const { currentTopVisibleLevel: top, isScrolling } = store;
    return !isScrolling && each >= top && each < top + rowsInView();
  });
  // Stands before the return below, because hooks must run in the same order on every render, with
  // or without a price.
  const endTip = useTip(isInView, hop);
  // A price of 0 hides the button just as a missing one does.
  if (!price) return null;
  const onCatchUpPressed = () => {
    // Goes first, so that a tip which is still waiting can't come up once the dialog is asked for.
    endTip();
    SeasonPassTaxonomy.trackCoinCatchupClick();
    void store.levelPurchase.showCoinCatchUpDialog();
  };
  // Up is negative: 0.5 on the value lifts the button by 2.5 points, 1 by the full 5.
  const translateY = hop.interpolate({ inputRange: [0, 1], outputRange: [0, -5] });
  return (
    <Animated.View style={{ transform: [{ translateY }] }}>
      <SeasonPassCatchupWithTooltip
        price={price}
        onPress={onCatchUpPressed}
        event={AppEvents.ShowSeasonPassCatchupTooltip}
        hideEvent={kHideTip}
        goesAfterMS={kTipTime}
        onTooltipShown={() => SeasonPassTaxonomy.trackCoinCatchupTooltipSurfaced()}
        tooltipContent={() => <SeasonPassCatchupTooltip catchUpCost={price} />}
        tooltipPosition="above"
        arrowAlignment="center"
        tooltipMinScreenMargin={16}
        backgroundColor={NeutralColors.white}
      />
    </Animated.View>
  );
});

/** The button calls once, when the player has come to rest before it. Answers what ends that for good. */
function useTip(isInView: boolean, hop: Animated.Value): () => void {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const popupStore = DependencyContainer.get(ScreenStoreTypes.Popup);
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const wasSeen = useRef(false);
  // Gets past its guard once per mount. The mark is set before the tooltip is asked for, so the
  // hop isn't repeated either when no tooltip is due.
  const show = () => {
    if (wasSeen.current) return;
    wasSeen.current = true;
    if (store.levelPurchase.isTooltipDue) {
      eventEmitterService.emitWithType(AppEvents.ShowSeasonPassCatchupTooltip, {
        // A tip that never came up is not marked as seen, and the path stays where it is. A
        // highlighted level below 0 means that there is nothing to scroll to.
        onDismiss: (wasShown: boolean) => {
          if (!wasShown) return;
          store.levelPurchase.markTooltipSeen();
          // On to the reward that waits.
          if (store.currentHighlightedLevel >= 0) store.updateCurrentDisplayScrollLevel(store.currentHighlightedLevel);
        },
      });
    }
    // Comes after the tooltip on purpose: reduced motion takes away the hop, not the explanation.
    if (isMotionReduced()) return;
    // Three rounds of up and down at 160 ms a step, so 960 ms in all.
    Animated.loop(Animated.sequence([step(hop, 1), step(hop, 0)]), { iterations: 3 }).start();
  };
  // Waits in two stages: first `kRest` on a timer, then until popups are heard and no dialog
  // shows. As an effect event it reads the current props without being a dependency of the effect
  // that calls it.
  const explainOnce = useEffectEvent(() => {
    if (!isInView || wasSeen.current) return undefined;
    // Does nothing until the timer has fired and put the disposer of `when` here, so the cleanup
    // can call it at either stage.
    let stopWaiting = () => {};
    // In the queue of popups the tip would wait for another occasion, and no other one could show.
    const timer = setTimeout(
      () => (stopWaiting = when(() => popupStore.hearsEvents && !dialogUIStore.isShowingDialog, show)),
      kRest,
    );
    // Runs when the view state changes or the button unmounts. It cancels whichever stage is
    // pending, closes an open tip and puts the button back to its resting height. If the tip had
    // not come yet, the next rest starts the wait anew.
    return () => {
      clearTimeout(timer);
      stopWaiting();
      eventEmitterService.emit(kHideTip);
      hop.setValue(0);
    };
  });
  // Depends on the view state alone, so a render for another reason, such as a new price, doesn't
  // restart the wait.
  useEffect(() => explainOnce(), [isInView]);
  // Setting the mark is what makes it final: a timer or `when` that still fires finds it in `show`
  // and stops there.
  return () => {
    wasSeen.current = true;
    eventEmitterService.emit(kHideTip);
  };
}

/** Milliseconds. After a climb the path may go back to a reward that waits. */
const kRest = 700;
const kTipTime = 6000;
/**
 * Emitted by `useTip` and passed to the tooltip as `hideEvent`. Both must use this same name, or
 * the tip stays open when its button leaves the view.
 */
const kHideTip = 'HideSeasonPassCatchupTooltip';

/** What lies over the path's two ends, and over the half of a row below the price, in points. */
const kCovered = 230;
/**
 * Counts whole rows, rounding down: if 500 points are left after both deductions and a row takes
 * 96, the result is 5, and the sixth, partly visible row doesn't count.
 */
function rowsInView(): number {
  const height = ScreenSize.windowHeight();
  return Math.floor((height - kCovered - upgradePlaceHeight()) / rowHeightOn(height));
}

/**
 * Not counted as an interaction, so the hop doesn't hold back work that waits for interactions to
 * end. The native driver can run it because the value feeds nothing but a transform.
 */
const step = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 160, isInteraction: false, useNativeDriver: true });

interface PriceProps {
  price: number;
  onPress: () => unknown;
  ref?: Ref<AnchorHandle> | undefined;
}

const Price = ({ onPress, price, ref }: PriceProps) => {
  // Whoever triggers the anchor through its handle gets the same result as a tap. Without a
  // dependency list the handle is renewed on each render and so calls the latest `onPress`.
  useImperativeHandle(ref, () => ({ executeTooltip: () => onPress() }));
  return (
    <BetterTouchableOpacity
      activeOpacity={1}
      accessibilityLabel={`${loc('season_pass_coin_catch_up_button')} ${spokenPrice('', price)}`}
      onPress={onPress}
      style={styles.area}
    >
      <Piece face={NeutralColors.white} back={SeasonSaleColors.panelBack} depth={3} radius={15}>
        <View style={styles.price}>
          <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
          <Text allowFontScaling={false} style={styles.number}>
            {numberText(price)}
          </Text>
        </View>
      </Piece>
    </BetterTouchableOpacity>
  );
};
/**
 * Wrapped once at module level. Wrapping during a render would make a new component type each
 * time, and React would remount the button.
 */
const SeasonPassCatchupWithTooltip = withTooltip(Price);

/**
 * The pressable area is 44 points high around a price of 28, so the finger has more room than the
 * eye sees.
 */
const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', minWidth: 66, height: 44 },
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minWidth: 66,
    height: 28,
    paddingHorizontal: 9,
  },
  coin: { width: 18, height: 18 },
  number: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 20, color: PrimaryColors.denim },
});
