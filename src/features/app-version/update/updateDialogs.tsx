import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import '../texts/appVersionTexts';
import { ForceUpdateTaxonomy as taxonomy } from './ForceUpdateTaxonomy';

const update = (isHard: boolean) => () => {
  taxonomy.trackForceUpdateDialogClicked(isHard);
  return DependencyContainer.get(ScreenStoreTypes.ForceUpdate).showPlatformUpdateStore();
};

/** The player may go on with the version that is here. */
const UpdateOfferedDialog = observer(function UpdateOfferedDialog() {
  useMountEffect(() => taxonomy.trackForceUpdateDialogView(false));
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="UpdateOfferedDialog"
      topOverflowContent={<Image source={Images.image_app_update} />}
      title={loc('app_update_offered_title')}
      message={loc('app_update_offered_message')}
      buttonText={loc('app_update_button')}
      onPress={update(false)}
      secondaryButtonText={loc('app_update_later')}
      onPressSecondary={taxonomy.trackForceUpdateDialogDismiss}
      onClosePress={taxonomy.trackForceUpdateDialogDismiss}
    />
  );
});

/** There is no way round it, and it is still there when the player returns from the shop without the update. */
const UpdateNeededDialog = observer(function UpdateNeededDialog() {
  useMountEffect(() => taxonomy.trackForceUpdateDialogView(true));
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="UpdateNeededDialog"
      forceFlow
      topOverflowContent={<Image source={Images.image_app_update} />}
      title={loc('app_update_needed_title')}
      message={loc('app_update_needed_message')}
      buttonText={loc('app_update_button')}
      buttonProps={{ keepOpenOnPress: true }}
      onPress={update(true)}
    />
  );
});

const show = (render: () => React.ReactElement) => DependencyContainer.get(ScreenStoreTypes.Dialog).show(render);

export const showUpdateOffered = () => show(() => <UpdateOfferedDialog />);
export const showUpdateNeeded = () => show(() => <UpdateNeededDialog />);
