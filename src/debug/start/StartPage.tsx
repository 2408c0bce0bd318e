import { observer } from 'mobx-react-lite';
import { ScrollView, StatusBar, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { AppInfoService } from '@/core/build/AppInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { Gradient } from '@/ui/layout/Gradient';
import { editions, Fonts, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { BreakablePart } from './BreakablePart';
import { LuckyLetter } from './LuckyLetter';
import { ConfigValues, Experiments } from './ServedValues';
import { SpokenLanguage } from './SpokenLanguage';
import { StoreList } from './StoreList';
import './texts/startTexts';

const kTwoColumnsWidth = 700;

/** What developers see until the app has a home: that its foundations carry. */
export const StartPage = observer(function StartPage() {
  const isWide = useWindowDimensions().width >= kTwoColumnsWidth;
  return (
    <ScrollView style={styles.page} contentContainerStyle={{ paddingBottom: ScreenSize.bottomBarHeight() + 24 }}>
      <StatusBar barStyle="light-content" />
      <Header />
      <View style={[styles.columns, isWide && styles.sideBySide]}>
        <View style={[styles.column, isWide && styles.half]}>
          <LuckyLetter />
          <SpokenLanguage />
          <BreakablePart />
          <ConfigValues />
        </View>
        <View style={[styles.column, isWide && styles.half]}>
          <StoreList />
          <Experiments />
        </View>
      </View>
    </ScrollView>
  );
});

function Header() {
  const edition = editions[AppInfoService.skuShortHand() ?? 'lrm3'];
  return (
    <Gradient
      colors={edition.hero}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.header, { paddingTop: ScreenSize.topBarHeight() + 14 }]}
    >
      <Text style={styles.title}>Lorimo</Text>
      <Text style={styles.build}>
        {AppInfoService.fullAppVersion()} ({AppInfoService.buildNumber()}) · {edition.name}
      </Text>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MainColors.screenBackground },
  header: { paddingHorizontal: spacing.dialogSide, paddingBottom: 44 },
  title: { ...Fonts.label5, color: NeutralColors.white },
  build: { ...Fonts.label2, color: NeutralColors.white },
  columns: { gap: spacing.cardGap, marginTop: -28, paddingHorizontal: spacing.listSide },
  sideBySide: { flexDirection: 'row', alignItems: 'flex-start' },
  column: { gap: spacing.cardGap },
  half: { flex: 1 },
});
