/*
 * Counts the steps of the invitation, from the first view to the grant, all under one kingdom. The
 * counters are arrow functions in static fields and use no `this`, so dialogs can take them
 * directly as callbacks.
 */
import { countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/**
 * The words are spread last: a kingdom among them would replace this one.
 */
const countInvitation = (words: CountWords) => countFlow({ kingdom: 'vip_phone_collection', ...words });

/** What players do about the invitation to give their phone number. The number itself is never counted. */
export class PhoneCollectionTaxonomy {
  static trackDialogView = () => countInvitation({ class: Taxonomy.viewed });
  static trackDismiss = () => countInvitation({ class: Taxonomy.dismissed });
  static trackPrivacyPolicyClicked = () =>
    countInvitation({ phylum: 'privacy_phone_collection_weburl', class: Taxonomy.clicked });
  static trackPhoneSubmitted = () => countInvitation({ family: 'phone_submitted' });
  /**
   * A grant of 100 coins counts as granted with genus '100', a failed one as error with genus '0'.
   */
  static trackRewardClaimed = (granted: boolean, packageId: string, quantity: number) =>
    countInvitation({
      phylum: packageId,
      class: granted ? Taxonomy.granted : Taxonomy.error,
      family: Taxonomy.grant,
      genus: String(quantity),
    });
  static trackDisconnected = () => countInvitation({ phylum: 'dialog_dismissed_no_internet', class: Taxonomy.error });
}
