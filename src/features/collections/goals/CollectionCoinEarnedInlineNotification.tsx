/*
 * Shows a notice about coins that a goal has paid and, when a claim event arrives, lets coins fly
 * from the goal to the notice's icon. The handler measures the icon, works out the start relative
 * to it, waits a frame and starts the flight. It then emits the event whose name came with the
 * claim, so that the sender learns that the notice has dealt with it. Text and amount are there
 * with or without a flight.
 */
import { useRef, useState } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import type { CoinProductModel } from '@/features/economy';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { FittingText } from '@/ui/platform/FittingText';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import type { Point } from '@/ui/rewards/flightPath';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/collectionTexts';
import type { CoinClaim } from './GoalCoinFlight';

interface CollectionCoinEarnedInlineNotificationProps {
  collectionCoin: CoinProductModel;
  /**
   * Appears in full in the text; the number of flying coins does not depend on it.
   */
  collectionCoinRewardAmount: number;
  collectionName: string;
}

/** More than fly: the rest follows unseen. */
const kCoins = 10;
const kFlyingSize = 30;
/**
 * Coins shrink on their way from 30 to 14 points, a scale of about 0.47.
 */
const kLandedScale = 14 / kFlyingSize;

/** A goal has paid coins of a collection. They fly into the notice, if it is there in time. */
export function CollectionCoinEarnedInlineNotification({
  collectionCoin,
  collectionCoinRewardAmount: amount,
  collectionName,
}: CollectionCoinEarnedInlineNotificationProps) {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  // Points at the wrapper around the coin. That view is marked as not collapsable, because Android
  // may otherwise drop a plain wrapper from the native tree and leave nothing to measure.
  const icon = useRef<HostInstance>(null);
  const doobers = useRef<DoobersHandle>(null);
  const [from, setFrom] = useState<Point>();
  const source = { uri: collectionCoin.imageSource };
  const coins = sprintf(loc('collection_coins_earned_notif_content'), collectionName);
  useEventListener(AppEvents.PglCollectionCoinClaimEvent, async ({ finishedEventName, x, y }: CoinClaim) => {
    try {
      // Measured when the claim arrives, since the notice may have moved after it was mounted.
      const target = await measureInWindowAsync(icon.current);
      // Claims must give their point in window coordinates, like the measurement. A claim at (200,
      // 600) with the icon at (20, 60) starts the flight at (180, 540) from the icon.
      setFrom({ x: x - target.x, y: y - target.y });
      // Gives React a frame to pass the new start to Doobers. Started at once, the coins would
      // still have the previous `from`, which is undefined at the first claim.
      await new Promise(resolve => requestAnimationFrame(resolve));
      doobers.current?.startAnimation();
    } catch (error) {
      loggingService.error('CollectionCoinEarnedInlineNotification.startDooberAnimation', error);
    }
    // Stands after the try block, so the sender gets its event even if measuring or starting
    // failed.
    events.emitWithType(finishedEventName, true);
  });
  return (
    <DefaultInlineNotification
      message={coins}
      spoken={`${numberText(amount)} ${coins}`}
      messageStyle={styles.message}
      renderLeftDecoration={() => (
        <View style={styles.coins}>
          <View ref={icon} collapsable={false}>
            <Image source={source} resizeMode="contain" style={styles.coin} />
            <Doobers
              ref={doobers}
              count={kCoins}
              source={source}
              width={kFlyingSize}
              height={kFlyingSize}
              from={from}
              scaleTo={{ x: kLandedScale, y: kLandedScale }}
            />
          </View>
          <FittingText numberOfLines={1} style={styles.amount}>
            {sprintf(loc('pgl_cell_reward_x'), amount)}
          </FittingText>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  coins: { flexDirection: 'row', alignItems: 'center', gap: 5, marginLeft: 4 },
  coin: { width: 30, height: 30 },
  amount: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 24, color: NeutralColors.white },
  message: { color: NeutralColors.white },
});
