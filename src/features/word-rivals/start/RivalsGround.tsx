import { StyleSheet, View } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { RivalsStartColors } from '../featureColours';

const kRadius = 500;
/** Beyond the corners of any screen. */
const kReach = 1600;

/** The player's side and the rival's, parted by a slanting line through the place where they meet. */
export const RivalsGround = () => (
  <View style={styles.screen}>
    <Gradient colors={RivalsStartColors.ownSide} style={StyleSheet.absoluteFill} />
    <View style={styles.middle}>
      <View style={styles.slant}>
        <Gradient colors={RivalsStartColors.rivalSide} locations={[0.4, 0.6]} style={styles.rivalSide} />
        <Gradient colors={RivalsStartColors.line} locations={[0.4, 0.6]} style={styles.line} />
      </View>
      <View style={styles.rays}>
        <Rays radius={kRadius} count={18} opacity={0.12} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  middle: { position: 'absolute', left: '50%', top: '36%' },
  slant: { position: 'absolute', width: 0, height: 0, transform: [{ rotate: '15deg' }] },
  rivalSide: { position: 'absolute', left: 0, top: -kReach / 2, width: kReach, height: kReach },
  line: { position: 'absolute', left: -2.5, top: -kReach / 2, width: 5, height: kReach },
  rays: { position: 'absolute', left: -kRadius, top: -kRadius },
});
