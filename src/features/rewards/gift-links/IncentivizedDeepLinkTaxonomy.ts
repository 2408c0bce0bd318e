import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { CoinProductType } from '@/features/economy';
import type { GiftLink } from './GiftLink';
import type { GrantFailureReason } from './GrantResult';

const { Coin, Consumable, ProfileFrame, StackingExpiry, Tileset } = CoinProductType;

const words: ReadonlyMap<CoinProductType | undefined, string> = new Map([
  [Coin, 'coins'],
  [Consumable, 'boosts'],
  [ProfileFrame, 'cosmetics'],
  [StackingExpiry, 'cosmetics'],
  [Tileset, 'cosmetics'],
]);

const kCounter = 'incentivized_deeplink';

/** Gifts that came by a link. */
export class IncentivizedDeepLinkTaxonomy {
  static trackIncentivizedDeepLinkAction = ({ kingdom, campaign: phylum, class: word, family }: GiftLink) =>
    count({ counter: kCounter, kingdom, phylum, class: word, family });

  static trackIncentivizedDeepLinkGrant = (packageId: string, campaign: string) =>
    countFlow({
      kingdom: 'rewards_system',
      phylum: Taxonomy.grant,
      class: Taxonomy.deeplink,
      family: packageId,
      genus: campaign,
    });

  static trackIncentivizedDeepLinkClaimSuccess = (campaign: string) =>
    count({ counter: kCounter, kingdom: Taxonomy.dialog, phylum: Taxonomy.claimed, family: campaign });

  static trackIncentivizedDeepLinkClaimFailed = (reason: GrantFailureReason, campaign: string) =>
    count({ counter: kCounter, kingdom: Taxonomy.dialog, phylum: Taxonomy.fail, class: reason, family: campaign });

  static trackIncentivizedDeepLinkGrantProductCount = (
    type: CoinProductType | undefined,
    productId: string,
    packageId: string,
    value: number,
  ) =>
    countFlow({
      kingdom: Taxonomy.deeplink,
      phylum: words.get(type) ?? type,
      class: productId,
      family: packageId,
      value,
    });
}
