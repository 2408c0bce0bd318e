/*
 * Draws the one-line plates that go with the flying trophies; the boost's line is the same plate
 * with another gradient and a bolt at its left end. The sizes exported here also lay out the
 * column of lines elsewhere, so plate and column change together.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { ClubTrophyColors } from '../../featureColours';

interface TrophyHudDetailTextProps {
  text: string;
  /**
   * Plain lines leave it out and get the detail gradient.
   */
  gradient?: { readonly startColor: string; readonly endColor: string };
}

/** One line over the trophies. */
export const TrophyHudDetailText = ({
  text,
  gradient: { startColor, endColor } = ClubTrophyColors.clubTrophyHudDetailGradient,
}: TrophyHudDetailTextProps) => (
  <Gradient colors={[startColor, endColor]} style={styles.plate}>
    <FittingText numberOfLines={1} minimumFontScale={0.7} maxFontSizeMultiplier={1.1} style={styles.text}>
      {text}
    </FittingText>
  </Gradient>
);

/** What the club's boost adds. */
export const TrophyHudBoostText = ({ text }: { text: string }) => (
  <View style={styles.boost}>
    <TrophyHudDetailText text={text} gradient={ClubTrophyColors.clubTrophyHudBoostGradient} />
    <Image source={Images.icon_trophy_boost} style={styles.bolt} />
  </View>
);

/**
 * The widest a plate may be, and the width of the column in `AwardView`. Longer text may shrink to
 * 0.7 of its size, from 15 to 10.5.
 */
export const kTextWidth = 175;
/**
 * Half of it, 13, is the corner radius, which makes the plate's ends round. Three lines with their
 * gaps take 3 × 26 + 2 × 3 = 84.
 */
export const kLineHeight = 26;
export const kLineGap = 3;

/**
 * The bolt is placed absolutely and hangs 19 points out to the left, so it takes no room from the
 * text.
 */
const styles = StyleSheet.create({
  plate: {
    alignSelf: 'center',
    justifyContent: 'center',
    maxWidth: kTextWidth,
    height: kLineHeight,
    paddingHorizontal: 12,
    borderRadius: kLineHeight / 2,
  },
  text: {
    fontFamily: FontNames.museo700,
    fontSize: 15,
    lineHeight: 19,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  boost: { alignSelf: 'center' },
  bolt: { position: 'absolute', left: -19, top: -4, width: 32, height: 32 },
});
