/*
 * Shows the number a memory is about on a badge, with a word for what it counts underneath. The
 * number comes from the memory that useMemory returns, while the picture, the word and the text
 * style can be set by the parent. With reduced motion the count starts at its final value, so
 * nothing is seen to move.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, type ImageSourcePropType, type StyleProp, type TextStyle } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { CountingText } from '@/ui/progress/CountingText';
import { FontNames } from '@/ui/theme/tokens';
import { MomentColors } from '../featureColours';
import { useMemory } from './useMemory';

interface MemoriesBadgeMetricProps {
  /** What is counted. */
  readonly title: string;
  readonly imageBackground?: ImageSourcePropType | undefined;
  /**
   * Goes to both the figure and the title, after their own styles, so it wins over them.
   */
  readonly textStyle?: StyleProp<TextStyle>;
}

/** The figure of the memory. It counts up once the photos have landed, or stands there from the start with less motion. */
export const MemoriesBadgeMetric = observer(function MemoriesBadgeMetric({
  title,
  imageBackground = Images.badge_flashback,
  textStyle,
}: MemoriesBadgeMetricProps) {
  // With a figure of 12 the text counts from 0 to 12. It waits 2000 and runs for 1200, so 12 is
  // reached at 3200.
  const { rivalry_stat } = useMemory();
  return (
    <ImageBackground source={imageBackground} style={styles.badge}>
      <CountingText
        from={isMotionReduced() ? rivalry_stat : 0}
        to={rivalry_stat}
        format={numberText}
        duration={1200}
        delay={2000}
        maxFontSizeMultiplier={1}
        textStyle={[styles.figure, textStyle]}
      />
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1} minimumFontScale={0.6} style={[styles.title, textStyle]}>
        {title}
      </FittingText>
    </ImageBackground>
  );
});

/**
 * The badge has a fixed size, and the padding leaves 168 - 40 = 128 points for the text, so
 * neither text grows with the system's text size. The negative margin pulls the badge up over what
 * stands above it. Tabular digits are equally wide, which keeps the figure from trembling as it
 * counts.
 */
const styles = StyleSheet.create({
  badge: { width: 168, height: 106, marginTop: -40, paddingTop: 15, paddingHorizontal: 20, alignItems: 'center' },
  figure: {
    fontFamily: FontNames.museo900,
    fontSize: 42,
    lineHeight: 44,
    color: MomentColors.goldText,
    fontVariant: ['tabular-nums'],
  },
  title: {
    maxWidth: '100%',
    fontFamily: FontNames.museo700,
    fontSize: 16,
    lineHeight: 20,
    textAlign: 'center',
    color: MomentColors.goldText,
  },
});
