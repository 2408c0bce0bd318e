import { StyleSheet, View } from 'react-native';
import { SkuUtils } from '../../edition/SkuUtils';
import { Gradient } from '../../layout/Gradient';
import { Rays } from '../../layout/Rays';
import { HexOpacity } from '../../theme/colourHelpers';
import { NeutralColors } from '../../theme/tokens';

const kRadius = 310;

const white = (opacity: number) => NeutralColors.white + HexOpacity(opacity);

/**
 * What a dialog's header shows that brings no picture: the edition's colours, unless it has some of its own, and rays that
 * fan out behind the art.
 */
export const DialogHeaderBackdrop = ({ colors }: { colors?: readonly string[] }) => {
  const { hero, heroVeil } = SkuUtils.getColours();
  return (
    <View style={styles.backdrop}>
      <Gradient colors={colors ?? hero} end={{ x: 1, y: 0.6 }} style={StyleSheet.absoluteFill} />
      {heroVeil && !colors && <View style={[StyleSheet.absoluteFill, { backgroundColor: heroVeil }]} />}
      <View style={styles.glow} />
      <View style={styles.rays}>
        <Rays radius={kRadius} count={18} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  glow: {
    ...StyleSheet.absoluteFill,
    backgroundImage: `radial-gradient(circle at 50% 10%, ${white(0.24)}, ${white(0)} 46%)`,
  },
  rays: { position: 'absolute', left: '50%', top: 25 - kRadius, marginLeft: -kRadius },
});
