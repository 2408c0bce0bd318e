import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkSeasonPassSection as Section } from '@/shell/links/vocabulary/deepLinkSections';
import { SeasonPassPurchaseDialogTaxonomy as Origin } from '../taxonomy/words';
import { whenLevelsAreKnown, whenSeasonIsKnown } from './whenSeasonIsKnown';

/** Where analytics say that the offer was opened. */
function originOf(context: unknown): Origin {
  if (context === Origin.StartOfSeasonPurchase || context === Origin.StartOfSeasonRepop) return context;
  return context === 'deeplink' ? Origin.MarketingDeeplink : Origin.Other;
}

/** Leads to the path, at the level that gives a certain product, or to the VIP side. Owners of that see the path. */
export async function followSeasonLink({ info }: Pick<DeepLinkInfo, 'info'>): Promise<void> {
  if (!(await whenSeasonIsKnown())) return;
  const { hasVIPForCurrentSeason: isOwner, vipPackage } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const screens = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const isSamePlayer = samePlayer();
  const origin = originOf(info.qv_context);
  // Whatever a link says, nobody pays unasked: the platform asks before it takes money, and nobody before coins go.
  if (info.qv_section === Section.DirectPurchase && !isOwner && vipPackage?.isIAP) {
    return screens.purchaseVIP(origin);
  }
  const product = info.qv_coin_product_id;
  // Without one the path stands where the player is.
  const target = product === undefined ? undefined : { scrollToCoinProduct: String(product) };
  if (target) await whenLevelsAreKnown(target.scrollToCoinProduct);
  if (!isSamePlayer()) return;
  await screens.showScreenWithSeasonPassTab(target, SoloChallengeFeatureTaxonomy.seasonpassDeepLink);
  const sections: readonly unknown[] = Object.values(Section);
  if (sections.includes(info.qv_section) && !isOwner && isSamePlayer()) await screens.showVIPUnlockDialog(origin);
}
