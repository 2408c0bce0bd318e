/*
 * Draws the two overlays of a first visit to the club store: the gift of free coins, and the offer
 * of a sample item. The first takes the grant as a promise that may still be pending, waits for it
 * and for the layout, then measures a path on the screen and lets coins fly along it to the
 * counter. Until they land, the counter keeps the balance from before. `showFreeCoins` answers
 * whether the player went on, while `showOffer` returns its controller so that the caller can wait
 * for it or dismiss it.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { TimeUtils } from '@/core/time/TimeUtils';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { RewardsCountBadge } from '@/features/economy';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { kOverlayWidth } from '@/ui/dialog/dialogConstants';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FittingText } from '@/ui/platform/FittingText';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import type { FlightPath } from '@/ui/rewards/flightPath';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { GuildsCoinWidget, kGuildsCoinWidgetSize } from '../controls/GuildsCoinWidget';
import type { StoreSection } from '../models/storeItems';
import { GuildsStoreLeagueCard } from '../screen/GuildsStoreLeagueCard';
import '../texts/storeTexts';

/**
 * The unscaled size of the coin. It sets the layout and is also the reference by which `findWay`
 * recognises how far the overlay has been shrunk, so both must use the same value.
 */
const kLargeCoin = 76;
/** The parts of the overlay are in their places by then, in milliseconds. */
const kFlightDelay = 900;
const kStagger = 100;
const kCoins = 5;

/** Where the coins fly. Overlays are drawn smaller on narrow screens, and with them all that flies in them. */
async function findWay(from: HostInstance | null, to: HostInstance | null): Promise<FlightPath> {
  // The results come back in the order of the array, so the coin has to stay first and the counter
  // second.
  const [start, end] = await Promise.all([from, to].map(measureInWindowAsync));
  // A coin measured at 38 gives 38 / 76 = 0.5. A measured width of 0 would give 0, and the
  // fallback to 1 keeps the division below finite.
  const scale = start!.width / kLargeCoin || 1;
  // The distance between the two centres on one axis, turned back into unscaled units because the
  // overlay's own scale applies to the flight as well. With a scale of 0.5, a coin at x 100 and 38
  // wide has its centre at 119; a counter at x 200 and 20 wide has its centre at 210. The way is
  // (210 - 119) / 0.5 = 182.
  const along = (axis: 'x' | 'y', side: 'width' | 'height') =>
    (end![axis] + end![side] / 2 - start![axis] - start![side] / 2) / scale;
  // Both sizes are unscaled, so this ratio must not be divided by the measured scale.
  const small = kGuildsCoinWidgetSize / kLargeCoin;
  return { to: { x: along('x', 'width'), y: along('y', 'height') }, scaleTo: { x: small, y: small } };
}

interface FreeCoinsProps {
  /** Whether they have just come. */
  coins: Promise<boolean>;
  /** The player goes on, one way or the other. */
  onGo: () => unknown;
}

/** The store presents itself with the first club coins, which fly to where they are counted. */
const GuildsStoreFTUEDialog = observer(function GuildsStoreFTUEDialog({ coins, onGo }: FreeCoinsProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);
  const { guildsStoreFreeCoinsRewardAmount: amount } = DependencyContainer.get(DomainStoreTypes.GuildsStore);
  const counter = useRef<HostInstance>(null);
  const large = useRef<HostInstance>(null);
  const doobers = useRef<DoobersHandle>(null);
  // Undefined until the path has been measured. Until then `Doobers` gets a count of 0 and no
  // path.
  const [way, setWay] = useState<FlightPath>();
  // The counter waits for what flies to it.
  const [before] = useState(store.coinBalance);
  // Switches the counter from the remembered balance to the live one. It is set when the flight
  // ends, when no coins have come, and when something fails on the way.
  const [hasLanded, setLanded] = useState(false);
  useMountEffect(() => {
    GuildsLeaderboardTaxonomy.trackStoreFreeCoinFTUEViewed();
    // The cleanup sets this to false, so a grant that settles after the overlay has gone starts no
    // flight.
    let isMounted = true;
    const fly = async () => {
      // Waits for the slower of the two. A grant that takes 200 ms still leaves the layout its 900
      // ms, and one that takes 2 seconds starts the flight after 2 seconds.
      const [hasCome] = await Promise.all([coins, TimeUtils.sleep(kFlightDelay)]);
      if (!isMounted) return;
      // Without new coins nothing flies, and the counter goes straight to the live balance.
      if (!hasCome) return setLanded(true);
      setWay(await findWay(large.current, counter.current));
      // The path and the coins reach `Doobers` through state, so the start waits for the next
      // frame to let them be rendered first.
      requestAnimationFrame(() => doobers.current?.startAnimation(() => isMounted && setLanded(true)));
    };
    // If the grant or the measuring fails, the counter must still be released, or it would stay on
    // the old balance.
    fly().catch(() => setLanded(true));
    return () => void (isMounted = false);
  });
  return (
    <StandardOverlay
      subtitle={loc('guilds_store_club_store')}
      title={loc('guilds_store_ftue_title')}
      message={loc('guilds_store_ftue_message')}
      middleContent={
        <View style={styles.middle}>
          <GuildsCoinWidget
            balance={hasLanded ? store.coinBalance : before}
            setRef={view => void (counter.current = view)}
          />
          <View ref={large} collapsable={false} style={styles.coin}>
            <Image source={Images.icon_clubcoin_large} resizeMode="contain" style={styles.picture} />
            {amount > 0 && <RewardsCountBadge count={numberText(amount)} badgeStyle={styles.badge} />}
            <Doobers
              ref={doobers}
              {...way}
              source={Images.icon_clubcoin_large}
              width={kLargeCoin}
              height={kLargeCoin}
              count={way ? kCoins : 0}
              staggerDelay={kStagger}
              animationDuration={600}
            />
          </View>
        </View>
      }
      buttonText={loc('guilds_store_ftue_button')}
      onPress={() => {
        // Only the button is tracked as a click. The close control calls `onGo` directly, so both
        // answer true from `showFreeCoins`.
        GuildsLeaderboardTaxonomy.trackStoreFreeCoinFTUEClicked();
        onGo();
      }}
      onClosePress={onGo}
    />
  );
});

/** Offers the first thing to buy. Its price buys it. */
const GuildsStoreFTUEPurchaseSuccessDialog = observer(function GuildsStoreFTUEPurchaseSuccessDialog({
  lowestTierModel,
}: {
  /**
   * A section rather than a bare item, because the league card draws sections. `FirstVisit` fills
   * it with a single item.
   */
  lowestTierModel: StoreSection;
}) {
  // The balance is read during rendering inside an observer, so the counter follows a purchase
  // made from the card below it.
  const store = DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);
  useMountEffect(GuildsLeaderboardTaxonomy.trackStoreFreePowerUpFTUEViewed);
  return (
    <StandardOverlay
      subtitle={loc('guilds_store_club_store')}
      title={loc('guilds_store_ftue_purchase_overlay')}
      middleContent={
        <View style={styles.middle}>
          <GuildsCoinWidget balance={store.coinBalance} />
          <View style={styles.bubble}>
            <FittingText numberOfLines={2} style={styles.tip}>
              {loc('guilds_store_ftue_tooltip')}
            </FittingText>
          </View>
          <Image source={Images.tooltip_tail_with_dropshadow} style={styles.tail} />
          <View style={styles.card}>
            <GuildsStoreLeagueCard index={0} item={lowestTierModel} isSample />
          </View>
        </View>
      }
    />
  );
});

const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** Answers whether the player has closed it, and not a link or a notice. */
export async function showFreeCoins(coins: Promise<boolean>): Promise<boolean> {
  const dialog = dialogs().show<boolean>(() => (
    <GuildsStoreFTUEDialog coins={coins} onGo={() => dialog.setResult(true)} />
  ));
  await dialog.whenDismissed;
  // A dismissal that did not pass through `onGo` gives false, and `FirstVisit` then ends without
  // making the offer.
  return dialog.result === true;
}

/**
 * No result is needed here: `FirstVisit` waits for `whenDismissed`, and calls `dismiss` itself
 * when the flow is reported as completed.
 */
export const showOffer = (sample: StoreSection): ContentSurfacingController =>
  dialogs().show(() => <GuildsStoreFTUEPurchaseSuccessDialog lowestTierModel={sample} />);

/**
 * Declared below the components that use it, which works because they read it only when they
 * render, after the module has been evaluated.
 */
const styles = StyleSheet.create({
  middle: { width: kOverlayWidth, alignItems: 'center' },
  coin: { width: kLargeCoin, height: kLargeCoin, marginVertical: 28 },
  picture: { width: '100%', height: '100%' },
  badge: { bottom: -6, left: 'auto', right: -14 },
  bubble: {
    maxWidth: 300,
    marginTop: 22,
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 14,
    backgroundColor: NeutralColors.white,
  },
  tip: {
    fontFamily: FontNames.museo500,
    fontSize: 17,
    lineHeight: 21,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  tail: { marginTop: -2 },
  card: { alignSelf: 'stretch' },
});
