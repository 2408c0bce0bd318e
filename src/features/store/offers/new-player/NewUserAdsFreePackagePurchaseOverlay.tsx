import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { AdsFreeOverlay } from '../controls/AdsFreeOverlay';
import '../texts/offerTexts';
import { NewUserAdsFreePackageTaxonomy } from './NewUserAdsFreePackageTaxonomy';

export const NewUserAdsFreePackagePurchaseOverlay = observer(() => (
  <AdsFreeOverlay
    title={loc('new_user_ads_free_bought_title')}
    message={loc('new_user_ads_free_bought_message')}
    onView={NewUserAdsFreePackageTaxonomy.trackPurchaseCompleteOverlayView}
    onPress={NewUserAdsFreePackageTaxonomy.trackPurchaseCompleteOverlayClick}
    onClosePress={NewUserAdsFreePackageTaxonomy.trackPurchaseCompleteOverlayDismiss}
  />
));
