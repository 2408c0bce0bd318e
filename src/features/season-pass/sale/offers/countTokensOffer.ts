import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SoloChallengeTaxonomy } from '@/features/solo-challenge';
import type { PassOrigin } from '../../taxonomy/words';

/** The solo series counts the offers, too, as long as they bring tokens for it. */
const forTokens = (count: (origin: string) => unknown) => (origin: PassOrigin) => {
  if (DependencyContainer.find(ScreenStoreTypes.SoloChallengeCommon)?.shouldShowTokensUI) count(origin);
};
export const countTokensOffer = {
  shown: forTokens(SoloChallengeTaxonomy.trackTokensSeasonPassUpsellDialogShown),
  pressed: forTokens(SoloChallengeTaxonomy.trackTokensSeasonPassUpsellDialogClick),
  closed: forTokens(SoloChallengeTaxonomy.trackTokensSeasonPassUpsellDialogClose),
};
