/*
 * Lets the player ask the club for a game, and explains a refusal in a tooltip. The outer button
 * decides on each press whether to send the request or to emit the event that shows the tooltip;
 * the inner one draws the icon and the label. They meet through the shared event emitter: grow and
 * shrink events roll the label, and the inner button emits the hide event once a request is
 * possible again. Both read the same gameRequests, so dimming and press agree.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { HubColors } from '../hubColours';
import '../texts/hubTexts';
import { GuildsRequestGameTooltip } from './GuildsRequestGameTooltip';

const kSize = 46;
/** What there is room for beside the other buttons. On narrow phones the label takes two lines. */
const kWidestLabel = 186;
/**
 * A fixed width, where kWidestLabel is only an upper limit. Less the paddings of 14 and 4 it
 * leaves 78 for the text, against at most 186 - 18 - 12 = 156 on wider phones.
 */
const kNarrowLabel = 96;
/**
 * In milliseconds, as is kTooltipTime below.
 */
const kUnroll = 250;
const kTooltipTime = 5000;

/** Asks the club for a game. Its label unrolls when the chat comes into view, and folds again. */
const RoundButton = observer(function RoundButton({ onPress }: { onPress: () => void }) {
  // False only dims the button. It stays pressable, because the press is what brings up the
  // explanation.
  const { canRequestGame } = DependencyContainer.get(DomainStoreTypes.Guilds).gameRequests;
  // The label's measured width, rounded up so that a fraction does not cut its end: 120.3 becomes
  // 121. Until the first layout it is 0, so there is nothing to unroll to yet.
  const [width, setWidth] = useState(0);
  const isNarrow = useIsNarrow();
  // How far the label is unrolled, from 0 to 1; it also serves as the opacity. The state
  // initialiser creates the value once, so that a new render does not reset a roll in progress.
  const [extent] = useState(() => new Animated.Value(0));
  // A roll starts from wherever the value stands, so a shrink during a grow turns round without a
  // jump. With reduced motion the duration is 0 and the label switches at once. The native driver
  // has to stay off, because it cannot animate width.
  const roll = (toValue: number) =>
    Animated.timing(extent, {
      toValue,
      duration: isMotionReduced() ? 0 : kUnroll,
      easing: easings.outCubic,
      useNativeDriver: false,
    }).start();
  useEventListener(AppEvents.GuildFabGrow, () => roll(1));
  useEventListener(AppEvents.GuildFabShrink, () => roll(0));
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  // What the tooltip says is over.
  useEffect(() => {
    // Runs after mounting and whenever canRequestGame changes. When it turns false nothing is
    // emitted: the tooltip waits for a press.
    if (canRequestGame) events.emit(AppEvents.HideGuildRequestGameTooltip);
  }, [canRequestGame, events]);
  const { gradientBottomColor, gradientTopColor, shadowColor } = StandardGradientButtonColors.Primary.denim;
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={loc('guilds_request_game')}
      activeOpacity={1}
      onPress={onPress}
      style={[styles.button, !canRequestGame && styles.resting]}
    >
      <Animated.View style={[styles.roll, { width: between(extent, 0, width), opacity: extent }]}>
        <View
          onLayout={({ nativeEvent }) => setWidth(Math.ceil(nativeEvent.layout.width))}
          style={[styles.label, isNarrow && styles.narrow]}
        >
          <FittingText
            numberOfLines={isNarrow ? 2 : 1}
            minimumFontScale={0.6}
            maxFontSizeMultiplier={1.2}
            style={styles.text}
          >
            {loc('guilds_request_game')}
          </FittingText>
        </View>
      </Animated.View>
      <Piece
        face={[gradientTopColor, gradientBottomColor]}
        back={shadowColor}
        radius={kSize / 2}
        depth={4}
        style={styles.round}
        faceStyle={styles.face}
      >
        <Image source={Images.icon_club_game} style={styles.icon} />
      </Piece>
    </BetterTouchableOpacity>
  );
});

/**
 * Wrapped once, outside any render. Wrapping inside RequestGameButton would make a new component
 * type each time, and React would mount the button afresh and lose its measured width and roll.
 */
const RoundButtonWithTooltip = withTooltip(RoundButton);

/** Where nobody can be asked now, a press says why. */
export const RequestGameButton = observer(function RequestGameButton() {
  const { gameRequests } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const ask = () => {
    // Read at the moment of the press and not taken from the last render, so a cooldown that has
    // ended meanwhile counts.
    if (gameRequests.canRequestGame) gameRequests.requestGame();
    else events.emitWithType(AppEvents.ShowGuildRequestGameTooltip, kAtOnce);
  };
  return (
    <RoundButtonWithTooltip
      event={AppEvents.ShowGuildRequestGameTooltip}
      hideEvent={AppEvents.HideGuildRequestGameTooltip}
      tooltipContent={() => <GuildsRequestGameTooltip />}
      tooltipPosition="above"
      arrowAlignment="right"
      verticalDistanceBetweenTooltipAndComponent={6}
      useStandardTooltip
      autoDismiss={kTooltipTime}
      onPress={ask}
    />
  );
});

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    height: kSize,
    borderRadius: kSize / 2,
    backgroundColor: NeutralColors.white,
    boxShadow: `0 4px 0 ${HubColors.floatBack}, 0 8px 12px ${HubColors.floatShadow}`,
  },
  resting: { opacity: 0.45 },
  roll: { overflow: 'hidden' },
  /** It is measured at its whole width, however much of it shows. */
  label: {
    position: 'absolute',
    maxWidth: kWidestLabel,
    height: kSize,
    justifyContent: 'center',
    paddingLeft: 18,
    paddingRight: 12,
  },
  narrow: { width: kNarrowLabel, paddingLeft: 14, paddingRight: 4 },
  text: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20, color: NeutralColors.quillInk },
  round: { width: kSize, height: kSize },
  face: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
});
