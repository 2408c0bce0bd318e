import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { spacing } from '@/ui/theme/tokens';
import { BreakablePart } from './BreakablePart';
import { LuckyLetter } from './LuckyLetter';
import { SpokenLanguage } from './SpokenLanguage';
import { StoreList } from './StoreList';
import './texts/startTexts';

const kTwoColumnsWidth = 700;

/** Shows developers that the app's foundations carry. */
export const StartPage = observer(function StartPage() {
  const isWide = useWindowDimensions().width >= kTwoColumnsWidth;
  return (
    <View style={[styles.columns, isWide && styles.sideBySide]}>
      <View style={[styles.column, isWide && styles.half]}>
        <LuckyLetter />
        <SpokenLanguage />
        <BreakablePart />
      </View>
      <View style={[styles.column, isWide && styles.half]}>
        <StoreList />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  columns: { gap: spacing.cardGap },
  sideBySide: { flexDirection: 'row', alignItems: 'flex-start' },
  column: { gap: spacing.cardGap },
  half: { flex: 1 },
});
