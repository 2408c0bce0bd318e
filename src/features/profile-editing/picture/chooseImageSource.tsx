/*
 * Asks in a dialog where a new picture should come from. Each button sets its source as the
 * dialog's result, and the function reads that result once the dialog has gone.
 */
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DialogStrokeButton } from '@/ui/dialog/standard/dialogButtons';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { EditProfileImageSource } from './EditProfileImageSource';

const { None, Gallery, Camera, Facebook } = EditProfileImageSource;

/** `None` when the player would rather keep what they have. */
export async function chooseImageSource(): Promise<EditProfileImageSource> {
  // Read once, before the dialog opens: a login that happens meanwhile does not add the Facebook
  // button.
  const { isLoggedInToFacebook } = DependencyContainer.get(DomainStoreTypes.Login);
  const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show<EditProfileImageSource>(() => {
    // The buttons may name controller before show has returned it, since it is read only at the
    // press.
    const choice = (source: EditProfileImageSource, text: string) => (
      <DialogStrokeButton text={text} onPress={() => controller.setResult(source)} />
    );
    return (
      <StandardDialog
        debugBreadcrumbName="EditProfileImageDialog"
        title={loc('edit_profile_image_title')}
        middleContent={
          <View style={styles.choices}>
            {choice(Gallery, loc('edit_profile_image_gallery'))}
            {choice(Camera, loc('edit_profile_image_camera'))}
            {isLoggedInToFacebook && choice(Facebook, loc('edit_profile_image_facebook'))}
          </View>
        }
      />
    );
  });
  await controller.whenDismissed;
  // Closed without a choice, the dialog has no result.
  return controller.result ?? None;
}

const styles = StyleSheet.create({ choices: { alignSelf: 'stretch', gap: 5 } });
