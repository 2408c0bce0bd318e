import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { RaysLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import './texts/turnTexts';

/** The player's keys count more from now on. */
export const SeasonPassBoostEarnedDialog = ({ boostPercent }: { boostPercent: number }) => (
  <StandardOverlay
    title={loc('season_pass_footer_title')}
    subtext={sprintf(loc('season_pass_boost_message'), `${boostPercent}%`)}
    buttonText={loc('season_pass_check_it_out')}
    secondaryButtonText={loc('season_pass_maybe_later')}
    middleContent={
      <View style={styles.whole}>
        <OverlayElementLottie source={RaysLottieData} loop={false} style={styles.layer} />
        <Image source={Images.season_pass_bonus_tag_white} style={styles.tag} />
        <OverlayLottie source={particlesAnimation} loop delay={500} style={styles.layer} />
        <FittingText numberOfLines={2} style={styles.text}>
          {`${boostPercent}% ${loc('season_pass_boost')}`}
        </FittingText>
      </View>
    }
  />
);

const kSize = 250;

const styles = StyleSheet.create({
  whole: { alignItems: 'center', justifyContent: 'center', width: kSize, height: kSize },
  layer: { position: 'absolute', width: kSize, height: kSize },
  tag: { position: 'absolute', width: 150, height: 150 },
  text: {
    width: 104,
    fontFamily: FontNames.museo700,
    fontSize: 25,
    lineHeight: 30,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
});
