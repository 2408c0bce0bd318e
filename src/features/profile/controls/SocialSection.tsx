import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { NewsBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { Piece } from '@/ui/controls/Piece';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { BetterTouchableHighlightWithTooltip } from '@/ui/tooltip/controlsWithTooltip';
import { friendsRelocation, profileShareFlow } from '../slots';
import { ProfileTaxonomy } from '../ProfileTaxonomy';
import '../texts/profileTexts';
import { kProfileUnderlayColor, profileStyles } from './profileStyles';
import { useHalfCardFontSize } from './useHalfCardFontSize';

/** How long after its tooltip has gone a press on the friends' button still counts as an answer to it. */
const kEcho = 2000;

/** Leads to the player's friends, and shares the profile where there is a way to. */
export const SocialSection = observer(function SocialSection() {
  const share = profileShareFlow.get();
  const titles = [loc('friends_profile_share_button_text'), loc('friends_profile')];
  const fontSize = useHalfCardFontSize(titles);
  return (
    <View style={styles.section}>
      {share && (
        <FittingText numberOfLines={1} style={profileStyles.note}>
          {loc('friends_profile_share_text')}
        </FittingText>
      )}
      <View style={[profileStyles.row, styles.buttons]}>
        {share && (
          <BetterTouchableHighlight
            accessibilityRole="button"
            underlayColor={kProfileUnderlayColor}
            onPress={() => void share()}
            style={[styles.half, styles.touchable]}
          >
            <Face
              colours={StandardGradientButtonColors.Primary.denim}
              icon={Images.icon_share}
              title={titles[0]!}
              fontSize={fontSize}
            />
          </BetterTouchableHighlight>
        )}
        <FriendsButton fontSize={fontSize} />
      </View>
    </View>
  );
});

interface FaceProps {
  readonly colours: {
    readonly [part in 'fontColor' | 'shadowColor' | 'gradientTopColor' | 'gradientBottomColor']: string;
  };
  readonly icon: ImageSourcePropType;
  readonly title: string;
  readonly fontSize: number;
}

const Face = ({ colours, fontSize, icon, title }: FaceProps) => (
  <Piece
    face={[colours.gradientTopColor, colours.gradientBottomColor]}
    back={colours.shadowColor}
    radius={kHeight / 2}
    style={styles.piece}
    faceStyle={[profileStyles.row, styles.face]}
  >
    <Image source={icon} style={[styles.icon, { tintColor: colours.fontColor }]} />
    <FittingText
      numberOfLines={1}
      allowFontScaling={false}
      style={[styles.title, { color: colours.fontColor, fontSize }]}
    >
      {title}
    </FittingText>
  </Piece>
);

const FriendsButton = observer(function FriendsButton({ fontSize }: Pick<FaceProps, 'fontSize'>) {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const { friendsBadgeCount } = DependencyContainer.get(ScreenStoreTypes.MyProfile);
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
  return (
    <View style={styles.half}>
      <BetterTouchableHighlightWithTooltip
        underlayColor={kProfileUnderlayColor}
        onPress={open}
        style={styles.touchable}
        event={AppEvents.ShowFriendsRelocationTooltip}
        hideEvent={AppEvents.HideFriendsRelocationTooltip}
        useStandardTooltip
        tooltipPosition="below"
        tooltipText={loc('friends_relocation_tooltip')}
        onTooltipShown={tooltip.onShown}
        onTooltipDismiss={tooltip.onDismiss}
      >
        <Face
          colours={StandardGradientButtonColors.Secondary.denim}
          icon={Images.icon_profile_friends}
          title={loc('friends_profile')}
          fontSize={fontSize}
        />
      </BetterTouchableHighlightWithTooltip>
      {friendsBadgeCount > 0 && (
        <NewsBubble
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
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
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
  half: { flex: 1 },
  touchable: { borderRadius: kHeight / 2 },
  piece: { height: kHeight, marginBottom: 4 },
  face: { gap: 6, paddingHorizontal: 7 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700 },
  icon: { width: 22, height: 22 },
  badge: { position: 'absolute', top: -8, right: 0 },
});
