import { useFocusEffect } from '@react-navigation/native';
import { autorun, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LinkedTab } from '@/shell/links/LinkedTab';
import { smoothList } from '@/ui/layout/smoothList';
import { spacing } from '@/ui/theme/tokens';
import type { OnBuyPackage } from '../cells/StorePackageCell';
import { StoreSection } from '../cells/StoreSection';
import type { StorePackageSectionModel } from '../models/StorePackageSectionModel';
import { StoreTabType, tabForTabId } from '../models/StoreTabType';
import { StoreTaxonomy } from '../StoreTaxonomy';
import { SocialFooter, StoreExtras } from './StoreExtras';
import { StoreTabs } from './StoreTabs';
import { useSectionJump } from './useSectionJump';
import { useTabHead } from './useTabHead';

/** Where links and other screens lead: a tab, or a section by its id. Each visit is another object. */
export interface StoreVisit {
  readonly tabKey?: string | undefined;
}

interface StoreContentListProps {
  visit: StoreVisit;
  taxonomyContext?: string | undefined;
}

/** Callers write it with a capital, too. */
const tabOf = (key: string | undefined) =>
  Object.values(StoreTabType).find(tab => tab === key?.toLowerCase()) ?? tabForTabId(key) ?? StoreTabType.Coins;

/** The choice of tabs, and what fits below it. */
const kFirstRows = 3;

/** Counts the visit to a tab. What is new there is no longer new then. */
function useTabVisit(tab: StoreTabType | undefined, taxonomyContext: string | undefined): void {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const countTab = useEffectEvent(() => {
    if (tab) StoreTaxonomy.trackStoreSwitchTab(taxonomyContext, tab);
  });
  useEffect(() => countTab(), [tab]);
  // Also what the server adds while the player looks, or before they return to the store.
  useFocusEffect(
    useCallback(() => {
      if (!tab) return undefined;
      return autorun(() => {
        const unseen = storeScreenStore.packagesForTab(tab).filter(({ isSeen }) => !isSeen);
        runInAction(() => economyStore.markPackagesAsSeen(unseen.map(({ package_identifier }) => package_identifier)));
      });
    }, [tab, economyStore, storeScreenStore]),
  );
}

/** One tab of the store at a time. The choice of tabs stays in sight. */
export const StoreContentList = observer(({ visit, taxonomyContext }: StoreContentListProps) => {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const list = useRef<FlatList>(null);
  const [wanted, setWanted] = useState<StoreTabType>(tabOf(visit.tabKey));
  const { visibleTabs } = storeScreenStore;
  const selectedTab = [wanted, StoreTabType.Coins].find(tab => visibleTabs.includes(tab)) ?? visibleTabs[0];
  const sections = selectedTab ? storeScreenStore.packageSectionsForTab(selectedTab) : [];
  const { refOf, onScrollToIndexFailed } = useSectionJump(list, visit, selectedTab);
  const { onScroll, onLayoutAboveTabs, scrollToHead } = useTabHead(list);

  const choose = (tab: StoreTabType) => {
    scrollToHead();
    setWanted(tab);
  };

  // The store stays open below the other tabs of home.
  const followLink = useEffectEvent(() => {
    if (visit.tabKey) choose(tabOf(visit.tabKey));
  });
  useEffect(() => followLink(), [visit]);

  useTabVisit(selectedTab, taxonomyContext);

  const buy: OnBuyPackage = packageModel => storeScreenStore.onBuyButtonPressed(packageModel, taxonomyContext);
  const tabs = <StoreTabs selectedTab={selectedTab} onChange={choose} />;
  return (
    <>
      <LinkedTab onLink={tab => choose(tabOf(tab))} />
      <FlatList<StorePackageSectionModel | 'tabs'>
        ref={list}
        data={['tabs', ...sections]}
        extraData={selectedTab}
        {...smoothList}
        initialNumToRender={kFirstRows}
        stickyHeaderIndices={[1]}
        keyExtractor={row => (row === 'tabs' ? row : row.storeSubtabId)}
        ListHeaderComponent={
          <View onLayout={onLayoutAboveTabs}>
            <StoreExtras />
          </View>
        }
        ListHeaderComponentStyle={styles.aboveTabs}
        renderItem={({ item }) =>
          item === 'tabs' ? (
            tabs
          ) : (
            <View style={styles.section}>
              <StoreSection ref={refOf(item.storeSubtabId)} section={item} onBuyButtonPressed={buy} />
            </View>
          )
        }
        ListFooterComponent={<SocialFooter />}
        onScroll={onScroll}
        onScrollToIndexFailed={onScrollToIndexFailed}
        contentContainerStyle={styles.content}
      />
    </>
  );
});

const styles = StyleSheet.create({
  /** The choice of tabs, which lies above its list, would cut off the shadow of the last card. */
  aboveTabs: { zIndex: 11 },
  section: { paddingHorizontal: spacing.listSide },
  content: { paddingBottom: 36 },
});
