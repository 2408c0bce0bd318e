import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { Avatar, getProfileFrameSize } from '@/ui/players/Avatar';
import { AvatarSize } from '@/ui/theme/tokens';
import '../texts/referralTexts';

interface ReferralRecipientDialogProps {
  readonly user: UserModel;
  readonly numOfMoves: number;
  readonly onPress: () => unknown;
}

/** A friend's link has brought the player here. */
export const ReferralRecipientDialog = observer(function ReferralRecipientDialog({
  user,
  numOfMoves,
  onPress,
}: ReferralRecipientDialogProps) {
  return (
    <StandardDialog
      debugBreadcrumbName="ReferralRecipientDialog"
      topOverflowContent={<Avatar user={user} size={AvatarSize.Large} />}
      topOverflowContentHeight={getProfileFrameSize(AvatarSize.Large)}
      title={sprintf(loc('referrals_recipient_dialog_title'), user.displayName)}
      message={sprintf(loc('referrals_recipient_dialog_msg', { count: numOfMoves }), numOfMoves)}
      buttonText={loc('referrals_recipient_play_now')}
      onPress={onPress}
    />
  );
});

/**
 * Why a link does not count: it is the player's own, names nobody, or the player has been here all the time. One that is
 * `unread` may count: the server has not said whose it is.
 */
export type IneligibleReason = 'own' | 'broken' | 'player' | 'unread';

const reasons = {
  own: 'referrals_own_link_msg',
  broken: 'referrals_broken_link_msg',
  player: 'referrals_not_eligible_msg',
  unread: 'referrals_unread_link_msg',
} as const;

interface ReferralIneligibleDialogProps {
  readonly reason?: IneligibleReason;
  readonly onNoPressed: () => unknown;
}

export const ReferralIneligibleDialog = observer(function ReferralIneligibleDialog({
  reason = 'player',
  onNoPressed,
}: ReferralIneligibleDialogProps) {
  return (
    <StandardDialog
      debugBreadcrumbName="ReferralIneligibleDialog"
      title={loc('referrals_not_eligible_msg_title')}
      message={loc(reasons[reason])}
      buttonText={loc('referrals_ok')}
      secondaryButtonText={loc('referrals_learn_more')}
      onPressSecondary={onNoPressed}
    />
  );
});

interface ReferralCompletionDialogProps {
  readonly isRecipient: boolean;
  readonly movesThreshold: number;
  /** The friend on the other side, if the app knows them. */
  readonly user: UserModel | undefined;
  readonly onOpenPress: () => unknown;
}

const kPicture = 150;
const animations = [kMiddleContentStandardScaleAnimation];

/** The moves are made, and a box waits for the player. */
export const ReferralCompletionDialog = observer(function ReferralCompletionDialog({
  isRecipient,
  movesThreshold,
  user,
  onOpenPress,
}: ReferralCompletionDialogProps) {
  const { mysteryBoxImage } = DependencyContainer.get(ScreenStoreTypes.Referral);
  const name = user?.firstName || loc('referrals_missing_name_text');
  return (
    <StandardOverlay
      title={loc('referrals_congrats_dialog_title')}
      subtext={
        isRecipient
          ? sprintf(loc('referrals_grant_dialog_recipient_msg', { count: movesThreshold }), movesThreshold)
          : sprintf(loc('referrals_grant_dialog_sender_msg', { count: movesThreshold }), name, movesThreshold)
      }
      middleContent={
        user ? (
          <Avatar user={user} size={kPicture} />
        ) : (
          <Image source={mysteryBoxImage} resizeMode="contain" style={styles.box} />
        )
      }
      animationOverrides={animations}
      buttonText={loc('referrals_congrats_dialog_button_title')}
      onPress={onOpenPress}
    />
  );
});

const styles = StyleSheet.create({ box: { width: kPicture, height: kPicture } });
