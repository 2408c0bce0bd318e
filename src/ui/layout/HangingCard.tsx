import type { ReactNode, Ref } from 'react';
import { Animated, type HostInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnimationUtils } from '../animation/AnimationUtils';
import { TouchableScale } from '../controls/TouchableScale';
import { SkuUtils } from '../edition/SkuUtils';
import { radii, spacing, velvetShadows } from '../theme/tokens';
import { Gradient } from './Gradient';

/** In points. */
const kHeight = 66;
/** It lies on the header's lower edge: so much of it, and its back, over the list. */
const kOverList = 32;
const kTop = kOverList - kHeight;
/** What a screen makes room for, in its header and above its list. */
export const kHangingCardRoom = { overhang: -kTop - 6, cover: kOverList };
/** How far it gives way once the list has scrolled. */
const kRise = -20;

/** For the line above the card: it fades before the card rises over it. */
export const fadesUnderHangingCard = (scrollPosition: Animated.Value) => ({
  opacity: scrollPosition.interpolate({ inputRange: [100, 140], outputRange: [1, 0], extrapolate: 'clamp' }),
});

interface HangingCardProps {
  /** The card itself, for tours that point at it. */
  cellRef: Ref<HostInstance>;
  /** How far the list below it has been scrolled. */
  scrollPosition: Animated.Value;
  onPress: () => unknown;
  accessibilityLabel?: string | undefined;
  /** On the velvet. */
  children: ReactNode;
  /** What reaches beyond its edges. */
  above?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A card of velvet that hangs from a header over the list. All of it is one button. */
export const HangingCard = ({
  above,
  accessibilityLabel,
  cellRef,
  children,
  onPress,
  scrollPosition,
  style,
}: HangingCardProps) => {
  const { velvet, velvetBack } = SkuUtils.getColours();
  return (
    <Animated.View
      style={[styles.place, AnimationUtils.gameListHudScrollAnimation(scrollPosition, 'translateY', [0, 0, kRise])]}
    >
      <TouchableScale timeout={50} accessibilityLabel={accessibilityLabel} onPress={onPress}>
        <View ref={cellRef} collapsable={false}>
          <Gradient colors={velvet} style={[styles.card, { boxShadow: velvetShadows.card(velvetBack) }, style]}>
            {children}
          </Gradient>
          {above}
        </View>
      </TouchableScale>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: '100%',
    right: spacing.listSide,
    left: spacing.listSide,
    marginTop: kTop,
    height: kHeight,
  },
  card: { height: kHeight, borderRadius: radii.panel },
});
