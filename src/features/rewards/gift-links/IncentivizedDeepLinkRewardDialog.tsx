import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { CoinProductType, type PackageModel } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { FadeInView, FadeOutView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { Rays } from '@/ui/layout/Rays';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { AccentColors, Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import { MultiProductResultGrid } from '../cells/MultiProductResultGrid';

interface GiftProps {
  packageModel: PackageModel;
  packageName: string;
}

const gradient = { colors: [AccentColors.azure, AccentColors.merlot] };

/** A gift has come by a link. */
export const IncentivizedDeepLinkRewardDialog = observer((gift: GiftProps) => (
  <StandardOverlay
    backgroundGradientProps={gradient}
    logoContent={<Otto />}
    bannerText={loc('incentivized_deeplink_dialog_reward_title')}
    middleContent={<IncentivizedDeepLinkRewards {...gift} />}
    buttonText={loc('mystery_box_ok')}
  />
));

/** The light lies behind all that follows. */
const Otto = () => (
  <View>
    <View style={styles.rays}>
      <Rays radius={kRays} count={20} colour={semantic.reward} opacity={0.2} />
    </View>
    <Image source={Images.image_rewards} resizeMode="contain" style={styles.otto} />
  </View>
);

const kFrameSize = 150;
/** Milliseconds. */
const centre = { delay: 500, duration: 500 };
const name = { delay: 800, duration: 300 };
const burst = { delay: 1100, duration: 200 };
const kBurstDelay = 400;

const IncentivizedDeepLinkRewards = ({ packageModel, packageName }: GiftProps) => (
  <View style={styles.rewards}>
    <ZoomInView animationConfig={centre} style={styles.centre}>
      {!isMotionReduced() && (
        <FadeOutView animationConfig={burst} style={styles.burst}>
          <OverlayLottie source={particlesAnimation} delay={kBurstDelay} style={styles.fill} />
        </FadeOutView>
      )}
      {packageModel.firstProduct?.product_type === CoinProductType.ProfileFrame ? (
        <FramedPlayer goods={packageModel.firstProduct} size={kFrameSize} />
      ) : (
        <MultiProductResultGrid packageModel={packageModel} />
      )}
    </ZoomInView>
    <FadeInView animationConfig={name}>
      <Text style={styles.name}>{packageName}</Text>
    </FadeInView>
  </View>
);

const kBurst = 320;
const kRays = 560;

const styles = StyleSheet.create({
  otto: { width: 200, height: 150 },
  rewards: { alignItems: 'center' },
  rays: { position: 'absolute', top: '50%', left: '50%', marginTop: -kRays, marginLeft: -kRays },
  centre: { alignItems: 'center', justifyContent: 'center' },
  burst: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: kBurst,
    height: kBurst,
    marginTop: -kBurst / 2,
    marginLeft: -kBurst / 2,
    pointerEvents: 'none',
  },
  fill: { width: '100%', height: '100%' },
  name: { ...Fonts.label1, maxWidth: 300, marginTop: 16, textAlign: 'center', color: NeutralColors.white },
});
