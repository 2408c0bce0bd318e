/*
 * Opens the dialog in which players share their profile, and counts what they do there. The entry
 * function counts the button and shows the dialog; the dialog then reports its view, presses,
 * results and closing to `ProfileTaxonomy`.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ProfileTaxonomy } from '@/features/profile';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import '../texts/friendsTexts';
import type { ShareChannel, ShareResult } from './sendInvitation';
import { ShareDialog } from './ShareDialog';

/** Players who share their profile tell their name, and a link to a game with them. */
export function showProfileShareFlow(): void {
  ProfileTaxonomy.trackProfileShareButtonClicked();
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <ProfileShareDialog />);
}

const ProfileShareDialog = observer(() => {
  // Read while drawing, so the observer redraws the message when the observable user changes.
  // Without a user, `sprintf` gets undefined for the name.
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  useMountEffect(ProfileTaxonomy.trackProfileShareDialogView);
  return (
    <ShareDialog
      title={loc('profile_share_dialog_title')}
      text={loc('profile_share_dialog_text')}
      message={sprintf(loc('profile_share_dialog_message'), loggedInUser?.name)}
      subject={loc('profile_share_dialog_subject')}
      getLink={DependencyContainer.get(ScreenStoreTypes.Social).getInviteLink}
      onSharePressed={countPress}
      onResult={countResult}
      onClosePress={ProfileTaxonomy.trackProfileShareDialogClose}
      loggingTag="ProfileShareDialog"
    />
  );
});

/**
 * A press on "more" counts twice: as a click on the channel and as a view of the system's sheet.
 */
function countPress(channel: ShareChannel): void {
  ProfileTaxonomy.trackProfileShareDialogClick(channel);
  if (channel === 'more') ProfileTaxonomy.trackProfileShareOSShareViewed();
}

function countResult(result: ShareResult, channel: ShareChannel): void {
  // Only "more" and "facebook" have a record for their result; for other channels nothing is
  // counted here.
  if (channel === 'more') ProfileTaxonomy.trackProfileShareOSShareClicked(result);
  if (channel === 'facebook') ProfileTaxonomy.trackProfileShareFBAction(result);
}
