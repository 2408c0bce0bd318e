import { StyleSheet, type ViewStyle } from 'react-native';
import { boxShadows, radii, spacing } from '@/ui/theme/tokens';

/** What the cells of all events have in common. */
export class GameEventsHelpers {
  /** A cell is a card. In the carousel its page leaves room around it. */
  static rootStyle = (isOnEventsTab: boolean): ViewStyle => (isOnEventsTab ? styles.cardInList : styles.card);
}

const card = {
  marginHorizontal: spacing.listSide,
  borderRadius: radii.card,
  boxShadow: boxShadows.card,
  overflow: 'hidden',
} as const;

const styles = StyleSheet.create({
  card,
  cardInList: { ...card, marginTop: spacing.cardGap },
});
