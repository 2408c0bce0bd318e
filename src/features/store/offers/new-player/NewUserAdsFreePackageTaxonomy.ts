import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

export const FeatureTaxonomy = {
  adsFreeDialogOverlay: 'ads_free_dialog_overlay',
  expired: 'expired',
  purchaseCompleteOverlay: 'purchase_complete_overlay',
  start: 'start',
} as const;
const { adsFreeDialogOverlay, purchaseCompleteOverlay, start } = FeatureTaxonomy;

const step = (kingdom: string, phylum?: string) => () =>
  count({
    counter: Taxonomy.newUserAdsFree,
    kingdom,
    ...(phylum && { phylum }),
  });

/** What new players do with their offer. */
export class NewUserAdsFreePackageTaxonomy {
  static trackAdsFreeSessionStart = step(start);
  static trackAdsFreeDialogView = step(Taxonomy.view, adsFreeDialogOverlay);
  static trackAdsFreeDialogClick = step(Taxonomy.click, adsFreeDialogOverlay);
  static trackAdsFreeDialogDismiss = step(Taxonomy.dismiss, adsFreeDialogOverlay);
  static trackPurchaseCompleteOverlayView = step(Taxonomy.view, purchaseCompleteOverlay);
  static trackPurchaseCompleteOverlayDismiss = step(Taxonomy.dismiss, purchaseCompleteOverlay);
  static trackPurchaseCompleteOverlayClick = step(Taxonomy.click, purchaseCompleteOverlay);
}
