import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { OfferDialog } from '../controls/OfferDialog';
import '../texts/offerTexts';
import { NewUserAdsFreePackageTaxonomy } from './NewUserAdsFreePackageTaxonomy';

/** Welcomes a new player with time without ads. */
export const NewUserAdsFreePackageDialog = observer(() => {
  const offerStore = DependencyContainer.get(ScreenStoreTypes.NewUserAdsFreePackage);
  const newUserStore = DependencyContainer.get(DomainStoreTypes.NewUserAdsFreePackage);
  // What is bought is no offer any more, while the dialog still goes.
  const [offered] = useState(offerStore.adsFreePackage);
  if (!offered) return null;
  return (
    <OfferDialog
      name="NewUserAdsFreePackageDialog"
      package={offered}
      picture={Images.image_ads_free_package}
      message={loc('new_user_ads_free_dialog_message')}
      onView={() => {
        NewUserAdsFreePackageTaxonomy.trackAdsFreeDialogView();
        newUserStore.setHasSeenAdsFreeDialog();
      }}
      onBuy={offerStore.purchaseItem}
      onDismiss={NewUserAdsFreePackageTaxonomy.trackAdsFreeDialogDismiss}
    />
  );
});
