import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

export const MercovaFeatureTaxonomy = {
  bounceAuth: 'bounce_auth',
  coinMinistoreNew: 'coin_ministore_new',
  confirmationDialog: 'confirmation_dialog',
  iapQuickHits: 'iap_quick_hits',
  offerGranted: 'offer_granted',
  storeTabOpt: 'store_tab_opt',
  webstore: 'webstore',
  mercova: 'mercova',
} as const;

export const MercovaFeatureTaxonomyBounceAuthError = { badURL: 'badurl', noAuth: 'noauth' } as const;
type BounceAuthError =
  (typeof MercovaFeatureTaxonomyBounceAuthError)[keyof typeof MercovaFeatureTaxonomyBounceAuthError];

const { bounceAuth, coinMinistoreNew, confirmationDialog, iapQuickHits, offerGranted, storeTabOpt, webstore, mercova } =
  MercovaFeatureTaxonomy;

const countShop = (counter: string, kingdom: string, phylum: string, word?: string) =>
  count({
    counter,
    kingdom,
    phylum,
    ...(word && { class: word }),
  });

const countDialog = (step: string) => (packageId: string) => countShop(webstore, confirmationDialog, step, packageId);

export class MercovaTaxonomy {
  static trackBounceAuth = (hasSucceeded: boolean, error?: BounceAuthError) =>
    countShop(webstore, bounceAuth, hasSucceeded ? Taxonomy.success : Taxonomy.failure, error);
  static trackOfferGranted = (packageId: string) => countShop(webstore, offerGranted, packageId);
  static trackConfirmationDialogView = countDialog(Taxonomy.view);
  static trackConfirmationDialogClicked = countDialog(Taxonomy.click);
  static trackConfirmationDialogDismissed = countDialog(Taxonomy.dismiss);
  static trackMiniStoreView = () => countShop(iapQuickHits, Taxonomy.view, coinMinistoreNew, mercova);
  static trackMiniStoreClick = () => countShop(iapQuickHits, Taxonomy.click, coinMinistoreNew, mercova);
  static trackStoreTabView = () => countShop(iapQuickHits, Taxonomy.view, storeTabOpt, mercova);
  static trackStoreTabClick = () => countShop(iapQuickHits, Taxonomy.click, storeTabOpt, mercova);
}
