import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { HeroBand } from '@/ui/headers/HeroBand';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, MainColors, NeutralColors, semantic, ShadowStyles, spacing } from '@/ui/theme/tokens';
import '../texts/inventoryTexts';

const InventoryHeader = () => (
  <View style={ShadowStyles.header}>
    <StatusBar barStyle="light-content" />
    <HeroBand style={styles.band}>
      <FittingText role="heading" numberOfLines={1} style={styles.title}>
        {loc('tab_inventory')}
      </FittingText>
    </HeroBand>
  </View>
);

/** Everything that the player has to show: a tab of home, or beside their profile. */
export default observer(function InventoryScreen() {
  const { categories } = useDependency(ScreenStoreTypes.Inventory);
  const isTab = useRoute().name === NavigationRouteName.Inventory;
  useMountEffect(() => InventoryTaxonomy.trackInventoryScreenOpened());
  return (
    <View style={styles.screen}>
      {isTab && <InventoryHeader />}
      <ScreenWithLoadingSpinner name="InventoryScreen" isLoading={false}>
        <ScrollView contentContainerStyle={styles.list}>
          {categories.map(({ key, title, rows }) => (
            <View key={key}>
              <FittingText role="heading" numberOfLines={1} style={styles.category}>
                {loc(title).toLocaleUpperCase()}
              </FittingText>
              {rows.map(({ type, Row }) => (
                <Row key={type} />
              ))}
            </View>
          ))}
        </ScrollView>
      </ScreenWithLoadingSpinner>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  band: { paddingHorizontal: spacing.listSide, paddingBottom: 10 },
  title: { ...Fonts.label4, paddingTop: 6, paddingBottom: 8, color: NeutralColors.white, textAlign: 'center' },
  list: { width: '100%', maxWidth: 620, alignSelf: 'center', paddingHorizontal: spacing.listSide, paddingBottom: 24 },
  category: {
    marginTop: 16,
    marginBottom: -2,
    paddingHorizontal: 6,
    fontFamily: FontNames.museo700,
    fontSize: 17,
    color: semantic.velvet[0],
  },
});
