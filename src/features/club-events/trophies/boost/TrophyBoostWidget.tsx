/*
 * Lays out the boost banner: a glowing ground, a bolt, a title and the packages to buy. The boost
 * state decides the layout: when off, the title stands above a row of small buttons; when on, the
 * countdown joins the title and one large button sits beside them. A purchase travels from the
 * button through Packages to celebrate, which tells the parent and makes the bolt jump. The lock
 * that keeps purchases apart lives in Packages.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { ClubTrophyColors, TrophyColors } from '../../featureColours';
import { BoostState } from '../models/BoostState';
import { BoostCountdown } from './BoostCountdown';
import { boostButtonHeight, kBoostButtonWidth, TrophyBoostPurchaseButton } from './TrophyBoostPurchaseButton';

/**
 * Together with the margin this gives a header height of 66 + 12 = 78. The styles use the same two
 * constants, so the exported height stays true when either changes.
 */
const kHeight = 66;
const kMargin = 12;
/** What the widget takes above the board. */
export const kTrophyBoostWidgetHeaderHeight = kHeight + kMargin;

interface TrophyBoostWidgetProps {
  boostState: BoostState;
  /** Called with each purchase, once the boost is there. */
  onPurchased: () => unknown;
  /** A press beside the packages asks what it is. */
  onExplain: () => unknown;
}

/** Whether the club's trophies count double, for how long, and what more hours cost. */
export const TrophyBoostWidget = observer(function TrophyBoostWidget({
  boostState,
  onExplain,
  onPurchased,
}: TrophyBoostWidgetProps) {
  // The expiration is read here only as a dependency of the effect below: whenever it changes, as
  // after a purchase, the boost is marked as seen again.
  const { trophyBoostExpiration, trophyBoostMultiplier } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  const { currentGuildLeaderboard } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  const screens = DependencyContainer.get(ScreenStoreTypes.GuildsTrophy);
  // Active and Expiring both count as on; they differ only in their colours.
  const isOn = boostState !== BoostState.Inactive;
  // Opacity of glow and overlay, 1 when on and 0 when off. It begins at its target, so a running
  // boost is lit from the first frame.
  const [light] = useState(() => new Animated.Value(Number(isOn)));
  const [pop] = useState(() => new Animated.Value(1));
  // A player who sees the widget knows of the boost.
  useEffect(() => screens.markBoostSeen(), [screens, trophyBoostExpiration]);
  // The cleanup stops a fade still under way before the next one starts on the same value, and
  // also when the widget goes away.
  useEffect(() => {
    const fade = Animated.timing(light, { toValue: Number(isOn), duration: 300, useNativeDriver: true });
    fade.start();
    return () => fade.stop();
  }, [isOn, light]);
  // This has to stay below the hooks: React needs them called in the same order on every render,
  // whether or not there is a leaderboard.
  if (!currentGuildLeaderboard) return null;

  // The parent is told first, so its bubble does not depend on the motion setting. Only the jump
  // of the bolt is left out when motion is reduced.
  function celebrate(): void {
    onPurchased();
    if (isMotionReduced()) return;
    // The bolt leaps to 1.25 times its size at once and then settles back to 1 in half a second.
    pop.setValue(1.25);
    Animated.timing(pop, { toValue: 1, duration: 500, easing: easings.outBack, useNativeDriver: true }).start();
  }
  const look = looks[boostState];
  return (
    <View style={styles.widget}>
      <Animated.View style={[styles.glow, look.glow, { opacity: light }]} />
      <Gradient colors={TrophyColors.boost} useAngle angle={100} style={styles.ground}>
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: light }]}>
          <Gradient colors={look.overlay} style={StyleSheet.absoluteFill} />
        </Animated.View>
        <Animated.Image
          source={Images.icon_trophy_boost}
          style={[styles.bolt, { transform: [{ rotate: '6deg' }, { scale: pop }] }]}
        />
        <View style={[styles.content, isOn && styles.row]}>
          <BetterTouchableOpacity accessibilityRole="button" onPress={onExplain} style={isOn && styles.texts}>
            <FittingText numberOfLines={1} minimumFontScale={0.7} maxFontSizeMultiplier={1.1} style={styles.title}>
              {trophyBoostMultiplier === 2
                ? loc('guilds_trophy_boost_double')
                : sprintf(loc('guilds_trophy_boost_description'), trophyBoostMultiplier)}
            </FittingText>
            {isOn && <BoostCountdown />}
          </BetterTouchableOpacity>
          <Packages isOn={isOn} onPurchased={celebrate} />
        </View>
      </Gradient>
    </View>
  );
});

/** While the boost is on, one package at a time shows beside what is left of it. */
const Packages = observer(function Packages({ isOn, onPurchased }: { isOn: boolean; onPurchased: () => void }) {
  const { trophyBoostPackageModels } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  // One lock for all packages: while one is being bought, every button in the list is dimmed and
  // ignores presses.
  const [purchaseEnabled, setPurchaseEnabled] = useState(true);
  // The buttons depend on purchaseEnabled as well as on the packages, and extraData tells the list
  // so. Paging moves by the width of the list, which is why the list and each item are both
  // kBoostButtonWidth wide while the boost is on: one swipe of 126 brings exactly the next
  // package.
  return (
    <FlatList
      horizontal
      data={trophyBoostPackageModels}
      extraData={purchaseEnabled}
      keyExtractor={({ package_identifier }) => package_identifier}
      renderItem={({ item }) => (
        <View style={isOn && styles.only}>
          <TrophyBoostPurchaseButton
            boostPackage={item}
            isLarge={isOn}
            enabled={purchaseEnabled}
            setPurchaseEnabled={setPurchaseEnabled}
            onPressAnimate={onPurchased}
          />
        </View>
      )}
      pagingEnabled={isOn}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.packages, !isOn && styles.apart]}
      style={[styles.list, { height: boostButtonHeight(isOn) }, isOn && styles.oneButton]}
    />
  );
});

const kRadius = 14;
/**
 * The colour must be a six-digit hex value, since 80 is appended to it as alpha, about one half,
 * for the soft outer shadow.
 */
const rim = (colour: string) => ({
  boxShadow: `0 0 0 2.5px ${colour}, 0 4px 0 2.5px ${TrophyColors.boostBack}, 0 0 14px 3px ${colour}80`,
});
const active = {
  glow: rim(ClubTrophyColors.activeBoostGradientStart),
  overlay: [ClubTrophyColors.activeBoostOverlayGradientStart, ClubTrophyColors.activeBoostOverlayGradientEnd],
};
/**
 * Needs an entry for each state, as the widget looks it up without a fallback. Inactive shares the
 * look of Active: its opacity is 0 at rest, and when a boost begins the light fades in with the
 * right colours already in place.
 */
const looks = {
  [BoostState.Active]: active,
  [BoostState.Inactive]: active,
  [BoostState.Expiring]: {
    glow: rim(ClubTrophyColors.expiringBoost),
    overlay: [ClubTrophyColors.expiringBoostOpacity30, ClubTrophyColors.transparent],
  },
} as const;

/**
 * The glow is placed absolutely, so it repeats the widget's padding of 12 as its left and right
 * insets to lie exactly behind the ground. The content starts at 56 to leave room for the bolt,
 * which is 60 wide and reaches slightly under it.
 */
const styles = StyleSheet.create({
  widget: {
    width: '100%',
    maxWidth: 560,
    height: kHeight,
    alignSelf: 'center',
    marginTop: kMargin,
    paddingHorizontal: 12,
  },
  glow: { position: 'absolute', top: 0, right: 12, bottom: 0, left: 12, borderRadius: kRadius },
  ground: { flex: 1, borderRadius: kRadius },
  bolt: { position: 'absolute', left: 0, top: -3, width: 60, height: 68, resizeMode: 'contain' },
  content: { flex: 1, justifyContent: 'center', gap: 4, marginLeft: 56, paddingRight: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20, color: NeutralColors.white },
  list: { flexGrow: 0 },
  oneButton: { width: kBoostButtonWidth },
  packages: { alignItems: 'center' },
  apart: { gap: 5 },
  only: { width: kBoostButtonWidth, alignItems: 'flex-end' },
});
