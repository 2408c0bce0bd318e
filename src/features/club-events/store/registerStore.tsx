import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { GuildsMainTab, guildTabs } from '@/features/clubs';
import { FeatureSource } from '@/features/economy';
import { earnableSources, type GoodsDialog, goodsDialogs } from '@/features/inventory';
import { featurePart } from '@/ui/featurePart';
import { earnableClubGoods } from './inventory/earnableClubGoods';
import { GuildsStoreScreenUIStore } from './stores/GuildsStoreScreenUIStore';
import { GuildsStoreStore } from './stores/GuildsStoreStore';
import './texts/storeTexts';

const StorePage = featurePart('GuildsStorePage', () => import('./screen/GuildsStoreScreen'));
const ClubGoodsDialog = featurePart<Parameters<GoodsDialog['draw']>[0]>(
  'ClubGoodsDialog',
  () => import('./inventory/ClubGoodsDialog'),
);

const store = () => DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);

/** Where players spend what their club has earned. */
export function registerStore(): void {
  DependencyContainer.bind(DomainStoreTypes.GuildsStore, GuildsStoreStore).bind(
    ScreenStoreTypes.GuildsStoreScreen,
    GuildsStoreScreenUIStore,
  );
  debugSections.register(() => import('./debug'));
  // The other editions have no clubs.
  if (!AppInfoService.isLorimo3()) return;
  guildTabs.register({
    [GuildsMainTab.Store]: {
      title: () => loc('guilds_store_tab_title'),
      Page: StorePage,
      isOffered: () => store().shouldShowStore,
      badgeCount: () => store().badgeCount,
    },
  });
  earnableSources.register(earnableClubGoods);
  goodsDialogs.register({ source: FeatureSource.Clubs, draw: goods => <ClubGoodsDialog {...goods} /> });
}
