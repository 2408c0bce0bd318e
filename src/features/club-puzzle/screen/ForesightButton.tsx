/*
 * Draws the foresight button with its badge and decides what a press does: explain, use one or
 * start buying one. The puzzle store's button state drives all of it: the tooltip text, the dimmed
 * look and the path that press takes. Tips are shown by emitting one tooltip event, either from
 * showForesightTip for the first explanation or from press when a foresight is not available. The
 * component at the end listens for that event through withTooltip and records the first
 * explanation as seen.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { kStoreForesightPowerupProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { countedText } from '@/core/text/countedText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { KeyColors } from '../featureColours';
import { ForesightButtonState } from '../models/puzzleNames';
import { GuildsDailyPuzzleTaxonomy as taxonomy } from '../taxonomy/GuildsDailyPuzzleTaxonomy';

const { Enabled, OutOfLetters, OutOfUses, PuzzleEnded } = ForesightButtonState;

/**
 * Texts for the states other than Enabled. Explanation looks here for whatever is not Enabled, so
 * a new state needs an entry too.
 */
const reasons = {
  [OutOfUses]: 'guilds_daily_puzzle_foresight_out_of_uses',
  [OutOfLetters]: 'guilds_daily_puzzle_foresight_out_of_letters',
  [PuzzleEnded]: 'guilds_daily_puzzle_foresight_ended',
};

/**
 * Milliseconds for each half of the highlight: 175 to grow and 175 to shrink, 350 in all.
 */
const kGlow = 175;
const kHeight = 38;

const puzzle = () => DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);

/** What a foresight does, or why there is none now. */
const Explanation = observer(function Explanation() {
  const { currentGame, foresightPowerupButtonState: state } = DependencyContainer.get(
    DomainStoreTypes.GuildsDailyPuzzle,
  );
  // Without a current game the number of letters falls back to 0.
  const count = currentGame?.power_ups.foresight.number_of_letters ?? 0;
  const text =
    state === Enabled ? sprintf(loc('guilds_daily_puzzle_foresight_tip', { count }), count) : loc(reasons[state]);
  return <Text style={styles.tip}>{text}</Text>;
});

/** The very first time the button says what it does. A tip counts as seen once it shows. */
export function showForesightTip(): void {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  // Outside Enabled the same event would show a reason instead of the explanation, so the first
  // tip waits for a time when the button can be used.
  if (uiStore.hasSeenForesightFTUE || puzzle().foresightPowerupButtonState !== Enabled) return;
  const onDismiss = taxonomy.trackForesightFTUEDismissed;
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  // The event carries no text: the tooltip draws Explanation, which reads the state from the
  // store. Marking the tip as seen is left to onShown.
  events.emitWithType(AppEvents.GuildsDailyPuzzleForesightTooltip, { bypassPopupStore: true, onDismiss });
}

/**
 * The order of the checks matters. An unavailable foresight is explained even while a service call
 * is running; after that, a running call stops the press, so a second tap neither uses nor buys
 * another one.
 */
function press(): void {
  const { foresightPowerupButtonState } = puzzle();
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  if (foresightPowerupButtonState !== Enabled) {
    taxonomy.trackForesightNotAvaliable();
    const events = DependencyContainer.get(ServiceTypes.EventEmitter);
    events.emitWithType(AppEvents.GuildsDailyPuzzleForesightTooltip, kAtOnce);
    return;
  }
  if (uiStore.isWaitingForServiceCall) return;
  const { inventoryItemMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  // Debug mode counts as owning one, whatever the inventory says. Otherwise a missing item counts
  // as 0 uses: 2 uses lead to using one, 0 or no entry to the purchase.
  const hasOne = puzzle().isDebugMode || (inventoryItemMap.get(kStoreForesightPowerupProductId)?.uses ?? 0) > 0;
  void (hasOne ? uiStore.useForesightPowerup() : uiStore.startForesightInstantBuyFlow());
}

const Button = observer(function Button({ onPress }: { readonly onPress?: () => void }) {
  const { foresightPowerupButtonState } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  // The same number goes into the badge and the spoken label. Debug mode does not change it, so it
  // may show 0 while a press still works.
  const count =
    DependencyContainer.get(DomainStoreTypes.Economy).inventoryItemMap.get(kStoreForesightPowerupProductId)?.uses ?? 0;
  // Made once and kept in state; a new value at each render would cut the button off from a
  // running animation.
  const [scale] = useState(() => new Animated.Value(1));
  useEventListener(AppEvents.DailyPuzzleForesightHighlight, () => {
    // With reduced motion the highlight is dropped altogether and the scale stays at 1.
    if (isMotionReduced()) return;
    const step = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: kGlow, easing: easings.inOutCubic, useNativeDriver: true });
    Animated.sequence([step(1.15), step(1)]).start();
  });
  const { back, face } = KeyColors.unknown;
  // Outside Enabled the button is only dimmed, not disabled, because a press must still get
  // through to explain why nothing can be used.
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <BetterTouchableOpacity
        accessibilityRole="button"
        aria-label={countedText(kStoreForesightPowerupProductId, count)}
        activeOpacity={1}
        onPress={onPress}
        style={foresightPowerupButtonState !== Enabled && styles.resting}
      >
        <Piece face={face} back={back} depth={4} radius={kHeight / 2} style={styles.button} faceStyle={styles.face}>
          <Image source={Images.icon_foresight_clubsdailypuzzle_large} resizeMode="contain" style={styles.icon} />
          <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.label}>
            {loc(kStoreForesightPowerupProductId)}
          </FittingText>
        </Piece>
        <View style={styles.count}>
          <Text allowFontScaling={false} style={styles.number}>
            {count}
          </Text>
        </View>
      </BetterTouchableOpacity>
    </Animated.View>
  );
});

/**
 * Wrapped once for the module. Wrapping inside a component would make a new component type at each
 * render, and React would mount the button afresh.
 */
const ButtonWithTooltip = withTooltip(Button);

/** Rules out letters that are not in the word. Players who have none left can buy one. */
export const ForesightButton = observer(function ForesightButton() {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  // The tooltip also shows reasons, and those must not use up the first explanation. So it is
  // marked and tracked only while Enabled and not yet seen; later tips pass without a trace.
  const onShown = () => {
    if (puzzle().foresightPowerupButtonState !== Enabled || uiStore.hasSeenForesightFTUE) return;
    uiStore.markForesightFTUESeen();
    taxonomy.trackForesightFTUEView();
  };
  return (
    <ButtonWithTooltip
      event={AppEvents.GuildsDailyPuzzleForesightTooltip}
      useStandardTooltip
      tooltipPosition="below"
      arrowAlignment="right"
      verticalDistanceBetweenTooltipAndComponent={8}
      tooltipContent={() => <Explanation />}
      onTooltipShown={onShown}
      onPress={press}
    />
  );
});

/**
 * The badge hangs 8 points above and 5 beyond the right edge of the button, and grows wider than
 * 20 when the number needs it.
 */
const styles = StyleSheet.create({
  button: { height: kHeight },
  resting: { opacity: 0.45 },
  face: { flexDirection: 'row', gap: 7, paddingLeft: 9, paddingRight: 14 },
  icon: { width: 29, height: 30 },
  label: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 21, color: NeutralColors.quillInk },
  count: {
    position: 'absolute',
    top: -8,
    right: -5,
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 10,
    backgroundColor: AccentColors.azure,
  },
  number: { fontFamily: FontNames.museo700, fontSize: 13, color: NeutralColors.white },
  tip: {
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 21,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
});
