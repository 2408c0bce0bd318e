import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import '../texts/complianceTexts';

/** Asks before it leads to the page that deletes the account. The safe answer is the one that stands out. */
const DeleteMyAccountConfirmationDialog = observer(function DeleteMyAccountConfirmationDialog() {
  const { DeleteMyAccount: routeName } = NavigationRouteName;
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="DeleteMyAccountConfirmationDialog"
      topOverflowContent={<Image source={Images.image_delete_account} />}
      title={loc('delete_account_title')}
      message={loc('delete_account_message')}
      buttonText={loc('delete_account_stay')}
      secondaryButtonText={loc('delete_account_go_on')}
      secondaryButtonType={ButtonType.Stroke}
      onPressSecondary={() => void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName })}
    />
  );
});

export const askToDeleteAccount = (): void =>
  void DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <DeleteMyAccountConfirmationDialog />);
