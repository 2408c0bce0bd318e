import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { Animated, Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii, semantic } from '@/ui/theme/tokens';
import { GuildLine } from '../controls/GuildLine';
import { GuildsIcon } from '../controls/GuildsIcon';
import { nameOf } from '../controls/guildTexts';
import { ClubSurfaceColors, GuildOneClickJoinColors } from '../featureColours';
import type { GuildModel } from '../models/GuildModel';
import { GuildsIconSize } from '../models/GuildsUtils';
import { twinkles } from './twinkles';

interface OneClickJoinProps {
  readonly style?: StyleProp<ViewStyle>;
  /** Called when the card comes into view. */
  readonly onView?: (guildId: string) => unknown;
  /** Called before the player joins. */
  readonly onPress?: (guildId: string) => unknown;
  /** The ribbon is there at once, and nothing pulses: the card is one of several that move by themselves. */
  readonly hideAnimation?: boolean;
  /** In the height of home's carousel. */
  readonly isLow?: boolean;
}

/** Joins the first open club that suits the player, in one press. */
export const GuildOneClickJoinCell = observer(function GuildOneClickJoinCell(props: OneClickJoinProps) {
  const { style, onPress, hideAnimation = false, isLow = false } = props;
  const guildsUIStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const { firstOpenRecommendation: guild } = guildsUIStore;
  const entry = useEntry(props, guild?.guildId);
  if (!guild) return null;
  const join = () => {
    onPress?.(guild.guildId);
    return guildsUIStore.joinAtOnce(guild);
  };
  return (
    <BetterTouchableOpacity
      activeOpacity={0.9}
      accessible={false}
      accessibilityRole="none"
      onPress={join}
      style={style}
    >
      <Gradient
        colors={[GuildOneClickJoinColors.gradientStart, GuildOneClickJoinColors.gradientEnd]}
        end={{ x: 1, y: 0.4 }}
        style={[styles.card, isLow && styles.lowCard]}
      >
        <ClubPicture guild={guild} isLow={isLow} />
        <Animated.View
          style={[
            styles.ribbonPlace,
            isLow && styles.lowRibbon,
            !hideAnimation && { transform: [{ translateX: between(entry, -kRibbonWidth, 0) }] },
          ]}
        >
          <Ribbon />
        </Animated.View>
        <View style={styles.texts}>
          <FittingText
            numberOfLines={1}
            minimumFontScale={0.7}
            maxFontSizeMultiplier={1.1}
            style={[styles.name, isLow && styles.lowName]}
          >
            {nameOf(guild)}
          </FittingText>
          <GuildLine guild={guild} textStyle={[styles.line, isLow && styles.lowLine]} />
          <PulseAnimationWrapper
            eventKey={hideAnimation ? '' : AppEvents.PulsingAnimationGuildOneClickJoin}
            pulseColor={NeutralColors.white}
            pulseDistanceScaleX={1.3}
            pulseDistanceScaleY={1.6}
            iterations={3}
            style={isLow ? styles.lowButton : styles.buttonPlace}
          >
            <JoinButton guild={guild} isLow={isLow} onPress={join} />
          </PulseAnimationWrapper>
        </View>
      </Gradient>
    </BetterTouchableOpacity>
  );
});

interface PartProps {
  readonly guild: GuildModel;
  readonly isLow: boolean;
}

const ClubPicture = observer(function ClubPicture({ guild, isLow }: PartProps) {
  // The button may reach below the shield.
  const isNarrow = useIsNarrow();
  const usual = isLow ? 84 : 96;
  return (
    <>
      <View style={[styles.rays, isLow && styles.lowRays, isNarrow && styles.narrowRays]}>
        <Rays radius={kRays} count={18} colour={ClubSurfaceColors.light} opacity={0.22} />
      </View>
      <View style={[styles.icon, isLow && styles.lowIcon, isNarrow && styles.narrowIcon]}>
        <GuildsIcon
          name={guild.guildIcon}
          size={GuildsIconSize.Medium}
          tier={guild.tier}
          iconSideLength={isNarrow ? kNarrowShield : usual}
        />
        {!isMotionReduced() && <OverlayLottie source={twinkles} loop style={styles.twinkles} />}
      </View>
    </>
  );
});

const Ribbon = () => (
  <Gradient colors={ClubSurfaceColors.ribbon} style={styles.ribbon}>
    <FittingText numberOfLines={1} minimumFontScale={0.5} maxFontSizeMultiplier={1} style={styles.ribbonText}>
      {loc('guilds_recommended')}
    </FittingText>
  </Gradient>
);

interface JoinButtonProps extends PartProps {
  readonly onPress: () => unknown;
}

/** With the coins that a first club brings. */
const JoinButton = observer(function JoinButton({ guild, isLow, onPress }: JoinButtonProps) {
  const { joinCoinReward, joining } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const isBusy = joining.isUnderWay(guild);
  return (
    <StandardGradientButton
      accessibilityLabel={`${loc('guilds_one_click_join_cta')}, ${nameOf(guild)}`}
      buttonStyle={whiteButton}
      height={isLow ? 30 : 42}
      shadowHeight={isLow ? 3 : 4}
      paddingHorizontal={isLow ? 14 : 18}
      onPress={onPress}
    >
      <FittingText
        numberOfLines={1}
        maxFontSizeMultiplier={1.1}
        style={[styles.cta, isLow && styles.lowCta, isBusy && styles.hidden]}
      >
        {loc('guilds_one_click_join_cta')}
      </FittingText>
      {isBusy && <LoadingSpinner style={styles.spinner} />}
      {joinCoinReward > 0 && (
        <View style={[styles.reward, isBusy && styles.hidden]}>
          <Image source={Images.icon_coin_small} style={styles.coin} />
          <FittingText style={styles.coins}>+{joinCoinReward}</FittingText>
        </View>
      )}
    </StandardGradientButton>
  );
});

const kSlide = 600;

/** Each time that the player comes to the screen, the ribbon slides in and the button asks to be pressed. */
function useEntry({ hideAnimation, onView }: OneClickJoinProps, guildId: string | undefined): Animated.Value {
  const [progress] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0));
  const appear = useCallback(() => {
    if (!guildId) return undefined;
    onView?.(guildId);
    if (hideAnimation || isMotionReduced()) return undefined;
    const pulse = (shouldStartAnimation: boolean) =>
      DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(AppEvents.PulsingAnimationGuildOneClickJoin, {
        shouldStartAnimation,
      });
    progress.setValue(0);
    const slide = { toValue: 1, duration: kSlide, easing: easings.outCubic, useNativeDriver: true };
    Animated.timing(progress, slide).start();
    const timer = setTimeout(() => pulse(true), kSlide + kSecondInMillis);
    return () => {
      clearTimeout(timer);
      progress.stopAnimation();
      pulse(false);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- only another club appears
  }, [guildId, hideAnimation]);
  useFocusEffect(appear);
  return progress;
}

const whiteButton = {
  fontColor: semantic.actOnPaper,
  gradientTopColor: NeutralColors.white,
  gradientBottomColor: NeutralColors.white,
  shadowColor: semantic.whiteButtonBack,
};

const kRays = 200;
const kNarrowShield = 78;
const kRibbonWidth = 150;

const styles = StyleSheet.create({
  card: {
    minHeight: 178,
    paddingTop: 44,
    paddingBottom: 18,
    paddingLeft: 18,
    borderRadius: radii.card,
    overflow: 'hidden',
    boxShadow: `0 4px 0 ${ClubSurfaceColors.oneTapBack}, inset 0 2px 0 #FFFFFF47`,
  },
  lowCard: { flex: 1, minHeight: 0, paddingTop: 33, paddingBottom: 8 },
  rays: { position: 'absolute', right: 70 - kRays, top: 85 - kRays, pointerEvents: 'none' },
  lowRays: { top: 66 - kRays },
  narrowRays: { top: 52 - kRays },
  icon: { position: 'absolute', right: 22, top: 32 },
  lowIcon: { top: 24 },
  narrowIcon: { top: 12 },
  twinkles: { position: 'absolute', left: -12, right: -12, top: -10, bottom: -10, pointerEvents: 'none' },
  ribbonPlace: { position: 'absolute', left: 0, top: 12 },
  lowRibbon: { top: 8 },
  ribbon: {
    maxWidth: kRibbonWidth,
    height: 24,
    justifyContent: 'center',
    paddingLeft: 18,
    paddingRight: 14,
    borderTopRightRadius: 12,
    borderBottomRightRadius: 12,
  },
  ribbonText: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: semantic.textOnReward },
  texts: { marginRight: 132, alignItems: 'flex-start' },
  name: { fontFamily: FontNames.museo900, fontSize: 25, lineHeight: 29, color: NeutralColors.white },
  line: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 26, color: NeutralColors.white },
  lowName: { fontSize: 21, lineHeight: 25 },
  lowLine: { fontSize: 15, lineHeight: 20 },
  buttonPlace: { marginTop: 10 },
  lowButton: { marginTop: 4 },
  cta: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24, color: semantic.actOnPaper },
  lowCta: { fontSize: 15, lineHeight: 20 },
  hidden: { opacity: 0 },
  spinner: { position: 'absolute', width: 24, height: 24 },
  reward: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 28,
    marginLeft: 10,
    marginRight: -10,
    paddingHorizontal: 8,
    borderRadius: 14,
    backgroundColor: semantic.rewardLight,
  },
  coin: { width: 21, height: 21 },
  coins: { fontFamily: FontNames.museo700, fontSize: 16, color: semantic.textOnReward },
});
