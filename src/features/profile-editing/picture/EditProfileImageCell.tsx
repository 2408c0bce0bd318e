/*
 * Shows the player's avatar with a button below it, and both start the same run: ask for a source,
 * let changePicture pick and save, and tell in a dialog when that fails. Two flags follow the run.
 * isBusy holds from the first tap to the end, isSending only from the moment a picture is on its
 * way, and that one shows the spinner and disables the button.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, semantic } from '@/ui/theme/tokens';
import { EditProfileTaxonomy } from '../EditProfileTaxonomy';
import { changePicture } from './changePicture';
import { chooseImageSource } from './chooseImageSource';
import { EditProfileImageSource } from './EditProfileImageSource';

/**
 * Says only in general terms that it went wrong; the error itself goes to the log.
 */
const tellFailure = (): unknown =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      debugBreadcrumbName="EditProfileImageErrorDialog"
      title={loc('edit_profile_image_error')}
      message={loc('edit_profile_image_error_message')}
      buttonText={loc('dialog_ok')}
    />
  ));

/** The player's picture. A new one is saved at once, whatever becomes of the rest of the form. */
export const EditProfileImageCell = observer(function EditProfileImageCell() {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const [isBusy, setBusy] = useState(false);
  const [isSending, setSending] = useState(false);
  const change = async () => {
    // Once the cell has drawn again with isBusy set, further taps end here. The avatar is not
    // disabled during a run, and the button only while sending.
    if (isBusy) return;
    // Taken before the first wait, so that a failure which arrives after a change of player is
    // logged but not shown to the next one.
    const isSamePlayer = samePlayer();
    EditProfileTaxonomy.trackImageChoiceViewed();
    setBusy(true);
    try {
      const source = await chooseImageSource();
      // None ends the run quietly. The callback comes after the picking, so the spinner does not
      // turn while the player is still in the gallery.
      if (source !== EditProfileImageSource.None) await changePicture(source, () => setSending(true));
    } catch (error) {
      DependencyContainer.get(ServiceTypes.Logging).warn('EditProfileImageCell', error);
      if (isSamePlayer()) tellFailure();
    } finally {
      // Reached after success, cancelling and failure alike. Were isBusy left set, the cell would
      // take no more taps.
      setBusy(false);
      setSending(false);
    }
  };
  return (
    <View style={styles.cell}>
      <BetterTouchableOpacity accessibilityLabel={loc('edit_profile_image_change')} onPress={change}>
        <Avatar user={loggedInUser} size={AvatarSize.XLarge} />
      </BetterTouchableOpacity>
      {isSending && <LoadingSpinner style={styles.spinner} />}
      <StandardSecondaryButton buttonSize="medium" disabled={isSending} onPress={change} style={styles.button}>
        <Image source={Images.sign_profile_camera} style={styles.sign} />
        {` ${loc('edit_profile_image_change')}`}
      </StandardSecondaryButton>
    </View>
  );
});

const styles = StyleSheet.create({
  cell: { alignItems: 'center', paddingTop: 8 },
  spinner: { position: 'absolute', top: 42, width: 48, height: 48 },
  button: { marginTop: -18 },
  /** Pictures stand on the line of the text. */
  sign: { width: 21, height: 21, tintColor: semantic.actOnPaper, transform: [{ translateY: 4 }] },
});
