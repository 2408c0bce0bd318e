import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { FadeInView } from '@/ui/animation/fadeViews';
import { spacing } from '@/ui/theme/tokens';
import type { OnBuyPackage } from '../cells/StorePackageCell';
import { StoreSection } from '../cells/StoreSection';
import BannerSectionHeader from '../controls/BannerSectionHeader';
import { StorePackageSectionModel } from '../models/StorePackageSectionModel';
import { StoreTabType } from '../models/StoreTabType';
import { StoreTabOptimizationSection, StoreTaxonomy } from '../StoreTaxonomy';
import type { StoreScreenStore } from '../stores/StoreScreenStore';
import { StoreExtras } from './StoreExtras';

interface SeenRow {
  readonly isViewable: boolean;
  /** For the title of a block this is the block. */
  readonly item: unknown;
  readonly section?: unknown;
}

interface Block {
  readonly key: StoreTabOptimizationSection;
  readonly title: string;
  readonly data: readonly StorePackageSectionModel[];
}

const { BestOffers, PremiumOffers, CoinPacks, Powerups } = StoreTabOptimizationSection;

/** In milliseconds: the rows of the first page come one after another. */
const kStep = 40;
const kAnimatedRows = 6;

/** All tabs in one, as blocks in the order of the experiment. */
function blocksOf(store: StoreScreenStore): Block[] {
  const premiums = store.packageSectionsForTab(StoreTabType.Premiums);
  const best = store.selectBestOffers(premiums);
  const hasPowerups = store.shouldShowRemovePowerupUI || store.isPowerupSectionEnabled;
  const blocks: Block[] = [
    { key: BestOffers, title: loc('store_best_offers_section_title'), data: best },
    {
      key: PremiumOffers,
      title: loc('store_premiums_section_title'),
      data: premiums.filter(section => !best.includes(section)),
    },
    {
      key: CoinPacks,
      title: loc('store_coins_section_title'),
      data: store.packageSectionsForTab(StoreTabType.Coins),
    },
    {
      key: Powerups,
      title: loc('store_powerups_section_title'),
      data: hasPowerups ? store.packageSectionsForTab(StoreTabType.Powerups) : [],
    },
  ];
  return store.singleListSectionSort.flatMap(key => blocks.filter(block => block.key === key && block.data.length > 0));
}

/** The whole store in one list. */
export const UnifiedStoreContentList = observer(({ taxonomyContext }: { taxonomyContext?: string | undefined }) => {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const blocks = blocksOf(storeScreenStore);
  const [viewed] = useState(() => new Set<string>());

  /** Each section counts once for as long as the list stands. */
  const [onViewableItemsChanged] = useState(() => ({ changed }: { changed: readonly SeenRow[] }) => {
    for (const { isViewable, item, section } of changed) {
      if (!isViewable || !(item instanceof StorePackageSectionModel) || viewed.has(item.storeSubtabId)) continue;
      viewed.add(item.storeSubtabId);
      const ids = item.sortedPackages.map(({ package_identifier }) => package_identifier);
      for (const id of ids) StoreTaxonomy.trackOptimizedPackageView((section as Block).key, id);
      runInAction(() => economyStore.markPackagesAsSeen(ids));
    }
  });

  const buy: OnBuyPackage = packageModel => storeScreenStore.onBuyButtonPressed(packageModel, taxonomyContext);
  return (
    <SectionList<StorePackageSectionModel, Block>
      sections={blocks}
      initialNumToRender={6}
      stickySectionHeadersEnabled={false}
      keyExtractor={({ storeSubtabId }) => storeSubtabId}
      viewabilityConfig={kViewability}
      onViewableItemsChanged={onViewableItemsChanged}
      ListHeaderComponent={<StoreExtras />}
      renderSectionHeader={({ section: { key, title, data } }) => (
        <View style={styles.row}>
          <BannerSectionHeader
            title={title.toLocaleUpperCase()}
            storeSubtabId={data[0]!.storeSubtabId}
            showSectionInfo={key === CoinPacks}
            trackInfo={() => StoreTaxonomy.trackOptimizedInfoButtonClicked(CoinPacks, '')}
          />
        </View>
      )}
      renderItem={({ item, index, section }) => (
        <FadeInView animationConfig={{ delay: kStep * Math.min(index, kAnimatedRows) }} style={styles.row}>
          <StoreSection
            section={item}
            showHeader={section.key !== CoinPacks}
            onBuyButtonPressed={buy}
            optimizedStoreSection={section.key}
          />
        </FadeInView>
      )}
      contentContainerStyle={styles.content}
    />
  );
});

const kViewability = { itemVisiblePercentThreshold: 20, waitForInteraction: false };

const styles = StyleSheet.create({
  row: { paddingHorizontal: spacing.listSide },
  content: { paddingTop: 12, paddingBottom: 36 },
});
