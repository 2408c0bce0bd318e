import { StyleSheet, type ViewProps } from 'react-native';
import { Card } from '@/ui/controls/cards';

/** On tablets cards and all else are no wider. */
export const kStoreCardWidth = 720;

/** A card of the store: as wide as the screen, until that would be too wide. Its content reaches to the edges. */
export const StoreCard = ({ style, ...props }: ViewProps) => <Card {...props} style={[styles.card, style]} />;

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: kStoreCardWidth, alignSelf: 'center', marginTop: 0, marginBottom: 14, padding: 0 },
});
