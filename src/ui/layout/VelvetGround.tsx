import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { SkuUtils } from '../edition/SkuUtils';
import { StyleCache } from '../theme/StyleCache';

/** Fills its parent with the edition's velvet: lit in the middle, with letter tiles that fall along both sides. */
export const VelvetGround = () => {
  const { raised, velvet } = SkuUtils.getColours();
  return (
    <View style={[styles.fill, grounds.getOrCreateStyle(raised[0], velvet[0], velvet[1]).ground]}>
      <Image source={Images.bg_tablet_stage} style={styles.tiles} />
    </View>
  );
};

const grounds = new StyleCache((light: string, top: string, bottom: string) =>
  StyleSheet.create({
    ground: { backgroundImage: `radial-gradient(circle at 50% 44%, ${light} -30%, ${top} 50%, ${bottom} 100%)` },
  }),
);

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  tiles: { width: '100%', height: '100%', resizeMode: 'cover' },
});
