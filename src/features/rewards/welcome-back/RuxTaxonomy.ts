/*
 * Counts what returning players do, as analytics events: the grant of a gift, with a guess at why
 * the player came back, and what they see and press on the games list.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const countReturn = (phylum: string, word?: string) => countFlow({ kingdom: 'react_flow', phylum, class: word });

/** Why the player has come back, as far as the app knows. */
function reasonToReturn(): string {
  // The order decides when several reasons hold: a referred player who also has the match of the
  // day counts as a referral. Without a referral store both checks fail and the user decides.
  const referrals = DependencyContainer.find(DomainStoreTypes.Referral);
  if (referrals?.referralState === 'ReferralStateRecipient') return 'referral_recipient';
  if (referrals?.isSenderFlow) return 'referral_sender';
  const isMatchOfTheDay = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.isMatchOfTheDay;
  return isMatchOfTheDay ? 'motd' : 'react_gift';
}

/** What players do who come back after a long time. */
export class RuxTaxonomy {
  static trackRuxRewardGranted = (family: string) =>
    countFlow({ kingdom: 'rewards_system', phylum: Taxonomy.grant, class: reasonToReturn(), family });

  static trackRuxMotdViewed = () => countReturn('motd_bot', Taxonomy.viewed);
  static trackRuxMotdClicked = () => countReturn('motd_bot', Taxonomy.clicked);
  static trackMotdSectionFound = () => countReturn('motd_section_found');
  static trackIsOnGameList = () => countReturn('on_gamelist');
}
