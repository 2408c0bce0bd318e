import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/storeTexts';

/** For what has left the store, or is the player's already. */
export const OfferOverDialog = observer(function OfferOverDialog() {
  return (
    <StandardDialog
      title={loc('store_offer_over_title')}
      message={loc('store_offer_over_message')}
      buttonText={loc('dialog_ok')}
    />
  );
});
