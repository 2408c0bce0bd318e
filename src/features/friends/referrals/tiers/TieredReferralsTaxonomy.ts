/*
 * Turns what players do with the prizes into count records. The methods choose the words for an
 * event, and `countTiers` puts them under one kingdom and hands them to `countFlow`.
 */
import { countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countTiers = (words: Omit<CountWords, 'kingdom'>) => countFlow({ kingdom: 'tiered_referrals', ...words });

/** What players make of the prizes for friends. */
export class TieredReferralsTaxonomy {
  /**
   * `tier` is the place of the prize, counted from 0, not its number of friends.
   */
  static trackRewardClaim = (tier: string) => countTiers({ phylum: 'reward', class: Taxonomy.claim, family: tier });
  static trackCell = (isPressed = false) =>
    countTiers({ phylum: 'cell', class: isPressed ? Taxonomy.clicked : Taxonomy.viewed });

  /** `friend` is the account id of the invited player, if one is named. */
  static trackInviteSent = (target: string, friend?: string) =>
    countTiers({ phylum: 'invite', class: 'sent', family: target, ...(friend && { genus: friend }) });
  /**
   * Without a friend the `genus` key is left out altogether, since spreading undefined or an empty
   * string adds nothing.
   */
  static trackInviteDialogViewed = (friend?: string) =>
    countTiers({ phylum: 'invite', class: Taxonomy.viewed, ...(friend && { genus: friend }) });

  static trackSentDialogView = () => countTiers({ phylum: 'sent_dialog', class: Taxonomy.viewed });
  static trackInfoScreen = () => countTiers({ phylum: 'info', class: Taxonomy.clicked });
  static trackInviteScreenBackButton = () => countTiers({ phylum: 'back', class: Taxonomy.clicked });
  static trackInviteButton = () => countTiers({ phylum: 'invite_others', class: Taxonomy.clicked });
}
