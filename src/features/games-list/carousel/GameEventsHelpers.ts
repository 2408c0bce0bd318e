import { StyleSheet, type ViewStyle } from 'react-native';
import { boxShadows, radii, spacing } from '@/ui/theme/tokens';

/** What the cells of all events have in common. */
export class GameEventsHelpers {
  /** A cell is a card on the events tab, and fills its page in the carousel. */
  static rootStyle = (isOnEventsTab: boolean): ViewStyle | undefined => (isOnEventsTab ? styles.card : undefined);
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.listSide,
    marginTop: spacing.cardGap,
    borderRadius: radii.card,
    boxShadow: boxShadows.velvet,
    overflow: 'hidden',
  },
});
