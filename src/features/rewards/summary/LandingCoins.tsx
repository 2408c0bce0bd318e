/*
 * Draws a purse with the old balance, lets coins fly into it and counts the balance up. A parent
 * starts this through the `land` handle and passes the view from which the coins come. `land`
 * measures both ends, hands the way to `Doobers`, waits for the flight and only then starts the
 * count. Both waits have a limit, so a failed measurement or a stuck animation does not hold the
 * parent up for good.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { spokenBalance } from '@/features/economy';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { CountingBalance } from '@/ui/progress/CountingBalance';
import type { CountingTextHandle } from '@/ui/progress/CountingText';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import type { Point } from '@/ui/rewards/flightPath';
import { FontNames, motion, semantic } from '@/ui/theme/tokens';

export interface LandingCoinsHandle {
  /** Settles when the coins have landed and are counted, and in any case. */
  land(from: HostInstance | null): Promise<void>;
}

interface LandingCoinsProps {
  coins: number;
  /** Otherwise the player has the coins already. */
  balanceBefore?: number | undefined;
  ref: Ref<LandingCoinsHandle>;
}

const kCoinSize = 24;
/**
 * The longest wait for both measurements, after which the coins are counted without a flight.
 */
const kMeasuringTime = 300;
/** Nothing keeps a player longer. */
const kLongestFlight = 2500;

/** The purse as it was before these coins. They fly into it. */
export const LandingCoins = observer(({ coins, balanceBefore, ref }: LandingCoinsProps) => {
  const { coinBalance } = DependencyContainer.get(DomainStoreTypes.Economy);
  // Fixed at the first render, so a balance that changes later does not move the start. With a
  // balance of 500 and 120 coins it is 380; with a balance of 50 it is 0 and not negative.
  const [before] = useState(() => balanceBefore ?? Math.max(0, coinBalance - coins));
  // Undefined until the first landing has measured where the coins start and end.
  const [way, setWay] = useState<{ from: Point; to: Point }>();
  const picture = useRef<HostInstance>(null);
  const counting = useRef<CountingTextHandle>(null);
  const doobers = useRef<DoobersHandle>(null);

  // Both points are relative to the purse picture, in which the coins are drawn, and give the top
  // left corner of a coin.
  async function findWay(start: HostInstance | null) {
    const [source, target] = await Promise.all([measureInWindowAsync(start), measureInWindowAsync(picture.current)]);
    // Puts the middle of a coin on the middle of the source. A source at x 40 with a width of 300
    // and a picture at x 150 give 40 + 150 - 150 - 12 = 28.
    const x = source.x + source.width / 2 - target.x - kCoinSize / 2;
    const y = source.y + source.height / 2 - target.y - kCoinSize / 2;
    return { from: { x, y }, to: { x: (target.width - kCoinSize) / 2, y: (target.height - kCoinSize) / 2 } };
  }

  async function land(start: HostInstance | null): Promise<void> {
    const found = await promiseWithTimeout(findWay(start), kMeasuringTime);
    if (found) {
      setWay(found);
      // `setWay` takes effect with a render. The frame in between lets `Doobers` receive the way
      // before it starts.
      await new Promise(resolve => requestAnimationFrame(resolve));
      // Resolves when the animation calls back. If the handle is missing that never happens, and
      // the time limit ends the wait.
      const flight = new Promise(resolve => doobers.current?.startAnimation(resolve));
      await promiseWithTimeout(flight, kLongestFlight);
    }
    // Counts to the old balance plus these coins and not to the store's balance, which may have
    // moved on. It runs without a flight too.
    counting.current?.startAnimation(before + coins);
    // Leaves time to see the counting before the caller closes or replaces the view.
    await TimeUtils.sleep(motion.coinFlight.duration + 200);
  }
  useImperativeHandle(ref, () => ({ land }));

  return (
    <View
      accessible
      role="img"
      aria-label={spokenBalance(kMysteryBoxCoinProductId, before)}
      style={[styles.purse, { backgroundColor: SkuUtils.getColours().velvet[1] }]}
    >
      <View ref={picture} collapsable={false}>
        <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
        <Doobers
          ref={doobers}
          count={coins}
          source={Images.icon_coin_small}
          width={kCoinSize}
          height={kCoinSize}
          animationDuration={motion.coinFlight.duration}
          staggerDelay={motion.coinFlight.stagger}
          {...way}
        />
      </View>
      <CountingBalance ref={counting} balance={before} textStyle={styles.amount} />
    </View>
  );
});

const styles = StyleSheet.create({
  purse: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 6,
    height: 40,
    paddingHorizontal: 14,
    borderRadius: 20,
    pointerEvents: 'none',
  },
  coin: { width: 28, height: 30 },
  amount: { fontFamily: FontNames.museo700, fontSize: 18, color: semantic.textOnVelvet },
});
