import { observer } from 'mobx-react-lite';
import { Image, Share, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import type { UserModel } from '@/features/players';
import { FadeInView } from '@/ui/animation/fadeViews';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames } from '@/ui/theme/tokens';
import { friendRowStyles as rows } from '../../lists/friendRowStyles';
import { TieredReferralsColors } from '../featureColours';
import '../texts/referralTexts';

/** Asks how, where there is a choice. */
async function invite(friend: UserModel): Promise<void> {
  const tiersStore = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const screenStore = DependencyContainer.get(ScreenStoreTypes.TieredReferrals);
  const markInvited = () => tiersStore.updateInvitedFriendIds(friend.id);
  const share = () => screenStore.sendInvite(friend, action => action === Share.sharedAction && markInvited());
  if (!tiersStore.canInviteThroughGame) return share();
  const write = async () => {
    const isSamePlayer = samePlayer();
    try {
      const link = await tiersStore.getReferralLink(friend);
      if (!isSamePlayer()) return;
      await screenStore.sendInvitationViaEmailAndPN(friend, link, markInvited);
    } catch (error) {
      if (isSamePlayer()) await screenStore.tellFailure(error);
    }
  };
  const { InvitationWaysDialog } = await loadedWithTexts(import('./tierDialogs'));
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <InvitationWaysDialog friend={friend} onGamePress={write} onSharePress={share} />
  ));
}

/** An old friend who might come back. */
export const InviteFriendCell = observer(function InviteFriendCell({
  friend,
  isLast,
}: {
  readonly friend: UserModel;
  readonly isLast: boolean;
}) {
  const tiersStore = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const count = tiersStore.totalGamesPlayedWithCurrentPlayer(friend.id);
  return (
    <View style={[rows.row, rows.divided, isLast && rows.last]}>
      <Avatar user={friend} size={AvatarSize.Small} />
      <View style={rows.texts}>
        <FittingText numberOfLines={1} minimumFontScale={0.64} style={rows.name}>
          {friend.displayName}
        </FittingText>
        <FittingText numberOfLines={1} minimumFontScale={0.64} style={rows.note}>
          {count > 0
            ? sprintf(loc('tiered_referrals_games_together', { count }), count)
            : loc('tiered_referrals_no_games_together')}
        </FittingText>
      </View>
      {tiersStore.hasInvitedUser(friend) ? (
        <FadeInView style={styles.invited}>
          <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.check} />
          <FittingText numberOfLines={1} style={styles.invitedText}>
            {loc('tiered_referrals_invited')}
          </FittingText>
        </FadeInView>
      ) : (
        <StandardSecondaryButton buttonSize="small" disableUpperCasing onPress={() => void invite(friend)}>
          {loc('tiered_referrals_invite')}
        </StandardSecondaryButton>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  invited: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  check: { width: 15, height: 15, tintColor: TieredReferralsColors.invited },
  invitedText: { fontFamily: FontNames.museo700, fontSize: 15, color: TieredReferralsColors.invited },
});
