import { StyleSheet, View } from 'react-native';
import { spacing } from '@/ui/theme/tokens';
import { BreakablePart } from './BreakablePart';
import { LuckyLetter } from './LuckyLetter';
import { SpokenLanguage } from './SpokenLanguage';
import { StoreList } from './StoreList';
import './texts/startTexts';

/** Shows developers that the app's foundations carry. */
export const StartPage = () => (
  <View style={styles.page}>
    <LuckyLetter />
    <SpokenLanguage />
    <BreakablePart />
    <StoreList />
  </View>
);

const styles = StyleSheet.create({
  page: { gap: spacing.cardGap },
});
