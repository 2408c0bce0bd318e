import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { spokenPrice } from '@/features/economy';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useComputed } from '@/ui/hooks/useComputed';
import { useDependency } from '@/ui/hooks/useDependency';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { SeasonSaleColors } from '../../featureColours';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import '../texts/saleTexts';

/** How many coins open the next level. It hops once, when the player first sees it. */
export const SeasonPassCatchupButton = observer(function SeasonPassCatchupButton({ level }: { level: number }) {
  const store = useDependency(ScreenStoreTypes.SeasonPass);
  const { coinCatchUpCost } = useDependency(DomainStoreTypes.SeasonPass).coinCatchUp;
  const [hop] = useState(() => new Animated.Value(0));
  const isInView = useComputed(
    level,
    each => each >= store.currentTopVisibleLevel && each < store.currentTopVisibleLevel + kRowsInView,
  );
  const hasHopped = useRef(false);
  useEffect(() => {
    if (!isInView || hasHopped.current || isMotionReduced()) return undefined;
    hasHopped.current = true;
    const hops = Animated.loop(Animated.sequence([step(hop, 1), step(hop, 0)]), { iterations: 3 });
    hops.start();
    return () => hops.stop();
  }, [isInView]);
  if (!coinCatchUpCost) return null;
  const onCatchUpPressed = () => {
    SeasonPassTaxonomy.trackCoinCatchupClick();
    void store.levelPurchase.showCoinCatchUpDialog();
  };
  return (
    <Animated.View
      style={{ transform: [{ translateY: hop.interpolate({ inputRange: [0, 1], outputRange: [0, -5] }) }] }}
    >
      <BetterTouchableOpacity
        activeOpacity={1}
        accessibilityLabel={spokenPrice(loc('season_pass_coin_catch_up_button'), coinCatchUpCost)}
        onPress={onCatchUpPressed}
        style={styles.area}
      >
        <Piece face={NeutralColors.white} back={SeasonSaleColors.panelBack} depth={3} radius={15}>
          <View style={styles.price}>
            <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
            <Animated.Text allowFontScaling={false} style={styles.number}>
              {numberText(coinCatchUpCost)}
            </Animated.Text>
          </View>
        </Piece>
      </BetterTouchableOpacity>
    </Animated.View>
  );
});
/** At least. */
const kRowsInView = 3;

const step = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 160, isInteraction: false, useNativeDriver: true });

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', minWidth: 66, height: 44 },
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minWidth: 66,
    height: 28,
    paddingHorizontal: 9,
  },
  coin: { width: 18, height: 18 },
  number: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 20, color: PrimaryColors.denim },
});
