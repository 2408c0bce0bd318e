/*
 * Draws the button that leads to the board, with the player's balance inside it. The event decides
 * the title, the colours and whether the button can be pressed, while the number shown comes from
 * the visit. A press is passed to `onPlayPress` and not awaited. The button is also exported with
 * a tooltip around it.
 */
import { observer } from 'mobx-react-lite';
import { type Ref } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { combineColors } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { EventGood } from '../../earning/meter/EventGood';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { LandingVisit } from './LandingVisit';
import { onPlayPress } from './onPlayPress';

interface PlayButtonProps {
  minigameEvent: MinigameEvent;
  visit: LandingVisit;
  /** Where flips fly to. */
  iconRef: Ref<HostInstance>;
}

/**
 * A game in progress wins over all else. After that, a pay-to-play event gets the usual title even
 * with a balance of 0; only an event that is not pay-to-play changes its title when nothing is
 * left.
 */
function playButtonText({ hasPayToPlayMinigameInProgress, isPayToPlay, resourceAmount }: MinigameEvent): string {
  if (hasPayToPlayMinigameInProgress) return loc('minigame_events_landing_cta_continue');
  return loc(
    isPayToPlay || resourceAmount > 0 ? 'minigame_events_landing_cta' : 'minigame_events_landing_cta_no_resources',
  );
}

function isPlayButtonDisabled(event: MinigameEvent): boolean {
  // Without a board there is nothing to open, so this holds for both kinds of event and is asked
  // first.
  if (!DependencyContainer.get(DomainStoreTypes.MinigameEventsGame).hasBoard(event.challengeId)) return true;
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  // Lack of resources disables only a pay-to-play event with no game in progress. A started game
  // can be continued with any balance.
  return event.isPayToPlay && !event.hasPayToPlayMinigameInProgress && !events.hasEnoughResourcesToPlayMinigame(event);
}

/** Leads to the board, and counts the flips that it takes. */
export const PlayButton = observer(function PlayButton({ iconRef, minigameEvent: event, visit }: PlayButtonProps) {
  const { ctaColor, ctaTextColor } = event.themeConfig;
  const isDisabled = isPlayButtonDisabled(event);
  const styles = styleCache.getOrCreateStyle(ctaColor, ctaTextColor, isDisabled);
  // The visit's amount is shown, not `event.resourceAmount`, which the title goes by. Code that
  // changes one of them must not assume that the other follows.
  const { resourceAmount: amount } = visit;
  // With 12 in hand and an entry cost of 20 the button shows "12/20"; an event that is not
  // pay-to-play shows just "12". At exactly 0 the balance turns white on scarlet.
  const most = event.isPayToPlay ? `/${event.memoryMatchStageEntryCost}` : '';
  return (
    <PulseAnimationWrapper
      eventKey={AppEvents.MinigameEventsLandingScreenPlayButtonPulseAnimation}
      pulseColor={ctaColor}
      pulseDistanceScaleX={1.5}
      pulseDistanceScaleY={1.8}
      duration={800}
      iterations={1}
      borderRadius={kHeight / 2}
      style={styles.place}
    >
      <BetterTouchableOpacity
        accessibilityRole="button"
        activeOpacity={1}
        disabled={isDisabled}
        onPress={() => void onPlayPress(event)}
      >
        <Piece
          face={[ctaColor, combineColors(ctaColor, ctaTextColor + HexOpacity(0.08))]}
          back={combineColors(ctaColor, ctaTextColor + HexOpacity(0.45))}
          radius={kHeight / 2}
          light={0.9}
          style={styles.button}
          faceStyle={styles.face}
        >
          <FittingText numberOfLines={1} style={styles.title}>
            {playButtonText(event)}
          </FittingText>
          <View style={[styles.balance, amount === 0 && styles.empty]}>
            <View ref={iconRef} collapsable={false}>
              <EventGood challengeId={event.challengeId} kind="resource" size={33} />
            </View>
            <Text allowFontScaling={false} style={[styles.amount, amount === 0 && styles.none]}>
              {`${amount}${most}`}
            </Text>
          </View>
        </Piece>
      </BetterTouchableOpacity>
    </PulseAnimationWrapper>
  );
});

/** The tour of the page's first visits begins here. */
export const PlayButtonWithTooltip = withTooltip(PlayButton);

/**
 * The radii are half of this, 29, so that the pulse follows the rounded ends of the button.
 */
const kHeight = 58;

/**
 * An opacity suffix is appended to the text colour, here and for the button's faces, so theme
 * colours must be in a form that takes one, such as six-digit hex. A disabled button is dimmed as
 * a whole, balance included.
 */
const styleCache = new StyleCache((_face: string, color: string, isDisabled: boolean) =>
  StyleSheet.create({
    place: { alignSelf: 'center', width: '78%', maxWidth: 360, opacity: isDisabled ? 0.5 : 1 },
    button: { height: kHeight },
    face: { flexDirection: 'row', gap: 14, paddingHorizontal: 12 },
    title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 25, color },
    balance: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      height: 36,
      paddingRight: 13,
      paddingLeft: 8,
      borderRadius: 18,
      backgroundColor: color + HexOpacity(0.2),
    },
    empty: { backgroundColor: AccentColors.scarlet },
    amount: { fontFamily: FontNames.museo700, fontSize: 22, color },
    none: { color: NeutralColors.white },
  }),
);
