import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const words = { inventory: 'inventory', tokens: 'sochal_tokens' } as const;

export const SoloChallengeTokensGrantType = { FTUE: 'ftue' } as const;

const seasonPassStatus = () =>
  DependencyContainer.find(DomainStoreTypes.SeasonPass)?.hasVIPForCurrentSeason ? 'seasonpass_paid' : 'seasonpass_free';
const tokenCount = () => DependencyContainer.get(DomainStoreTypes.SoloChallenge).tokenCount;

/** What players do in the solo series. */
export class SoloChallengeTaxonomy {
  /** Once a day. */
  static trackTokensSessionStart = () =>
    count({
      counter: Taxonomy.currency,
      kingdom: words.inventory,
      phylum: words.tokens,
      class: String(tokenCount()),
      genus: seasonPassStatus(),
      value: tokenCount(),
    });

  static trackTokensGained = (quantity: number, grantType: string, place: string) =>
    count({
      counter: words.tokens,
      kingdom: Taxonomy.grant,
      phylum: place,
      class: grantType,
      family: String(quantity),
      genus: seasonPassStatus(),
      value: tokenCount(),
    });
}
