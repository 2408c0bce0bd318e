import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const kBlocked = 'account_blocked';

/** What players do who are kept out by the account service. */
export class ComplianceTaxonomy {
  static trackDeleteDialogViewed = () => countFlow({ kingdom: kBlocked, phylum: Taxonomy.viewed });
  static trackDeleteDialogClicked = () =>
    countFlow({ kingdom: kBlocked, phylum: Taxonomy.clicked, class: 'check_status' });
  static trackSuspendDialogViewed = () => countFlow({ kingdom: 'account_suspended', phylum: Taxonomy.viewed });
}
