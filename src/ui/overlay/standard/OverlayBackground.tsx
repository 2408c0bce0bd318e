import { StyleSheet, View } from 'react-native';
import { SkuUtils } from '../../edition/SkuUtils';
import { Gradient } from '../../layout/Gradient';
import { Rays } from '../../layout/Rays';
import { StyleCache } from '../../theme/StyleCache';
import { semantic } from '../../theme/tokens';
import type { StandardOverlayProps } from './StandardOverlayProps';

/** Large enough for the rays to end outside a tablet. */
const kRadius = 620;

/** What an overlay stands on: velvet in the edition's colour with light fanning out behind the middle, or a gradient. */
export const OverlayBackground = ({ gradient }: { gradient?: StandardOverlayProps['backgroundGradientProps'] }) => {
  if (gradient) return <Gradient {...gradient} style={styles.fill} />;
  const { accent, deep } = SkuUtils.getColours();
  return (
    <View style={[styles.fill, velvet.getOrCreateStyle(accent, deep).velvet]}>
      <View style={styles.rays}>
        <Rays radius={kRadius} count={20} colour={semantic.reward} opacity={0.16} />
      </View>
    </View>
  );
};

const velvet = new StyleCache((accent: string, deep: string) =>
  StyleSheet.create({
    velvet: {
      backgroundImage: `radial-gradient(circle at 50% 50%, ${accent}, ${deep} 42%, ${semantic.overlayNight} 90%)`,
    },
  }),
);

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  rays: { position: 'absolute', top: '50%', left: '50%', marginTop: -kRadius, marginLeft: -kRadius },
});
