import { StyleSheet, View } from 'react-native';
import { RewardsOverlay } from '../boxes/RewardsOverlay';
import { RewardsTitle } from '../boxes/pages/RewardsTitle';
import type { StageProps } from './LooksStage';

/** Velvet, for what players have won. */
export const VelvetStage = ({ children, scene, title }: StageProps) => (
  <RewardsOverlay>
    <RewardsTitle title={title} />
    <View pointerEvents="box-none" style={styles.scene}>
      {scene}
    </View>
    <View pointerEvents="box-none" style={styles.foot}>
      {children}
    </View>
  </RewardsOverlay>
);

const styles = StyleSheet.create({
  scene: { flex: 1, paddingTop: 12 },
  foot: { minHeight: '24%', paddingBottom: 24 },
});
