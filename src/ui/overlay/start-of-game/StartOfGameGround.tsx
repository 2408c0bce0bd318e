/*
 * Fills its parent with a radial gradient in the colours of the edition and lays faint rays over
 * it. Touches pass through, and whatever reaches past the edges is cut off.
 */
import { StyleSheet, View } from 'react-native';
import { SkuUtils } from '../../edition/SkuUtils';
import { Rays } from '../../layout/Rays';
import { StyleCache } from '../../theme/StyleCache';
import { semantic } from '../../theme/tokens';

/** Large enough for the rays to end outside a tablet. */
const kRadius = 650;

/** The edition's velvet, lit where the players meet. */
export const StartOfGameGround = () => {
  const { raised, velvet } = SkuUtils.getColours();
  return (
    <View style={[styles.fill, grounds.getOrCreateStyle(raised[1], velvet[0]).ground]}>
      <View style={styles.rays}>
        <Rays radius={kRadius} count={20} opacity={0.08} />
      </View>
    </View>
  );
};

/**
 * Both colours are parameters because they are known only when the component renders.
 */
const grounds = new StyleCache((light: string, middle: string) =>
  StyleSheet.create({
    ground: {
      backgroundImage: `radial-gradient(circle at 50% 36%, ${light}, ${middle} 46%, ${semantic.overlayNight} 100%)`,
    },
  }),
);

/**
 * The negative margins pull the rays back by one radius, so that a square of 1300 points has its
 * middle at 50% and 35%, close to the middle of the gradient.
 */
const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  rays: { position: 'absolute', top: '35%', left: '50%', marginTop: -kRadius, marginLeft: -kRadius },
});
