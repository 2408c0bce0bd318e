import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { BadgeBubble } from '@/ui/controls/BadgeBubble';
import { Piece } from '@/ui/controls/Piece';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { BetterTouchableHighlightWithTooltip } from '@/ui/tooltip/controlsWithTooltip';
import { friendsRelocation, profileShareFlow } from '../slots';
import { ProfileTaxonomy } from '../ProfileTaxonomy';
import '../texts/profileTexts';
import { kProfileUnderlayColor, profileStyles } from './profileStyles';

/** So long after its tooltip has gone, a press on the friends' button still counts as one that followed it. */
const kEcho = 2000;

/** Leads to the player's friends, and shares the profile where there is a way to. */
export const SocialSection = observer(function SocialSection() {
  const share = profileShareFlow.get();
  return (
    <View style={styles.section}>
      {share && (
        <FittingText numberOfLines={1} style={profileStyles.note}>
          {loc('friends_profile_share_text')}
        </FittingText>
      )}
      <View style={[profileStyles.row, styles.buttons]}>
        {share && (
          <StandardPrimaryButton buttonSize="medium" onPress={() => void share()} style={styles.share}>
            {loc('friends_profile_share_button_text')}
          </StandardPrimaryButton>
        )}
        <FriendsButton />
      </View>
    </View>
  );
});

const FriendsButton = observer(function FriendsButton() {
  const eventEmitterService = useDependency(ServiceTypes.EventEmitter);
  const navigationService = useDependency(ServiceTypes.Navigation);
  const { friendsBadgeCount } = useDependency(ScreenStoreTypes.MyProfile);
  const tooltip = useRelocationTooltip();
  useMountEffect(() => {
    if (friendsRelocation.get()?.isNews()) {
      eventEmitterService.emitWithType(AppEvents.ShowFriendsRelocationTooltip, {});
    }
  });
  const open = () => {
    ProfileTaxonomy.trackFriendsButtonClicks();
    if (tooltip.isShown.current) friendsRelocation.get()?.onFollowed();
    void navigationService.navigate({ routeName: NavigationRouteName.Social, params: { entry: 'profile' } });
  };
  const { gradientBottomColor, gradientTopColor, shadowColor, fontColor } =
    StandardGradientButtonColors.Secondary.denim;
  return (
    <View style={styles.friends}>
      <BetterTouchableHighlightWithTooltip
        underlayColor={kProfileUnderlayColor}
        onPress={open}
        style={styles.friendsTouchable}
        event={AppEvents.ShowFriendsRelocationTooltip}
        hideEvent={AppEvents.HideFriendsRelocationTooltip}
        useStandardTooltip
        tooltipPosition="below"
        tooltipText={loc('friends_relocation_tooltip')}
        onTooltipShown={tooltip.onShown}
        onTooltipDismiss={tooltip.onDismiss}
      >
        <Piece
          face={[gradientTopColor, gradientBottomColor]}
          back={shadowColor}
          radius={kHeight / 2}
          style={styles.friendsPiece}
          faceStyle={profileStyles.row}
        >
          <Image source={Images.icon_profile_friends} style={styles.icon} />
          <FittingText numberOfLines={1} style={[styles.friendsTitle, { color: fontColor }]}>
            {loc('friends_profile')}
          </FittingText>
        </Piece>
      </BetterTouchableHighlightWithTooltip>
      {friendsBadgeCount > 0 && (
        <BadgeBubble
          value={friendsBadgeCount}
          badgeKey={NotificationBadgeKey.Social}
          fontSize={13}
          style={styles.badge}
        />
      )}
    </View>
  );
});

/** Knows whether the tooltip shows or has just shown. It ends with the screen. */
function useRelocationTooltip() {
  const eventEmitterService = useDependency(ServiceTypes.EventEmitter);
  const isShown = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      if (isShown.current) eventEmitterService.emitWithType(AppEvents.HideFriendsRelocationTooltip, {});
    },
    [eventEmitterService],
  );
  return {
    isShown,
    onShown: () => {
      clearTimeout(timer.current);
      isShown.current = true;
      friendsRelocation.get()?.onShown();
    },
    onDismiss: () => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => (isShown.current = false), kEcho);
    },
  };
}

const kHeight = 42;

const styles = StyleSheet.create({
  section: { gap: 10, marginVertical: 16 },
  buttons: { gap: 12 },
  share: { flex: 1 },
  friends: { flex: 1 },
  friendsTouchable: { borderRadius: kHeight / 2 },
  friendsPiece: { height: kHeight, marginBottom: 4 },
  friendsTitle: { flexShrink: 1, marginLeft: 8, fontFamily: FontNames.museo700, fontSize: 17 },
  icon: { width: 22, height: 22 },
  badge: { position: 'absolute', top: -8, right: 0 },
});
