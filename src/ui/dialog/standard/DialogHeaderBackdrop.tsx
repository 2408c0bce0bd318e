import { StyleSheet, View } from 'react-native';
import { AppInfoService } from '@/core/build/AppInfoService';
import { Gradient } from '../../layout/Gradient';
import { Rays } from '../../layout/Rays';
import { editions } from '../../theme/tokens';

const kRadius = 310;

/** What a dialog's header shows that brings no picture: the edition's colours, and rays that fan out behind the art. */
export const DialogHeaderBackdrop = () => {
  const { hero, heroVeil } = editions[AppInfoService.skuShortHand() ?? 'lrm3'];
  return (
    <View style={styles.backdrop}>
      <Gradient colors={hero} end={{ x: 1, y: 0.6 }} style={StyleSheet.absoluteFill} />
      {heroVeil && <View style={[StyleSheet.absoluteFill, { backgroundColor: heroVeil }]} />}
      <View style={styles.glow} />
      <View style={styles.rays}>
        <Rays radius={kRadius} count={18} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  glow: { ...StyleSheet.absoluteFill, backgroundImage: 'radial-gradient(circle at 50% 10%, #FFFFFF3D, #FFFFFF00 46%)' },
  rays: { position: 'absolute', left: '50%', top: 25 - kRadius, marginLeft: -kRadius },
});
