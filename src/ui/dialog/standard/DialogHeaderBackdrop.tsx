import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Path, RadialGradient, Stop } from 'react-native-svg';
import { AppInfoService } from '@/core/build/AppInfoService';
import { Gradient } from '../../layout/Gradient';
import { editions, NeutralColors } from '../../theme/tokens';

const kRadius = 310;
const kRays = 18;

/** Every second slice of a circle around (0, 0). */
const rays = Array.from({ length: kRays }, (_, i) => {
  const corner = (turn: number) => `${Math.round(kRadius * Math.cos(turn))} ${Math.round(kRadius * Math.sin(turn))}`;
  const slice = (2 * Math.PI) / kRays;
  return `M0 0L${corner((i + 0.25) * slice)}L${corner((i + 0.75) * slice)}Z`;
}).join('');

/** What a dialog's header shows that brings no picture: the edition's colours, and rays that fan out behind the art. */
export const DialogHeaderBackdrop = () => {
  const { hero, heroVeil } = editions[AppInfoService.skuShortHand() ?? 'lrm3'];
  return (
    <View style={styles.backdrop}>
      <Gradient colors={hero} end={{ x: 1, y: 0.6 }} style={StyleSheet.absoluteFill} />
      {heroVeil && <View style={[StyleSheet.absoluteFill, { backgroundColor: heroVeil }]} />}
      <View style={styles.glow} />
      <View style={styles.rays}>
        <Svg width={2 * kRadius} height={2 * kRadius} viewBox={`${-kRadius} ${-kRadius} ${2 * kRadius} ${2 * kRadius}`}>
          <Defs>
            <RadialGradient id="ray" gradientUnits="userSpaceOnUse" cx="0" cy="0" r={kRadius}>
              <Stop offset="0.1" stopColor={NeutralColors.white} stopOpacity={0.1} />
              <Stop offset="0.85" stopColor={NeutralColors.white} stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Path d={rays} fill="url(#ray)" />
        </Svg>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  glow: { ...StyleSheet.absoluteFill, backgroundImage: 'radial-gradient(circle at 50% 10%, #FFFFFF3D, #FFFFFF00 46%)' },
  rays: { position: 'absolute', left: '50%', top: 25 - kRadius, marginLeft: -kRadius },
});
