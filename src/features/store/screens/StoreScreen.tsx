/*
 * Chooses what the store shows: a spinner, an error page with a retry, or one of two content
 * lists, depending on connectivity, the visible tabs and the state of the package feed. Route
 * parameters and a deep link become one visit object, whose identity tells StoreContentList that
 * the player was led here again. The same component serves two kinds of route, which differ in
 * their header.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { HeroBand } from '@/ui/headers/HeroBand';
import { HeroStrip } from '@/ui/headers/HeroStrip';
import { PageError } from '@/ui/errors/PageError';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors, ShadowStyles, spacing } from '@/ui/theme/tokens';
import '../texts/storeTexts';
import { StoreContentList, type StoreVisit } from './StoreContentList';
import { UnifiedStoreContentList } from './UnifiedStoreContentList';
import { StoreInventoryBar } from './StoreInventoryBar';

interface StoreParams extends StoreVisit {
  readonly taxonomyContext?: string;
}

/**
 * One shared object, so that a route without parameters keeps the same params between renders. A
 * fresh literal would renew the visit each time, and with a linked tab the list would jump back to
 * it on every render.
 */
const kNoParams: StoreParams = {};

/** The store: as a tab of home, or above another screen that leads to it. */
export default observer(function StoreScreen() {
  const route = useRoute();
  const params: StoreParams = route.params ?? kNoParams;
  const { taxonomyContext = 'store' } = params;
  // Wins over the tabKey parameter unless it is null or undefined. The memo below depends on
  // params alone: a new params object makes a new visit even for the same tab, so the list follows
  // it again.
  const linkedTab = getDeepLinkInfo(route).tabKey;
  // oxlint-disable-next-line react/exhaustive-deps -- each visit brings new parameters
  const visit = useMemo(() => ({ tabKey: linkedTab ?? params.tabKey }), [params]);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const { visibleTabs, isOptimizedStoreEnabled } = DependencyContainer.get(ScreenStoreTypes.Store);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  // Stays false while offline, so even with no visible tabs a content list is chosen then, not the
  // error page.
  const isEmpty = isOnline && visibleTabs.length === 0;
  // While isAwaited holds, an empty store spins. Afterwards a retry depends on isKnown: a feed
  // that has answered is fetched again through the economy store, any other is asked with findNow.
  const { packages } = economyStore.catalogueFeed;
  // After failures the economy waits ever longer before it asks again. The player is here now.
  useFocusEffect(useCallback(() => void (isEmpty && packages.findNow()), [isEmpty, packages]));
  const isTab = route.name === NavigationRouteName.Store;
  // The empty case comes before the choice of list. This screen hands the visit to
  // StoreContentList only; the unified list gets just the tracking context.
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
        <HeroStrip>
          <StoreInventoryBar />
        </HeroStrip>
      )}
      <ScreenWithLoadingSpinner name="StoreScreen" isLoading={isEmpty && packages.isAwaited}>
        {isEmpty ? (
          <PageError onRetry={() => void (packages.isKnown ? economyStore.fetchPackages(true) : packages.findNow())} />
        ) : isOptimizedStoreEnabled ? (
          <UnifiedStoreContentList taxonomyContext={taxonomyContext} />
        ) : (
          <StoreContentList visit={visit} taxonomyContext={taxonomyContext} />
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
});
