import { observer } from 'mobx-react-lite';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { AppEvents } from '@/core/events/AppEvents';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { RewardsCountBadge } from '@/features/economy';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { Gradient } from '@/ui/layout/Gradient';
import { LottiePlayer } from '@/ui/overlay/LottiePlayer';
import { FittingText } from '@/ui/platform/FittingText';
import { Doobers } from '@/ui/rewards/Doobers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { MeterColors } from '../../featureColours';
import { EventGood } from '../meter/EventGood';
import { MinigameEventsProgressBarWithTooltip } from '../meter/MinigameEventsProgressBar';
import { meterSparkle } from './meterSparkle';
import type { RewardMoment, RewardMomentProps } from './RewardMoment';

export const kMeterSize = { width: 214, height: 62 } as const;
/** The middle of its shell, from its upper left corner. */
export const kMeterTarget = { x: 35, y: 31 } as const;
const kFlip = 46;
/** Where flips fly: into the balance above them. */
const flipPath = { from: { x: -17, y: 0 }, to: { x: -40, y: -52 } } as const;
const kMostFlips = 5;
/** Milliseconds. */
const kFlipFlight = 240;

interface SlidingMeterProps extends Pick<RewardMomentProps, 'challengeId' | 'resourcesEarned' | 'resourcesRate'> {
  moment: RewardMoment;
  top: number;
}

/** The event's meter, which slides in from the board's right edge, and above it the balance once a full one gives flips. */
export const SlidingMeter = observer(function SlidingMeter(props: SlidingMeterProps) {
  const { challengeId, moment, resourcesEarned = 0, resourcesRate, top } = props;
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const screens = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const { event } = moment;
  if (!event) return null;
  const { dooberMeterContainerBorder: borderColor, dooberMeterContainerGradient: ground } = event.themeConfig;
  const translateX = moment.slide.interpolate({ inputRange: [0, 1], outputRange: [kMeterSize.width + 8, 0] });
  const product = events.getResourceCoinProduct(challengeId)?.localizedProductName ?? '';
  return (
    <Animated.View
      onTouchEnd={moment.touchMeter}
      style={[styles.place, { top }, isMotionReduced() ? { opacity: moment.slide } : { transform: [{ translateX }] }]}
    >
      <Animated.View style={[styles.balance, { borderColor, opacity: moment.balanceOpacity }]}>
        <Gradient colors={[ground.start, ground.end]} locations={[0, 0.78]} style={styles.balanceGround}>
          <FittingText numberOfLines={1} style={styles.balanceLabel}>
            {sprintf(loc('minigame_events_gb_resource_counter'), product)}
          </FittingText>
          <View style={styles.balanceCount}>
            <Balance moment={moment} />
          </View>
          <EventGood challengeId={challengeId} kind="resource" size={24} />
        </Gradient>
      </Animated.View>
      <Gradient colors={[ground.start, ground.end]} style={[styles.meter, { borderColor }]}>
        <Meter challengeId={challengeId} moment={moment} />
        <EventGood challengeId={challengeId} kind="point" size={56} style={styles.shell} />
        <Animated.View style={[styles.flips, { transform: [{ scale: moment.resourceScale }] }]}>
          <Doobers
            ref={handle => void (moment.flips = handle)}
            count={Math.min(resourcesEarned, kMostFlips)}
            source={screens.getResourceImageSource(challengeId)}
            width={kFlip}
            height={kFlip}
            animationDuration={kFlipFlight}
            {...flipPath}
          />
          <EventGood challengeId={challengeId} kind="resource" size={kFlip} />
          <RewardsCountBadge count={resourcesRate} badgeStyle={styles.rate} badgeTextStyle={styles.rateText} />
          <LottiePlayer
            ref={handle => void (moment.sparkle = handle)}
            source={meterSparkle}
            loop={false}
            style={styles.sparkle}
          />
        </Animated.View>
      </Gradient>
    </Animated.View>
  );
});

/** From the bar up over the meter's edge, and up over the balance: the player's own tiles stay in sight. */
const [kAboveMeter, kAboveBalance] = [20, 64];

/** How far the meter is, and its tip for players who have all the flips that they can use. */
const Meter = observer(function Meter({ challengeId, moment }: Pick<SlidingMeterProps, 'challengeId' | 'moment'>) {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const explain = () => {
    const key = moment.isCapped
      ? 'minigame_events_gameboard_meter_tooltip_two'
      : 'minigame_events_gameboard_meter_tooltip_one';
    return sprintf(loc(key), events.getResourceCoinProduct(challengeId)?.localizedProductName ?? '');
  };
  return (
    <MinigameEventsProgressBarWithTooltip
      challengeId={challengeId}
      overrideProgress={moment.shownPoints}
      overrideStyles={styles.bar}
      progressBarStyle={styles.track}
      hideEventDooberIcon
      hideResourceIcon
      event={AppEvents.ShowMinigameEventsGameboardMeterTooltip}
      tooltipText={explain()}
      tooltipPosition="above"
      tooltipWidth={200}
      autoDismiss={0}
      useStandardTooltip
      arrowAlignment="center"
      verticalDistanceBetweenTooltipAndComponent={moment.isCapped ? kAboveMeter : kAboveBalance}
    />
  );
});

/** Pairs are paid for at once: the player sees how much is missing. */
const Balance = observer(function Balance({ moment: { event, shownResources } }: Pick<SlidingMeterProps, 'moment'>) {
  const count = numberText(shownResources);
  return (
    <Text numberOfLines={1} allowFontScaling={false} style={styles.balanceText}>
      {event?.isMemoryMatch ? `${count}/${event.memoryMatchStageEntryCost}` : count}
    </Text>
  );
});

const kRadius = 22;

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 0, width: kMeterSize.width, height: kMeterSize.height },
  meter: {
    width: '100%',
    height: '100%',
    borderWidth: 2,
    borderRightWidth: 0,
    borderTopLeftRadius: kRadius,
    borderBottomLeftRadius: kRadius,
    boxShadow: `0 4px 0 ${MeterColors.back}, 0 12px 22px ${MeterColors.shade}`,
  },
  bar: { marginTop: 16, marginLeft: 34, marginRight: 50 },
  track: { height: 26 },
  shell: { position: 'absolute', left: 5, top: 0 },
  flips: { position: 'absolute', right: 10, top: 5, width: kFlip, height: kFlip },
  rate: { left: 20, bottom: -5, height: 21, minWidth: 26, padding: 0, paddingHorizontal: 5 },
  rateText: { fontSize: 13 },
  sparkle: { position: 'absolute', left: -7, top: -7, width: 60, height: 60 },
  balance: {
    position: 'absolute',
    right: 12,
    bottom: kMeterSize.height + 6,
    borderWidth: 2,
    borderRadius: 16,
    overflow: 'hidden',
  },
  balanceGround: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 5, paddingHorizontal: 10 },
  balanceLabel: { fontFamily: FontNames.museo500, fontSize: 15, color: NeutralColors.white },
  balanceCount: {
    alignItems: 'center',
    minWidth: 34,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: MeterColors.track,
  },
  balanceText: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 24, color: NeutralColors.white },
});
