/*
 * Draws one boost package as a button with its duration and coin price, and runs the purchase when
 * pressed. The lock against parallel purchases belongs to the parent: the button gets it as
 * enabled and switches it through setPurchaseEnabled, so all buttons sharing that state dim
 * together. A press takes the lock, awaits buyBoost, reports success through onPressAnimate and
 * then releases the lock.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { numberText } from '@/core/text/numberText';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { PackageModel } from '@/features/economy';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { TrophyColors } from '../../featureColours';
import { buyBoost } from './buyBoost';

/** The width of the large button at its widest. */
export const kBoostButtonWidth = 126;
const kFade = 500;
/**
 * Face heights, small then large. Half the large one, 19, serves as corner radius for both sizes;
 * it is more than half of 28, so the small button has round ends too.
 */
const [kSmall, kLarge] = [28, 38];
/**
 * Depth of the edge below the face. Added to the face it gives a total height of 28 + 3 = 31 or 38
 * + 4 = 42.
 */
const [kSmallBack, kLargeBack] = [3, 4];
/** With what hangs below the face. */
export const boostButtonHeight = (isLarge: boolean): number => (isLarge ? kLarge + kLargeBack : kSmall + kSmallBack);

interface PurchaseButtonProps {
  boostPackage: PackageModel;
  /** The button stands alone, not in a row of packages. */
  isLarge: boolean;
  /** Nothing else is being bought. */
  enabled: boolean;
  /**
   * Must reach the state behind enabled, or the other buttons stay pressable during a purchase.
   */
  setPurchaseEnabled: (isEnabled: boolean) => void;
  /** Called once the boost is there. */
  onPressAnimate: () => void;
}

/** "+1h" for coins. */
export const TrophyBoostPurchaseButton = observer(function TrophyBoostPurchaseButton({
  boostPackage,
  enabled,
  isLarge,
  onPressAnimate,
  setPurchaseEnabled,
}: PurchaseButtonProps) {
  // The method is taken off the store and called without it, so it has to work without its
  // receiver.
  const { getDurationForBoostPackage } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  // Starts at the value that fits the first enabled, so a button does not fade in when it mounts.
  const [opacity] = useState(() => new Animated.Value(enabled ? 1 : 0.5));
  useEffect(() => {
    const duration = isMotionReduced() ? 0 : kFade;
    Animated.timing(opacity, { toValue: enabled ? 1 : 0.5, duration, useNativeDriver: true }).start();
  }, [enabled, opacity]);
  // The touchable itself is never disabled, so this check is what turns away presses while a
  // purchase runs. The finally gives the lock back on success, refusal and error alike.
  async function press(): Promise<void> {
    if (!enabled) return;
    setPurchaseEnabled(false);
    try {
      if (await buyBoost(boostPackage)) onPressAnimate();
    } finally {
      setPurchaseEnabled(true);
    }
  }
  // The store gives seconds and the formatter is fed milliseconds: 3600 becomes 3,600,000.
  const duration = getDurationForBoostPackage(boostPackage) * kSecondInMillis;
  const title = `+${LocUtils.getStringFromTimeInterval(duration)}`;
  // A package without a price shows 0, in line with buyBoost, which also counts a missing price as
  // 0.
  const price = numberText(boostPackage.coin_cost ?? 0);
  const text = [styles.text, isLarge && styles.largeText];
  return (
    <Animated.View style={{ opacity }}>
      <BetterTouchableOpacity
        activeOpacity={1}
        accessibilityRole="button"
        accessibilityLabel={`${title}, ${price}`}
        onPress={press}
      >
        <Piece
          face={TrophyColors.film}
          back={TrophyColors.filmBack}
          depth={isLarge ? kLargeBack : kSmallBack}
          radius={kLarge / 2}
          style={isLarge ? styles.large : styles.small}
          faceStyle={[styles.face, isLarge && styles.largeFace]}
        >
          <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={text}>
            {title}
          </FittingText>
          <Image source={Images.icon_coin_small} style={isLarge ? styles.largeCoin : styles.coin} />
          <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={text}>
            {price}
          </FittingText>
        </Piece>
      </BetterTouchableOpacity>
    </Animated.View>
  );
});

/**
 * The bottom margins repeat the depth of the edge, so a button takes up exactly what
 * boostButtonHeight promises to the list around it.
 */
const styles = StyleSheet.create({
  small: { height: kSmall, marginBottom: kSmallBack },
  large: { maxWidth: kBoostButtonWidth, height: kLarge, marginBottom: kLargeBack },
  face: { flexDirection: 'row', paddingHorizontal: 9, gap: 3 },
  largeFace: { paddingHorizontal: 12 },
  coin: { width: 16, height: 16, marginLeft: 1 },
  largeCoin: { width: 19, height: 19, marginLeft: 4 },
  text: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
  largeText: { flexShrink: 1, fontSize: 16, lineHeight: 20 },
});
