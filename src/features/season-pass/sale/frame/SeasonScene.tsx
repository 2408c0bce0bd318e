import { observer } from 'mobx-react-lite';
import { type ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { adjustHexOpacity, shadeColor } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { semantic } from '@/ui/theme/tokens';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { plainWater } from '../../path/groundColours';
import { heroOf } from './seasonHero';

interface SeasonSceneProps {
  season: PersonalDooberEventChallengeModel | null | undefined;
  /** The width of the picture: all else follows from it. */
  width: number;
  /** Only the ground is left. */
  isPictureHidden?: boolean;
  /** Stands on the ground below the picture. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** What the season's hero stands on goes on below the picture. White texts can be read on it. */
export const groundOf = (season: SeasonSceneProps['season']) => {
  const top = season?.seasonPassThemeConfig.pglSolidColor ?? plainWater.start;
  return { top, bottom: shadeColor(top, -20), end: shadeColor(top, -70) };
};

/** The season's hero before the sky: what sells and announces a season begins with it. */
export const SeasonScene = observer(function SeasonScene({
  children,
  isPictureHidden = false,
  season,
  style,
  width,
}: SeasonSceneProps) {
  const { raised, velvet } = SkuUtils.getColours();
  const { bottom, top } = groundOf(season);
  if (isPictureHidden) {
    return (
      <View style={[styles.scene, style]}>
        <Gradient colors={[top, bottom]} style={[styles.ground, styles.alone]}>
          {children}
        </Gradient>
      </View>
    );
  }
  const hero = heroOf(season);
  return (
    <View style={[styles.scene, skies.getOrCreateStyle(raised[0], velvet[0]).sky, style]}>
      <View style={[styles.rays, { top: width * 0.3 - kRays }]}>
        <Rays radius={kRays} count={18} colour={semantic.reward} opacity={0.2} />
      </View>
      <Image
        source={hero ?? Images.image_season_otto}
        resizeMode="contain"
        style={{ width, height: width * kHeroShare, marginTop: width * kAbove }}
      />
      <Gradient
        colors={[adjustHexOpacity(top, 0), top, bottom]}
        locations={shore}
        style={[styles.ground, { marginTop: -width * kShore, paddingTop: width * kShore }]}
      >
        {children}
      </Gradient>
    </View>
  );
});

/** As shares of the picture's width: its height, and the sky above it. */
const kHeroShare = 232 / 390;
const kAbove = 0.046;
const kRays = 360;
/** The picture's lower edge goes over into the ground. */
const kShore = 0.07;
const shore = [0, 0.25, 1];

const skies = new StyleCache((light: string, edge: string) =>
  StyleSheet.create({ sky: { backgroundImage: `radial-gradient(circle at 50% 30%, ${light} 0%, ${edge} 52%)` } }),
);

const styles = StyleSheet.create({
  scene: { alignItems: 'center', overflow: 'hidden' },
  rays: { position: 'absolute', left: '50%', marginLeft: -kRays, pointerEvents: 'none' },
  ground: { alignSelf: 'stretch' },
  alone: { paddingTop: 16 },
});
