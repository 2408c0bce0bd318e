/*
 * Counts the steps of the mail question as one flow; the three events differ in their class alone,
 * and `step` fills in the rest.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const step = (what: string) => countFlow({ kingdom: 'popup', phylum: 'email_opt_in', class: what });

/** What players answer to the question about mails. */
export class EmailOptInTaxonomy {
  static trackViewedEmailOptInDialog = () => step(Taxonomy.viewed);
  static trackClosedEmailOptInDialog = () => step(Taxonomy.closed);
  static trackOptedInFromEmailOptInDialog = () => step('opted_in');
}
