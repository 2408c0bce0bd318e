import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { SkuDifferentiationTaxonomy } from '@/features/games-list';
import { easings } from '@/ui/animation/easings';
import { between } from '@/ui/animation/between';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { spokenNews } from '@/ui/controls/NewsDot';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { rewardDrawerColors } from './rewardDrawerColors';
import { RewardDrawerState } from './RewardDrawerState';

interface RewardDrawerButtonProps {
  onPress: () => unknown;
  ref?: Ref<AnchorHandle> | undefined;
}

export const kRewardDrawerButtonHeight = 40;
const kTurn = 400;
const turning = { duration: kTurn, easing: easings.outCubic };

/** The drawer's lower edge, which opens and closes it. Closed, it lies on the header as a part of it. */
export const RewardDrawerButton = observer(({ onPress, ref }: RewardDrawerButtonProps) => {
  const store = DependencyContainer.get(ScreenStoreTypes.RewardDrawer);
  const isOpen = store.drawerState === RewardDrawerState.Opening || store.drawerState === RewardDrawerState.Open;
  const turn = useAnimatedToggle(isOpen, turning);
  const { headerGradientStart, headerGradientEnd } = rewardDrawerColors();
  const press = () => {
    const stop = { shouldStartAnimation: false };
    DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.PulsingAnimationRewardsDrawer, stop);
    onPress();
  };
  useImperativeHandle(ref, () => ({ executeTooltip: press }));
  useMountEffect(() => {
    if (SkuUtils.isLrm2SeasonPassDisabled) SkuDifferentiationTaxonomy.trackRewardsButtonView();
  });
  return (
    <PulseAnimationWrapper
      eventKey={AppEvents.PulsingAnimationRewardsDrawer}
      pulseColor={NeutralColors.white}
      // As wide as the screen, it has room to grow only downwards.
      pulseDistanceScaleX={1}
      opacityStart={0.3}
      iterations={3}
    >
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        aria-label={loc('drawer_button_text_challenges')}
        aria-valuetext={spokenNews(store.badgeCount)}
        activeOpacity={0.85}
        debounceDuration={300}
        onPress={press}
        style={[styles.bar, store.isOut && { boxShadow: `0 4px 0 ${SkuUtils.getColours().deep}` }]}
      >
        {store.isOut && (
          <Gradient colors={[headerGradientStart, headerGradientEnd]} angle={90} useAngle style={styles.fill} />
        )}
        <Badge />
        <FittingText numberOfLines={1} style={styles.title}>
          {loc('drawer_button_text_challenges')}
        </FittingText>
        <Animated.View style={{ transform: [{ scaleY: between(turn, 1, -1) }] }}>
          <Image source={Images.icon_drawer_down_arrow} style={styles.arrow} />
        </Animated.View>
      </BetterTouchableOpacity>
    </PulseAnimationWrapper>
  );
});

export const RewardDrawerButtonWithTooltip = withTooltip(RewardDrawerButton);

const Badge = observer(() => {
  const store = DependencyContainer.get(ScreenStoreTypes.RewardDrawer);
  const { shouldShowBadge, isBadgeVisible } = store;
  const shown = useAnimatedToggle(shouldShowBadge, turning);
  useEffect(() => {
    const timer = setTimeout(() => store.setBadgeVisible(shouldShowBadge), kTurn);
    return () => clearTimeout(timer);
  }, [store, shouldShowBadge]);
  if (!shouldShowBadge && !isBadgeVisible) return <View />;
  return <Animated.View style={[styles.badge, { opacity: shown, transform: [{ scale: shown }] }]} />;
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: kRewardDrawerButtonHeight,
    borderBottomLeftRadius: 14,
    borderBottomRightRadius: 14,
  },
  fill: { ...StyleSheet.absoluteFill, borderBottomLeftRadius: 14, borderBottomRightRadius: 14 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white },
  arrow: { width: 15, height: 10 },
  badge: {
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: NeutralColors.white,
    backgroundColor: PrimaryColors.sunflower,
  },
});
