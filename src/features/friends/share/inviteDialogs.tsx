/*
 * Holds the dialogs around an invitation: one that asks for a channel, one that celebrates a sent
 * invitation and one that says invitations are not to be had. The first takes its callbacks from
 * whoever opens it and its link from the Social store; the other two only show texts.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { checkMarkAnimation } from '@/ui/overlay/lottie/checkMarkAnimation';
import '../texts/friendsTexts';
import type { InviteFriendsEntryPoint } from './InviteFriendsEntryPoint';
import type { ShareResult } from './sendInvitation';
import { ShareDialog } from './ShareDialog';

interface InviteDialogParams {
  readonly entryPoint: InviteFriendsEntryPoint;
  readonly onDialogShown: () => void;
  /**
   * Gets the outcome as `ShareDialog` reports it. A returned promise is allowed by the type.
   */
  readonly onDialogResult: (result: ShareResult) => unknown;
}

/** Invites friends to a game with the player. */
export const InviteFriendDialog = observer(({ inviteDialogParams }: { inviteDialogParams: InviteDialogParams }) => {
  // The callback is passed on without its object, so it must not depend on being called as a
  // method. The same holds for `getInviteLink` and `onDialogResult` below.
  useMountEffect(inviteDialogParams.onDialogShown);
  return (
    <ShareDialog
      title={loc('invite_friend_dialog_title')}
      text={loc('invite_friend_dialog_text')}
      message={loc('invite_friend_dialog_message')}
      subject={loc('invite_friend_dialog_subject')}
      getLink={DependencyContainer.get(ScreenStoreTypes.Social).getInviteLink}
      onResult={inviteDialogParams.onDialogResult}
      loggingTag="InviteFriendDialog"
    />
  );
});

/**
 * The check mark plays once, since `loop` is off, and starts after a short delay.
 */
export const InviteFriendSentDialog = observer(() => (
  <StandardDialog
    topOverflowContent={
      <OverlayLottie source={checkMarkAnimation} loop={false} delay={250} style={styles.celebration} />
    }
    title={loc('invite_friend_dialog_invite_success_title')}
    titleTopMargin={0}
    message={loc('invite_friend_dialog_invite_success')}
    buttonText={loc('invite_friend_dialog_invite_success_great')}
  />
));

export const InviteUnavailableDialog = observer(() => (
  <StandardDialog
    title={loc('referrals_disabled_title')}
    message={loc('referrals_disabled_message')}
    buttonText={loc('dialog_ok')}
  />
));

/**
 * Taking the height from the dialog's own constant keeps the animation in step if that limit
 * changes.
 */
const styles = StyleSheet.create({
  celebration: { width: 244, height: kDialogTopOverflowContentMaxHeight },
});
