import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** The words of the terms, also for the links in their dialog. */
export const TosFeatureTaxonomy = {
  TOS: 'TOS',
  accept: 'accept',
  privacy: 'privacy',
  privacy_tos_weburl: 'privacy_tos_weburl',
  tos: 'tos',
} as const;
const { TOS, accept, privacy_tos_weburl, tos } = TosFeatureTaxonomy;

/** What players do with new terms. */
export class TosTaxonomy {
  static trackTosView = () =>
    count({ counter: TOS, kingdom: Taxonomy.view, phylum: privacy_tos_weburl, class: Taxonomy.viewed, family: tos });
  static trackAcceptButtonClicked = () =>
    count({ counter: TOS, kingdom: accept, phylum: Taxonomy.clicked, class: accept });
  /** `family` names the link. */
  static trackEulaURLClicked = (family: string) =>
    countFlow({ kingdom: tos, phylum: privacy_tos_weburl, class: Taxonomy.success, family });
}
