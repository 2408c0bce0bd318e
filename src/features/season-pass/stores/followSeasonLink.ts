import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkSeasonPassSection as Section } from '@/shell/links/vocabulary/deepLinkSections';
import { SeasonPassUnsupportedVersionUpdateDialogContext } from '../models/UpdateDialogContext';
import { SeasonPassPurchaseDialogTaxonomy as Origin } from '../taxonomy/words';
import { whenLevelsAreKnown, whenSeasonRuns } from './whenSeasonRuns';

const offers: readonly unknown[] = Object.values(Section);

/** Where analytics say that the offer was opened. */
function originOf(context: unknown): Origin {
  if (context === Origin.StartOfSeasonPurchase || context === Origin.StartOfSeasonRepop) return context;
  return context === 'deeplink' ? Origin.MarketingDeeplink : Origin.Other;
}

/** The player may have bought something on another device since this one has last heard. */
function isInventoryUnknown(): boolean {
  const { inventory, isRecordDue } = DependencyContainer.get(DomainStoreTypes.Economy);
  return !inventory.isKnown || isRecordDue;
}

/** Has the server tell what the player owns now. Answers whether they have waited for it, which may take too long. */
async function hasWaitedForInventory(): Promise<boolean> {
  DependencyContainer.get(DomainStoreTypes.Economy).refreshInventory();
  const { spinWhile } = await import('@/ui/popups/whenTold');
  return spinWhile(isInventoryUnknown);
}

/** Leads to the path, at the level that gives a certain product, or to the VIP side. Owners of that see the path. */
export async function followSeasonLink({ info }: Pick<DeepLinkInfo, 'info'>): Promise<void> {
  if (!(await whenSeasonRuns())) return;
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const screens = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  if (!season.isMinimumVersionSupported()) {
    return screens.showUnsupportedVersionDialog(SeasonPassUnsupportedVersionUpdateDialogContext.GameList);
  }
  const isSamePlayer = samePlayer();
  const origin = originOf(info.qv_context);
  const isOffer = offers.includes(info.qv_section);
  if (isOffer && !(await hasWaitedForInventory())) return;
  const isForSale = isOffer && !isInventoryUnknown() && !season.hasVIPForCurrentSeason;
  // Whatever a link says, nobody pays unasked: the platform asks before it takes money, and nobody before coins go.
  if (isForSale && info.qv_section === Section.DirectPurchase && season.vipPackage?.isIAP) {
    return screens.purchaseVIP(origin);
  }
  const product = info.qv_coin_product_id;
  // Without one the path stands where the player is.
  const target = product === undefined ? undefined : { scrollToCoinProduct: String(product) };
  if (target) await whenLevelsAreKnown(target.scrollToCoinProduct);
  if (!isSamePlayer()) return;
  await screens.showScreenWithSeasonPassTab(target, SoloChallengeFeatureTaxonomy.seasonpassDeepLink);
  if (isForSale && isSamePlayer()) await screens.showVIPUnlockDialog(origin);
}
