/*
 * Draws one day of the login calendar: its reward between two connecting lines, and below it a
 * claim button if the day is available, else its number. The button's pulse is run by events under
 * a key of the day's own. A hook sends them whenever the wish to pulse changes or the player
 * navigates, and it has the claim explained when a pulse starts.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { StandardSecondaryButtonWithTooltip } from '@/ui/tooltip/controlsWithTooltip';
import { Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import { kDrawerTips } from '../drawer/DrawerTips';
import { DailyLoginBonusConstants, DailyLoginStatus } from './DailyLoginBonusConstants';
import { DailyLoginConnector, DailyLoginConnectorSide } from './DailyLoginConnector';
import { DailyLoginReward, type DailyLoginRewardProps } from './DailyLoginReward';

/**
 * The whole set is also spread into the reward, which takes the props it shares from there.
 */
interface DailyLoginBonusCellProps extends DailyLoginRewardProps {
  isFirst: boolean;
  isLast: boolean;
  /**
   * Stops the pulse and makes both the button and the reward itself deaf to presses.
   */
  disabled: boolean;
  /** The calendar does not roll to its beginning. */
  isAtRest: boolean;
}

/** One day of the calendar. */
export const DailyLoginBonusCell = (props: DailyLoginBonusCellProps) => {
  const { dayOfMonth, status, isAtRest, isFirst, isLast, disabled, onClaimPress } = props;
  const isAvailable = status === DailyLoginStatus.Available;
  // The latest claimed day counts as claimed, too; the number is then drawn at full opacity
  // instead of 0.75.
  const isClaimed = status === DailyLoginStatus.Collected || status === DailyLoginStatus.LastCollected;
  // The pulse waits until the calendar has stopped rolling.
  const pulseKey = usePulse(dayOfMonth, isAvailable && isAtRest && !disabled);
  // Both connectors get the same facts and differ only in their side.
  const line = { isFirst, isLast, status };
  return (
    <View style={styles.day}>
      <View style={styles.reward}>
        <DailyLoginConnector {...line} side={DailyLoginConnectorSide.Left} />
        <DailyLoginConnector {...line} side={DailyLoginConnectorSide.Right} />
        <DailyLoginReward {...props} onClaimPress={disabled ? () => {} : onClaimPress} />
      </View>
      {isAvailable ? (
        <PulseAnimationWrapper
          eventKey={pulseKey}
          duration={1200}
          pulseColor={NeutralColors.white}
          pulseDistanceScaleX={1.3}
          pulseDistanceScaleY={1.6}
          style={[styles.button, isFirst && styles.first, isLast && styles.last]}
        >
          <StandardSecondaryButtonWithTooltip
            event={AppEvents.ShowRewardDrawerDailyLoginClaimTooltip}
            tooltipText={loc('drawer_drip_claim_tooltip')}
            tooltipPosition="below"
            arrowAlignment="left"
            buttonSize="small"
            disabled={disabled}
            onPress={() => onClaimPress(dayOfMonth)}
          >
            {loc('drawer_drip_claim_button')}
          </StandardSecondaryButtonWithTooltip>
        </PulseAnimationWrapper>
      ) : (
        <Text aria-hidden maxFontSizeMultiplier={1.2} style={[styles.number, isClaimed && styles.claimed]}>
          {dayOfMonth}
        </Text>
      )}
    </View>
  );
};

/** The button calls for the player while the store is in front, and explains itself to new ones. */
function usePulse(day: number, isWanted: boolean): string {
  // The day is part of the key, so an event reaches the button of this day alone.
  const key = `${AppEvents.PulsingAnimationDailyRewards}_${day}`;
  const tell = () => {
    // Read afresh on each call, since the route can change without a render of this cell.
    const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
    const shouldStartAnimation = isWanted && currentRoute === NavigationRouteName.Store;
    // The decision is made now and sent a frame later. False is sent as well, so that the button
    // hears when a pulse is no longer wanted; the explanation goes only with true.
    requestAnimationFrame(() => {
      DependencyContainer.get(ServiceTypes.EventEmitter).emit(key, { shouldStartAnimation });
      if (shouldStartAnimation) DependencyContainer.get(kDrawerTips).explainClaim();
    });
  };
  // As an effect event it sees the latest props, while the effect below runs again only when
  // isWanted flips.
  const begin = useEffectEvent(tell);
  useEffect(() => begin(), [isWanted]);
  // Coming to the store or leaving it does not change isWanted, so navigation has to ask again.
  useEventListener(NavigationEvent.Navigate, tell);
  return key;
}

const { rewardLargeSize, width } = DailyLoginBonusConstants;

/**
 * Of a day's height of 108, the reward takes 60 + 8 = 68, which leaves 40 for the button or the
 * number.
 */
const styles = StyleSheet.create({
  day: { alignItems: 'center', width, height: 108 },
  reward: { alignItems: 'center', justifyContent: 'center', width, height: rewardLargeSize + 8 },
  /** In some languages it is wider than its day, and the calendar's edges would cut it. */
  button: { marginTop: -2 },
  first: { alignSelf: 'flex-start' },
  last: { alignSelf: 'flex-end' },
  number: { ...Fonts.label2, marginTop: 6, color: semantic.textOnVelvet, opacity: 0.75 },
  claimed: { opacity: 1 },
});
