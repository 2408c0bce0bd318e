/*
 * Draws the full-screen stage on which rewards show: a radial sky at the back, a title that fades
 * in, a scene, and coloured water that holds the content below. The layers are siblings, so their
 * order decides what lies on top and what gets a touch. The press area comes right after the sky,
 * and the header and the box-none containers let touches fall through to it. The stage keeps no
 * state of its own; callers change it through the props.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { spokenLabel } from '@/core/text/spokenLabel';
import { FadeInView } from '@/ui/animation/fadeViews';
import { PressArea } from '@/ui/controls/PressArea';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { shadeColor } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { Fonts, FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { type SeasonGradient, SeasonPassTheme, type SeasonThemeConfig } from '../models/SeasonTheme';
import { plainWater } from '../path/groundColours';
import { kEdgeHeight, WaterEdge } from '../path/WaterEdge';

interface RewardsStageProps {
  title: string;
  /**
   * Without it the header has the title alone.
   */
  subtitle?: string | undefined;
  /** In place of the usual light. */
  sky?: ReactNode;
  /** In place of the season's. */
  water?: SeasonGradient | undefined;
  /** Stands on the water, or above it. */
  scene: ReactNode;
  /** Anywhere but on a button. */
  onTap?: (() => unknown) | undefined;
  /** Lies in the water. */
  children?: ReactNode;
}

/**
 * Made once out here, so that each render hands over the same object.
 */
const titleFade = { duration: 500 };

/** The sky over the season's water: what players have got shows there. */
export const RewardsStage = observer(function RewardsStage({
  children,
  onTap,
  scene,
  sky,
  subtitle,
  title,
  water,
}: RewardsStageProps) {
  // Three tones make the sky: raised[0] in the middle of the light, velvet[0] around it and
  // velvet[1] at the rim.
  const { raised, velvet } = SkuUtils.getColours();
  // The header moves down by the top inset. The content keeps at least 24 free below it: a bottom
  // inset of 0 gives max(0, 12) + 12 = 24, one of 34 gives 46.
  const { top, bottom } = DeviceInfoService.safeArea();
  useAnnouncement(spokenLabel(title, subtitle));
  return (
    <View style={[styles.stage, skies.getOrCreateStyle(raised[0], velvet[0], velvet[1]).sky]}>
      {sky}
      <PressArea onPress={() => onTap?.()} style={StyleSheet.absoluteFill} />
      <FadeInView pointerEvents="none" animationConfig={titleFade} style={[styles.header, { marginTop: top }]}>
        <FittingText role="heading" numberOfLines={2} minimumFontScale={0.6} style={styles.title}>
          {title}
        </FittingText>
        {subtitle !== undefined && (
          <FittingText numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </FittingText>
        )}
      </FadeInView>
      <View pointerEvents="box-none" style={styles.scene}>
        {scene}
      </View>
      <View pointerEvents="box-none" style={[styles.under, { paddingBottom: Math.max(bottom, 12) + 12 }]}>
        <Water colours={water} />
        <View pointerEvents="box-none" style={styles.column}>
          {children}
        </View>
      </View>
    </View>
  );
});

/** What lies in the water is white. A light season has its buttons' colour for that. */
function waterUnderText(theme: SeasonThemeConfig | undefined): SeasonGradient {
  // Any theme but the light one ends here, and so does a missing theme, which gets the plain
  // water.
  if (theme?.theme !== SeasonPassTheme.Light) return theme?.rewardsLockedGradientColor ?? plainWater;
  const { pglSolidColor: colour } = theme;
  // The gradient runs from the buttons' colour to a darker shade of it. A light theme without that
  // colour falls back to the plain water.
  return colour ? { start: colour, end: shadeColor(colour, kDepth) } : plainWater;
}
/** In per cent of lightness. */
const kDepth = -45;

/**
 * Stands first in its container and takes no touches, so it lies behind the content and never
 * blocks a button.
 */
const Water = observer(function Water({ colours }: { colours: SeasonGradient | undefined }) {
  const theme = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig;
  // Colours from the caller replace the season's as a pair; the two are not mixed.
  const { end, start } = colours ?? waterUnderText(theme);
  return (
    <View style={styles.water}>
      <View style={styles.edge}>
        <WaterEdge foam={start} water={start} />
      </View>
      <Gradient colors={[start, end]} style={StyleSheet.absoluteFill} />
    </View>
  );
});

/** On tablets the content keeps about a phone's width. */
export const kColumnWidth = 430;

/**
 * The light is centred at 27 per cent of the height, where the scene stands, and has reached the
 * rim's colour at 60 per cent.
 */
const skies = new StyleCache((light: string, middle: string, edge: string) =>
  StyleSheet.create({
    sky: { backgroundImage: `radial-gradient(circle at 50% 27%, ${light} 0%, ${middle} 34%, ${edge} 60%)` },
  }),
);

/**
 * The water takes at least 38 per cent of the height, and more if its content needs it; the scene
 * gets what is left. The edge reaches one point down into the water, so that no gap shows between
 * them.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, overflow: 'hidden' },
  /** Light from the scene lies behind it. */
  header: { alignItems: 'center', minHeight: 68, paddingTop: 24, paddingHorizontal: 20, zIndex: 1 },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: 30,
    lineHeight: 36,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  subtitle: { ...Fonts.label2, marginTop: 2, textAlign: 'center', color: semantic.textOnVelvet },
  scene: { flex: 1 },
  under: { minHeight: '38%' },
  water: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  edge: { position: 'absolute', top: 1 - kEdgeHeight },
  column: {
    flex: 1,
    justifyContent: 'space-between',
    paddingTop: 14,
    alignSelf: 'center',
    width: '100%',
    maxWidth: kColumnWidth,
  },
});
