import { StyleSheet } from 'react-native';
import { Gradient } from '../layout/Gradient';
import { semantic } from '../theme/tokens';

interface GoalFillProps {
  /** From the left to the right end. */
  colors?: readonly string[];
}

/** What fills a bar towards a goal. */
export const GoalFill = ({ colors = semantic.progressFill }: GoalFillProps) => (
  <Gradient colors={colors} end={{ x: 1, y: 0 }} style={styles.fill} />
);

const styles = StyleSheet.create({
  fill: {
    flex: 1,
    borderRadius: 12.5,
    boxShadow: 'inset 0 2px 0 rgba(255,255,255,0.35), inset 0 -2px 0 rgba(150,30,20,0.2)',
  },
});
