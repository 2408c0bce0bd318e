/*
 * Draws the landing page panel that holds an event's meter, with a line of text above it and up to
 * two buttons below. `actionButtonsDisabled` decides its form: when it is true the whole card
 * becomes one touchable that asks for a tooltip, the meter is dimmed and the buttons are left out.
 * One `MeterFill` is shared by the card and its purchase button: it receives the meter's handle
 * through the ref, runs the purchase, and its `isFilling` changes what the buttons show and do.
 * Both buttons are built by the same component, which differs by price, tooltip and fill colour.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton, type CapsuleButtonProps } from '@/ui/controls/CapsuleButton';
import { HighlightText } from '@/ui/controls/HighlightText';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { CapsuleButtonWithTooltip } from '@/ui/tooltip/controlsWithTooltip';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import {
  MinigameEventsProgressBar,
  type MinigameEventsProgressBarHandle,
} from '../../earning/meter/MinigameEventsProgressBar';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventPageColors } from '../featureColours';
import { isOnLight } from '../inkOf';
import { actionButtonsDisabled } from './actionButtonsDisabled';
import { MeterFill } from './MeterFill';
import { offerPlayModes, type PlayModesData } from './offerPlayModes';
import { PlayModes, WhatPointsAre } from './PlayModes';
import { pointsOf } from './pointsOf';

interface MinigameEventsLandingScreenProgressCardProps {
  minigameEvent: MinigameEvent;
  /** The tour points at the button that leads to games. */
  inFtue?: boolean;
  /** For those who fill it from outside. */
  takeMeter?: (meter: MinigameEventsProgressBarHandle | null) => void;
  /** Called when the button that leads to games is pressed. */
  onPressPlay?: () => void;
  /** Called when the meter was bought, before it fills. */
  onPressBuythrough?: () => void;
  /** Below the meter: what flies out of it. */
  children?: ReactNode;
}

/** What points are good for, by what the player has. */
function topTextOf(event: MinigameEvent): string {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const resource = events.getResourceCoinProduct(event.challengeId);
  // Without a product the name falls back to an empty string, so a sentence is still built.
  const many = afterNumber(resource?.localizedProductName ?? '');
  // This case has to come before the next one. A pay-to-play event with a game in progress also
  // makes `actionButtonsDisabled` true, so in the other order such a player would read the text
  // about having enough.
  if (event.hasPayToPlayMinigameInProgress) {
    const one = afterNumber(resource?.localizedProductNameSingular ?? '');
    return sprintf(loc('minigame_events_landing_container_has_active_game'), one);
  }
  if (actionButtonsDisabled(event)) return sprintf(loc('minigame_events_landing_container_has_enough'), many);
  return sprintf(loc('minigame_events_landing_container'), many, pointsOf(event), events.getResourceEarnedConfig());
}

/** The event's meter, and the ways to fill it. */
export const MinigameEventsLandingScreenProgressCard = observer(function MinigameEventsLandingScreenProgressCard({
  minigameEvent: event,
  inFtue = false,
  takeMeter,
  onPressPlay,
  onPressBuythrough,
  children,
}: MinigameEventsLandingScreenProgressCardProps) {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  // The initializer runs on the first render only, so the same object survives later renders with
  // its meter and its filling state. Creating it directly in the body would lose both each time.
  const [fill] = useState(() => new MeterFill());
  // Hands back `fill.end` without calling it, in the form of an effect's cleanup. It is passed
  // detached from `fill`, so `end` has to work without a receiver.
  useMountEffect(() => fill.end);
  const isResting = actionButtonsDisabled(event);
  const isNarrow = useWindowDimensions().width < kNarrow;
  const styles = styleCache.getOrCreateStyle(!isOnLight(event));
  /** A button holds no others. */
  const Card = isResting ? BetterTouchableOpacity : View;

  // Becomes the card's press handler only while the card rests, when there are no buttons to
  // press.
  const explainCap = () =>
    eventEmitterService.emit(AppEvents.ShowMinigameEventsLandingScreenEarningDoobersTooltip, {
      bypassPopupStore: true,
      ignoreExecuteTooltip: true,
      eventData: { showCapWarning: true, showSecondTutorial: false },
    });
  // While the meter fills, the buttons are dimmed but still take presses, so this check is what
  // makes the press do nothing. It stands before `onPressPlay`, so the owner does not hear of an
  // ignored press either.
  const showPlayModes = () => {
    if (fill.isFilling) return;
    onPressPlay?.();
    void offerPlayModes(event);
  };
  // Serves two holders with one ref. Both also get the null that comes when the meter goes away,
  // so neither keeps an old handle. The function is new on each render and React can call it again
  // with null and then the handle, so `takeMeter` has to bear repeated calls.
  const keepMeter = (meter: MinigameEventsProgressBarHandle | null) => {
    fill.meter = meter;
    takeMeter?.(meter);
  };
  // A false `isResting` spreads nothing, so the plain view gets no touch props. When `isResting`
  // changes, the element type changes too, and React mounts everything inside anew: the old
  // meter's handle is dropped and a new one arrives, while `fill` stays.
  return (
    <Card {...(isResting && { activeOpacity: 1, onPress: explainCap })} style={styles.card}>
      <HighlightText baseTextStyle={[styles.text, isNarrow && styles.narrowText]} highlightTextStyle={styles.highlight}>
        {topTextOf(event)}
      </HighlightText>
      <View style={[styles.meter, isResting && styles.resting]}>
        <MinigameEventsProgressBar ref={keepMeter} challengeId={event.challengeId} useSound />
        {children}
      </View>
      {!isResting && (
        <View style={[styles.ways, fill.isFilling && styles.resting]}>
          <Way
            pulse={AppEvents.MinigameEventsLandingScreenEarnButtonPulseAnimation}
            event={event}
            title={sprintf(loc('minigame_events_landing_secondary_cta_buythrough'), pointsOf(event))}
            onPress={showPlayModes}
            hasPlayModes
            isFilled={inFtue}
          />
          {events.isBuythroughEnabled(event) && <Buythrough event={event} fill={fill} onPress={onPressBuythrough} />}
        </View>
      )}
    </Card>
  );
});

/** The page points at it. */
export const MinigameLandingScreenProgressCardWithTooltip = withTooltip(MinigameEventsLandingScreenProgressCard);

interface BuythroughProps {
  event: MinigameEvent;
  fill: MeterFill;
  /**
   * Required but possibly undefined, because the card hands on its own optional prop as it is.
   */
  onPress: (() => void) | undefined;
}

/** The whole meter for coins. */
const Buythrough = observer(function Buythrough({ event, fill, onPress }: BuythroughProps) {
  const price = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getDooberBuythroughCost(event);
  // While filling, the title changes and the price is withheld, which also removes the coin and
  // the spoken price from the button.
  const title = fill.isFilling
    ? 'minigame_events_landing_cta_buythrough_filling'
    : 'minigame_events_landing_cta_buythrough';
  const styles = styleCache.getOrCreateStyle(!isOnLight(event));
  return (
    <>
      <FittingText style={styles.or}>{loc('minigame_events_landing_cta_buythrough_or')}</FittingText>
      <Way
        pulse={AppEvents.MinigameEventsLandingScreenBuythroughButtonPulseAnimation}
        event={event}
        title={loc(title)}
        price={fill.isFilling ? undefined : price}
        onPress={() => void fill.onPressBuythrough(event, onPress)}
      />
    </>
  );
});

interface WayProps {
  /** The event that has the button call for attention. */
  pulse: string;
  event: MinigameEvent;
  title: string;
  /** In coins. */
  price?: number | undefined;
  onPress: () => void;
  /** The games to choose from show over the button. */
  hasPlayModes?: boolean;
  /** It stands out against the others. */
  isFilled?: boolean;
}

/** A way to fill the meter. */
const Way = observer(function Way(props: WayProps) {
  const { event, hasPlayModes = false, isFilled = false, onPress, price, pulse, title } = props;
  const { ctaColor, ctaTextColor } = event.themeConfig;
  // Outline and title take the event's button colour on dark pages and ink on light ones. The
  // pressed and filled states use the event's colours on both.
  const ink = isOnLight(event) ? NeutralColors.quillInk : ctaColor;
  const isNarrow = useWindowDimensions().width < kNarrow;
  const styles = buttonCache.getOrCreateStyle(ink, ctaTextColor, ctaColor, isNarrow);
  // Built once for both kinds of button below. The price is compared with undefined, so a price of
  // 0 would still be shown. A title "Fill" with a price of 500 is read aloud as "Fill 500".
  const button: CapsuleButtonProps = {
    title,
    onPress,
    borderRadius: kHeight / 2,
    underlayColor: ctaColor,
    style: [styles.button, isFilled && styles.filled],
    titleStyle: [styles.title, isFilled && styles.pressedTitle],
    onHighlightTitleStyle: styles.pressedTitle,
    ...(price !== undefined && {
      accessibilityLabel: `${title} ${price}`,
      innerContentWrapper: element => (
        <View style={styles.price}>
          {element}
          <Image source={Images.icon_coin_small} style={styles.coin} />
          <Text allowFontScaling={false} style={[styles.title, styles.amount]}>
            {numberText(price)}
          </Text>
        </View>
      ),
    }),
  };
  // The wrapper, not the button, is the child of the row, so the flex share is set here. Tooltip
  // content without data falls through to the list of games; only `isFirstUse` brings the
  // explanation instead.
  return (
    <PulseAnimationWrapper
      eventKey={pulse}
      pulseColor={ctaColor}
      pulseDistanceScaleX={1.5}
      pulseDistanceScaleY={1.5}
      delayBetweenPulse={300}
      iterations={2}
      style={hasPlayModes ? styles.firstWay : styles.way}
    >
      {hasPlayModes ? (
        <CapsuleButtonWithTooltip
          {...button}
          event={AppEvents.ShowMinigameEventsLandingScreenSoloChallengeTooltip}
          hideEvent={AppEvents.HideMinigameEventsLandingScreenEarningDoobersTooltip}
          tooltipPosition="above"
          tooltipWidth={289}
          useStandardTooltip
          arrowAlignment="center"
          verticalDistanceBetweenTooltipAndComponent={5}
          tooltipContent={(data?: PlayModesData | null) =>
            data?.isFirstUse ? <WhatPointsAre event={event} /> : <PlayModes event={event} />
          }
        />
      ) : (
        <CapsuleButton {...button} />
      )}
    </PulseAnimationWrapper>
  );
});

/**
 * Half of it, 23, is the corner radius that makes the ends fully round.
 */
const kHeight = 46;
/** Both ways stand side by side also on the smallest phones. */
const kNarrow = 350;

/**
 * Keyed by darkness, the opposite of what `isOnLight` returns, so callers negate it.
 */
const styleCache = new StyleCache((isDark: boolean) =>
  StyleSheet.create({
    card: {
      alignSelf: 'stretch',
      marginHorizontal: 12,
      paddingTop: 15,
      paddingHorizontal: 16,
      paddingBottom: 18,
      borderRadius: 22,
      backgroundColor: isDark ? EventPageColors.panelOnDark : EventPageColors.panelOnLight,
      boxShadow: `inset 0 1.5px 0 ${EventPageColors.panelEdge}`,
    },
    text: {
      fontFamily: FontNames.museo300,
      fontSize: 17,
      lineHeight: 22,
      textAlign: 'center',
      color: isDark ? NeutralColors.white : NeutralColors.quillInk,
    },
    narrowText: { fontSize: 15, lineHeight: 19 },
    highlight: {
      fontFamily: FontNames.museo700,
      color: isDark ? EventPageColors.highlightOnDark : EventPageColors.highlightOnLight,
    },
    meter: { marginTop: 22 },
    ways: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 26 },
    resting: { opacity: 0.5 },
    or: { fontFamily: FontNames.museo300, fontSize: 16, color: isDark ? NeutralColors.white : NeutralColors.quillInk },
  }),
);

/**
 * The arguments are the resting colour, the pressed title colour, the face colour and the width
 * class, and calls must keep that order. In a 340 wide window the first way gets 1.15 of 2.15
 * shares, about 53 percent of the room that the two ways divide; from 350 on they are equal.
 */
const buttonCache = new StyleCache((color: string, pressedColor: string, faceColor: string, isNarrow: boolean) =>
  StyleSheet.create({
    way: { flex: 1 },
    firstWay: { flex: isNarrow ? 1.15 : 1 },
    button: {
      position: 'relative',
      height: kHeight,
      paddingHorizontal: isNarrow ? 4 : 10,
      borderWidth: 2,
      borderColor: color,
    },
    title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: isNarrow ? 14 : 18, lineHeight: 23, color },
    amount: { flexShrink: 0 },
    pressedTitle: { color: pressedColor },
    filled: { backgroundColor: faceColor, borderColor: faceColor },
    price: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: isNarrow ? 3 : 6 },
    coin: { width: isNarrow ? 17 : 25, height: isNarrow ? 18 : 26, resizeMode: 'contain' },
  }),
);
