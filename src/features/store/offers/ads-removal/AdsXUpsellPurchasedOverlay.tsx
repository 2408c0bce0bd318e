import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { AdsFreeOverlay } from '../controls/AdsFreeOverlay';
import '../texts/offerTexts';
import { AdsXUpsellTaxonomy } from './AdsXUpsellTaxonomy';

export const AdsXUpsellPurchasedOverlay = observer(() => (
  <AdsFreeOverlay
    title={loc('ads_x_upsell_bought_title')}
    message={loc('ads_x_upsell_bought_message')}
    onView={() => AdsXUpsellTaxonomy.trackAdXUpsellConfirmDialogView()}
  />
));
