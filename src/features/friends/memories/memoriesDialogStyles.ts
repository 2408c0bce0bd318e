import { StyleSheet } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { MomentColors } from '../featureColours';
import { kLogoFall } from './memoriesAnimationSet';

/** A tablet shows the memory as wide as a phone does. */
const kColumn = 390;
const kLowScreen = 740;
/** How far texts grow: the photos keep their room. */
export const kLargestText = 1.2;
const middle = { width: 358, height: 254 };

/** What follows from the size of the screen. */
export function memoriesLayout() {
  const width = Math.min(ScreenSize.windowWidth(), kColumn);
  const height = ScreenSize.windowHeight();
  const isLow = height < kLowScreen;
  const scale = Math.min(isLow ? 0.8 : 1, width / middle.width, height / kLowScreen);
  const text = { textAlign: 'center', color: NeutralColors.white } as const;
  const titleSize = Math.min(width * 0.085, 36);
  const subtitleSize = Math.min(width * 0.05, 24);
  return {
    logo: { width: isLow ? 232 : 290, height: isLow ? 48 : 60 },
    /** Where the logo does not fall it begins where it would land. */
    logoPlace: {
      marginTop: (isLow ? 14 : 32) - (isMotionReduced() ? 0 : kLogoFall),
      marginBottom: (isLow ? 10 : 20) + (isMotionReduced() ? 0 : kLogoFall),
    },
    title: {
      ...text,
      fontFamily: FontNames.museo900,
      fontSize: titleSize,
      lineHeight: titleSize * 1.15,
      marginBottom: isLow ? 14 : 36,
    },
    /** What is shrunk keeps its place in the layout otherwise. */
    middlePlace: { width: middle.width * scale, height: middle.height * scale },
    middle: {
      ...middle,
      marginLeft: (middle.width * (scale - 1)) / 2,
      marginTop: (middle.height * (scale - 1)) / 2,
      transform: [{ scale }],
    },
    subtitle: {
      ...text,
      fontFamily: FontNames.museo300,
      fontSize: subtitleSize,
      lineHeight: subtitleSize * 1.3,
      marginTop: isLow ? 24 : 48,
      maxWidth: Math.min(width - 40, 300),
    },
    buttonHeight: isLow ? 46 : 52,
    buttonText: { fontFamily: FontNames.museo700, fontSize: Math.min(width * 0.056, 22) },
    linkText: { ...text, fontFamily: FontNames.museo500, fontSize: Math.min(width * 0.05, 22) },
  } as const;
}

const light = (colour: string) => ({ backgroundImage: `radial-gradient(circle at 50% 43%, ${colour}, #ffffff00 48%)` });
export const lightStyles = StyleSheet.create({
  nostalgic: light(MomentColors.nostalgicLight),
  rivalry: light(MomentColors.rivalryLight),
});

const photo = { position: 'absolute', width: 130, height: 150 } as const;

export const dialogStyles = StyleSheet.create({
  screen: { flex: 1, width: '100%', height: '100%' },
  light: StyleSheet.absoluteFill,
  column: { flex: 1, width: '100%', maxWidth: kColumn, alignSelf: 'center' },
  content: { flex: 1, alignItems: 'center', paddingHorizontal: 16 },
  badge: { alignSelf: 'center' },
  behind: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  behindImage: { position: 'absolute' },
  rays: { position: 'absolute', width: 438, height: 438, opacity: 0.3 },
  confetti: { position: 'absolute', width: 375, height: 200 },
  buttons: { marginTop: 'auto', alignItems: 'center', paddingBottom: 14 },
  link: { minWidth: 120, minHeight: 44, marginTop: 10, alignItems: 'center', justifyContent: 'center' },
  faintPhotos: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  topPhoto: { ...photo, top: 96, left: -46, transform: [{ rotate: '-14deg' }, { scale: 0.72 }] },
  rightPhoto: { ...photo, top: 170, right: -44, transform: [{ rotate: '12deg' }, { scale: 0.8 }] },
  leftPhoto: { ...photo, bottom: 134, left: -52, transform: [{ rotate: '10deg' }, { scale: 0.78 }] },
  bottomPhoto: { ...photo, bottom: 54, right: -40, transform: [{ rotate: '-10deg' }, { scale: 0.7 }] },
});
