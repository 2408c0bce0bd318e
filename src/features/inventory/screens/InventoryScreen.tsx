/*
 * Draws the inventory under one of two headers and scrolls to a section when asked. Each time the
 * screen gains focus it logs the visit and has the Inventory store fetch its data; the rows come
 * from that store's categories and redraw when they change. Depending on isV2Enabled the body is
 * the list of categories or FirstInventory, and both receive the wanted section.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { HeroBand } from '@/ui/headers/HeroBand';
import { HeroStrip } from '@/ui/headers/HeroStrip';
import { useKeepInView } from '@/ui/hooks/useKeepInView';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, MainColors, NeutralColors, ShadowStyles, spacing } from '@/ui/theme/tokens';
import { FirstInventory, InventoryBalances, type InventoryRow } from '../slots';
import '../texts/inventoryTexts';

/**
 * Used on the Inventory route alone. Elsewhere the screen has a strip with just the balances,
 * without title or status bar setting.
 */
const InventoryHeader = () => (
  <View style={ShadowStyles.header}>
    <StatusBar barStyle="light-content" />
    <HeroBand style={styles.band}>
      <FittingText role="heading" numberOfLines={1} style={styles.title}>
        {loc('tab_inventory')}
      </FittingText>
      <Balances />
    </HeroBand>
  </View>
);

/** Their room is there before they are: what lies below does not move. */
const Balances = () => (
  <View style={styles.balances}>
    <InventoryBalances />
  </View>
);

interface InventoryParams {
  readonly inventorySection?: string;
}

/** Everything that the player has to show: a tab of home, or beside their profile. */
export default observer(function InventoryScreen() {
  const inventory = DependencyContainer.get(ScreenStoreTypes.Inventory);
  const route = useRoute();
  // A section named in the route's params wins. The deep link is consulted only when that is
  // undefined, as a default is not evaluated otherwise.
  const { inventorySection = getDeepLinkInfo(route).info.qv_section } = (route.params ?? {}) as InventoryParams;
  // useCallback is needed here: useFocusEffect runs again whenever its function changes, so a new
  // one on each render would log and fetch again while the player is still on the screen.
  useFocusEffect(
    useCallback(() => {
      InventoryTaxonomy.trackInventoryScreenOpened();
      // Not awaited or returned, since a focus effect may return only a cleanup function.
      void inventory.fetchData();
    }, [inventory]),
  );
  // isLoading is fixed at false, so the fetch above does not bring up the spinner and what the
  // store already has stays visible.
  return (
    <View style={styles.screen}>
      {route.name === NavigationRouteName.Inventory ? (
        <InventoryHeader />
      ) : (
        <HeroStrip>
          <Balances />
        </HeroStrip>
      )}
      <ScreenWithLoadingSpinner name="InventoryScreen" isLoading={false}>
        {inventory.isV2Enabled ? (
          <Categories scrollTo={inventorySection} />
        ) : (
          <FirstInventory scrollToSection={inventorySection} />
        )}
      </ScreenWithLoadingSpinner>
    </View>
  );
});

/** `scrollTo` is a row's type, or the section that stands in it. */
const Categories = observer(function Categories({ scrollTo }: { scrollTo: string | undefined }) {
  const { categories } = DependencyContainer.get(ScreenStoreTypes.Inventory);
  const { list, keepInView } = useKeepInView();
  // The check for undefined matters: without it, a row that has no section would count as wanted
  // when nothing was asked for.
  const isWanted = ({ section, type }: InventoryRow) =>
    scrollTo !== undefined && (type === scrollTo || section === scrollTo);
  // Headings and rows end up in one flat array, so category keys and row types must differ from
  // each other across all categories. It also makes every row a direct child of the scroll
  // content, which is what onLayout measures its position against. Only a wanted row gets that
  // handler. minHeight holds a row's place while it has little or nothing to draw.
  return (
    <ScrollView {...list} contentContainerStyle={styles.list}>
      {categories.flatMap(({ key, title, rows }) => [
        <FittingText
          key={key}
          role="heading"
          numberOfLines={1}
          style={[styles.category, { color: SkuUtils.getColours().velvet[0] }]}
        >
          {loc(title).toLocaleUpperCase()}
        </FittingText>,
        ...rows.map(row => (
          <View key={row.type} style={{ minHeight: row.height }} {...(isWanted(row) && { onLayout: keepInView })}>
            <row.Row />
          </View>
        )),
      ])}
    </ScrollView>
  );
});

/**
 * Balances and list share the 620 limit, so on wide screens their edges are set by the same width.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  band: { paddingHorizontal: spacing.listSide, paddingBottom: 10 },
  title: { ...Fonts.label4, paddingTop: 6, paddingBottom: 8, color: NeutralColors.white, textAlign: 'center' },
  balances: { height: 48, width: '100%', maxWidth: 620, alignSelf: 'center' },
  list: { width: '100%', maxWidth: 620, alignSelf: 'center', paddingHorizontal: spacing.listSide, paddingBottom: 24 },
  category: {
    marginTop: 16,
    marginBottom: -2,
    paddingHorizontal: 6,
    fontFamily: FontNames.museo700,
    fontSize: 17,
  },
});
