/*
 * Holds the dialogs and overlays around the prizes for invited friends: the introduction, the ways
 * to invite, the confirmation, a reached milestone and a failed grant. They are thin: texts come
 * from the localized keys, numbers from the stores or props, and the frame from the shared dialog
 * components. What a button does is either passed in by the caller or leads to the invitation
 * screen. Inviting anybody is left to ShareDialog, which asks back for the link and reports the
 * result to the screen store. showPrizes is exported again here, next to the dialogs it belongs
 * with.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { checkMarkAnimation } from '@/ui/overlay/lottie/checkMarkAnimation';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize } from '@/ui/theme/tokens';
import { ShareDialog } from '../../share/ShareDialog';
import { TieredReferralsColors } from '../featureColours';
import '../texts/referralTexts';
import { PrizePicture } from './PrizePicture';
import { reachedTier } from './progressOf';
import { TieredReferralsTaxonomy } from './TieredReferralsTaxonomy';

export { showPrizes } from './showPrizes';

/**
 * Shared by the introduction and the milestone. The promise of the navigation is dropped, so the
 * press does not wait for it.
 */
const showInvitations = () =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.InviteFriends });

/**
 * Takes no props, so the cause of the failure is not part of what ErrorDialog receives here. It
 * gets the tag and the two texts.
 */
export const PrizeErrorDialog = () => (
  <ErrorDialog
    loggingTag="TieredReferralsUIStore"
    title={loc('tiered_referrals_error_title')}
    message={loc('tiered_referrals_grant_error_message')}
  />
);

/**
 * Both ways are handed in, so the dialog itself sends nothing and does not know what follows a
 * press.
 */
interface InvitationWaysDialogProps {
  readonly friend: UserModel;
  readonly onGamePress: () => unknown;
  readonly onSharePress: () => unknown;
}

/** Either the game writes to a friend, or the player does. */
export const InvitationWaysDialog = observer(function InvitationWaysDialog({
  friend,
  onGamePress,
  onSharePress,
}: InvitationWaysDialogProps) {
  // The size of the avatar is given twice, once to draw it and once as the height to reserve above
  // the dialog. Change both together, or the picture and its room no longer match.
  return (
    <StandardDialog
      topOverflowContent={<Avatar user={friend} size={AvatarSize.Large} />}
      topOverflowContentHeight={AvatarSize.Large}
      title={sprintf(loc('tiered_referrals_ask_title'), friend.displayName)}
      message={loc('tiered_referrals_ask_message')}
      buttonText={loc('tiered_referrals_ask_game')}
      onPress={onGamePress}
      secondaryButtonText={loc('tiered_referrals_ask_share')}
      onPressSecondary={onSharePress}
    />
  );
});

/** The invitation is on its way. */
export const ReferralSentDialog = observer(function ReferralSentDialog({ numOfMoves }: { numOfMoves: number }) {
  // Counts one view for each time the dialog is mounted, however often it renders. The function is
  // passed without its object, so it must not rely on this.
  useMountEffect(TieredReferralsTaxonomy.trackSentDialogView);
  // The number of moves goes in twice: to loc as the count, on which the wording can depend, and
  // to sprintf, which puts it into the text.
  return (
    <StandardDialog
      topOverflowContent={
        <OverlayLottie source={checkMarkAnimation} loop={false} delay={250} style={styles.celebration} />
      }
      title={loc('referrals_invite_sent')}
      titleTopMargin={0}
      message={sprintf(loc('referrals_sent_dialog_subtitle', { count: numOfMoves }), numOfMoves)}
      buttonText={loc('referrals_great')}
    />
  );
});

/** Invites anybody. */
export const TieredReferralsInviteDialog = observer(function TieredReferralsInviteDialog() {
  // The two stores share the work: the domain store knows the threshold of moves and makes the
  // link, while the screen store words the message and deals with the result.
  const tiersStore = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const screenStore = DependencyContainer.get(ScreenStoreTypes.TieredReferrals);
  // The link is asked for when a channel is pressed, not when the dialog opens, and it is the same
  // request for every channel. ShareDialog takes an empty link, or one that is too slow, as a
  // failure. handleShared hears of a result just where there is one and the dialog is still open.
  return (
    <ShareDialog
      title={loc('tiered_referrals_dialog_title')}
      text={sprintf(loc('tiered_referrals_dialog_text', { count: tiersStore.moveThreshold }), tiersStore.moveThreshold)}
      message={screenStore.getInvitationMessage()}
      subject={loc('tiered_referrals_email_title')}
      getLink={() => tiersStore.getReferralLink()}
      onResult={(result, channel) => screenStore.handleShared(result, channel)}
      loggingTag="TieredReferralsInviteDialog"
    />
  );
});

/**
 * Made once outside the component, so each render passes the same object.
 */
const background = { colors: TieredReferralsColors.card };

/** Introduces the prizes. */
export const TieredReferralsFTUEDialog = observer(function TieredReferralsFTUEDialog() {
  // Shows the three highest tiers in rising order: with a last tier of 10 these are 8, 9 and 10.
  // It counts on there being at least three, since a last tier of 2 would already ask for tier 0.
  const { lastTier } = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  return (
    <StandardDialogWithBackgroundImage
      backgroundGradientProps={background}
      topOverflowContent={<Image source={Images.image_invite_friends} resizeMode="contain" style={styles.otto} />}
      title={loc('tiered_referrals_ftue_header')}
      message={loc('tiered_referrals_ftue_description')}
      middleContent={
        <View style={styles.prizes}>
          {[lastTier - 2, lastTier - 1, lastTier].map(tier => (
            <PrizePicture key={tier} tier={tier} isOpen={false} size={76} />
          ))}
        </View>
      }
      buttonText={loc('tiered_referrals_ftue_send_invite')}
      onPress={showInvitations}
    />
  );
});

const animations = [kMiddleContentStandardScaleAnimation];

/** Enough friends have come for a prize. */
export const TieredReferralsMilestoneCompletionOverlay = observer(function TieredReferralsMilestoneCompletionOverlay() {
  // The title and the picture are worked out from the same count, so they agree even if another
  // friend joins while the overlay is open.
  const { count } = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const { thresholds } = DependencyContainer.get(ScreenStoreTypes.TieredReferrals);
  // The prize is drawn closed, and nothing is claimed here: the button just goes to the invitation
  // screen.
  return (
    <StandardOverlay
      bannerText={loc('tiered_referrals_congratulations')}
      title={sprintf(loc('tiered_referrals_milestone_title', { count }), count)}
      subtext={loc('tiered_referrals_milestone_subtitle')}
      middleContent={<PrizePicture tier={reachedTier(count, thresholds)} isOpen={false} size={180} />}
      animationOverrides={animations}
      buttonText={loc('tiered_referrals_milestone_button')}
      onPress={showInvitations}
    />
  );
});

/**
 * The check mark takes the full height that a dialog allows for content above it.
 */
const styles = StyleSheet.create({
  celebration: { width: 244, height: kDialogTopOverflowContentMaxHeight },
  otto: { width: 244, height: 130 },
  prizes: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
});
