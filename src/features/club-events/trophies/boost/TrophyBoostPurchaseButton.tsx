import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { numberText } from '@/core/text/numberText';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { PackageModel } from '@/features/economy';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { TrophyColors } from '../../featureColours';
import { buyBoost } from './buyBoost';

export const kBoostButtonWidth = 126;
export const kBoostButtonHeight = 28;
const kFade = 500;

interface PurchaseButtonProps {
  boostPackage: PackageModel;
  /** Nothing else is being bought. */
  enabled: boolean;
  setPurchaseEnabled: (isEnabled: boolean) => void;
  /** Called once the boost is there. */
  onPressAnimate: () => void;
}

/** "+1h" for coins. */
export const TrophyBoostPurchaseButton = observer(function TrophyBoostPurchaseButton({
  boostPackage,
  enabled,
  onPressAnimate,
  setPurchaseEnabled,
}: PurchaseButtonProps) {
  const { getDurationForBoostPackage } = useDependency(DomainStoreTypes.GuildsTrophy);
  const [opacity] = useState(() => new Animated.Value(enabled ? 1 : 0.5));
  useEffect(() => {
    const duration = isMotionReduced() ? 0 : kFade;
    Animated.timing(opacity, { toValue: enabled ? 1 : 0.5, duration, useNativeDriver: true }).start();
  }, [enabled, opacity]);
  async function press(): Promise<void> {
    if (!enabled) return;
    setPurchaseEnabled(false);
    try {
      if (await buyBoost(boostPackage)) onPressAnimate();
    } finally {
      setPurchaseEnabled(true);
    }
  }
  const duration = getDurationForBoostPackage(boostPackage) * kSecondInMillis;
  const title = `+${LocUtils.getStringFromTimeInterval(duration)}`;
  return (
    <Animated.View style={{ opacity }}>
      <CapsuleButton
        title={title}
        accessibilityLabel={`${title}, ${numberText(boostPackage.coin_cost ?? 0)}`}
        underlayColor={TrophyColors.boostPressed}
        borderRadius={kBoostButtonHeight / 2}
        style={styles.button}
        titleStyle={styles.text}
        innerContentWrapper={text => (
          <View style={styles.content}>
            <Image source={Images.icon_clock_ss_normal} style={styles.clock} />
            {text}
            <Image source={Images.icon_coin_small} style={styles.coin} />
            <Animated.Text maxFontSizeMultiplier={1.1} style={styles.text}>
              {numberText(boostPackage.coin_cost ?? 0)}
            </Animated.Text>
          </View>
        )}
        onPress={press}
      />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  button: {
    position: 'relative',
    minWidth: 75,
    height: kBoostButtonHeight,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: NeutralColors.white,
    backgroundColor: TrophyColors.boostButton,
  },
  content: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  clock: { width: 13, height: 13, tintColor: NeutralColors.white },
  coin: { width: 18, height: 18, marginLeft: 2 },
  text: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
