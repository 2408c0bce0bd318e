import { Animated, Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useDialogAnimatedValue } from '@/ui/dialog/animations/useDialogAnimatedValue';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { ThreeBenefitDialogAnimationValues as timing } from './animationValues';

interface BenefitRowProps {
  image: ImageSourcePropType;
  text: string;
  delay: number;
  maxFontSizeMultiplier: number | undefined;
}

/** It is there in half the time that it takes to be clear. */
const BenefitRow = ({ image, text, delay, maxFontSizeMultiplier }: BenefitRowProps) => {
  const duration = timing.benefitSlideInDuration;
  const distance = isMotionReduced() ? 0 : ScreenSize.screenWidth();
  const slide = { entryDelay: delay, entryDuration: duration, entryEasing: easings.outEase };
  const translateX = useDialogAnimatedValue(slide, distance, 0, false);
  const opacity = useDialogAnimatedValue({ entryDelay: delay, entryDuration: 2 * duration });
  return (
    <Animated.View style={[styles.row, { opacity, transform: [{ translateX }] }]}>
      <Image source={image} style={styles.image} />
      <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={styles.text}>
        {text}
      </Text>
    </Animated.View>
  );
};

interface AnimatedThreeBenefitDialogBodyProps {
  firstRowImage: ImageSourcePropType;
  firstRowText: string;
  secondRowImage: ImageSourcePropType;
  secondRowText: string;
  thirdRowImage: ImageSourcePropType;
  thirdRowText: string;
  /** How far the texts may grow with the size in the system's settings. */
  maxFontSizeMultiplier?: number | undefined;
}

/** What speaks for saying yes: three reasons that slide in one after another. */
export const AnimatedThreeBenefitDialogBody = (props: AnimatedThreeBenefitDialogBodyProps) => {
  const rows = [
    { image: props.firstRowImage, text: props.firstRowText, delay: timing.benefitOneSlideInDelay },
    { image: props.secondRowImage, text: props.secondRowText, delay: timing.benefitTwoSlideInDelay },
    { image: props.thirdRowImage, text: props.thirdRowText, delay: timing.benefitThreeSlideInDelay },
  ];
  return (
    <View style={styles.rows}>
      {rows.map(row => (
        <BenefitRow key={row.delay} {...row} maxFontSizeMultiplier={props.maxFontSizeMultiplier} />
      ))}
    </View>
  );
};

const size = DeviceInfoService.isSmallScreenDevice()
  ? { gap: 15, side: 17, image: 39, text: 16 }
  : { gap: 20, side: 25, image: 49, text: 19 };

const styles = StyleSheet.create({
  rows: { gap: size.gap, paddingHorizontal: size.side, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  image: { width: size.image, height: size.image, resizeMode: 'contain' },
  text: {
    flex: 1,
    fontFamily: FontNames.museo300,
    fontSize: size.text,
    lineHeight: Math.round(size.text * 1.3),
    color: NeutralColors.quillInk,
  },
});
