import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StatusBar, StyleSheet, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loc } from '@/core/text/loc';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { HeroBand } from '@/ui/headers/HeroBand';
import { useDependency } from '@/ui/hooks/useDependency';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors, semantic, ShadowStyles, spacing } from '@/ui/theme/tokens';
import '../texts/storeTexts';
import { StoreContentList } from './StoreContentList';
import { UnifiedStoreContentList } from './UnifiedStoreContentList';
import { StoreInventoryBar } from './StoreInventoryBar';

interface StoreParams {
  readonly tabKey?: string;
  readonly taxonomyContext?: string;
}

/** The store: as a tab of home, or above another screen that leads to it. */
export default observer(function StoreScreen() {
  const route = useRoute();
  const { tabKey, taxonomyContext = 'store' }: StoreParams = route.params ?? {};
  const { isOnline } = useDependency(DomainStoreTypes.Connectivity);
  const { visibleTabs, isOptimizedStoreEnabled } = useDependency(ScreenStoreTypes.Store);
  const isTab = route.name === NavigationRouteName.Store;
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      {isTab ? (
        <View style={styles.header}>
          <HeroBand style={styles.band}>
            <FittingText role="heading" numberOfLines={1} style={styles.title}>
              {loc('store_title')}
            </FittingText>
            <StoreInventoryBar />
          </HeroBand>
        </View>
      ) : (
        <View style={[styles.header, styles.strip]}>
          <StoreInventoryBar />
        </View>
      )}
      <ScreenWithLoadingSpinner name="StoreScreen" isLoading={isOnline && visibleTabs.length === 0}>
        {isOptimizedStoreEnabled ? (
          <UnifiedStoreContentList taxonomyContext={taxonomyContext} />
        ) : (
          <StoreContentList initialTab={getDeepLinkInfo(route).tabKey ?? tabKey} taxonomyContext={taxonomyContext} />
        )}
      </ScreenWithLoadingSpinner>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: ShadowStyles.header,
  band: { paddingHorizontal: spacing.listSide, paddingBottom: 10 },
  title: { ...Fonts.label4, paddingTop: 6, paddingBottom: 8, color: NeutralColors.white, textAlign: 'center' },
  strip: { paddingHorizontal: spacing.listSide, paddingVertical: 8, backgroundColor: semantic.velvet[0] },
});
