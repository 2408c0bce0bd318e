import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { HeroBand } from '@/ui/headers/HeroBand';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, layout, NeutralColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { openPlayerSafety, openProfile } from './openSettings';

interface HeaderProps {
  /** The opponent's id. */
  userId: number;
}

const ConversationHeaderTitle = observer(function ConversationHeaderTitle({ userId }: HeaderProps) {
  const user = DependencyContainer.get(DomainStoreTypes.User).getUser(userId);
  if (!user) return <View style={styles.title} />;
  const open = openProfile(user);
  return (
    <View style={styles.title}>
      <Avatar user={user} size={AvatarSize.XXSmall} onPress={open} />
      {/* Players who hear the screen have the picture's button. */}
      <BetterTouchableOpacity accessible={false} accessibilityRole="none" onPress={open} style={styles.touchable}>
        <FittingText role="heading" numberOfLines={1} style={styles.name}>
          {user.displayName}
        </FittingText>
      </BetterTouchableOpacity>
    </View>
  );
});

/** What the player can do about the opponent. */
export const ConversationHeaderRight = observer(function ConversationHeaderRight({
  userId,
  color = NeutralColors.white,
}: HeaderProps & { color?: string }) {
  const user = DependencyContainer.get(DomainStoreTypes.User).getUser(userId);
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={loc('chat_options')}
      hitSlop={8}
      onPress={user && openPlayerSafety(user)}
      style={styles.options}
    >
      <Image source={Images.icon_chat_more} style={{ tintColor: color }} />
    </BetterTouchableOpacity>
  );
});

/** The way back, with whom the player chats, and what there is to do about them. */
export default observer(function ConversationHeader({ userId }: HeaderProps) {
  const parts = (
    <>
      <HeaderLeftButton containerStyle={styles.back} />
      <ConversationHeaderTitle userId={userId} />
      <ConversationHeaderRight userId={userId} />
    </>
  );
  return <HeroBand style={styles.band}>{parts}</HeroBand>;
});

const kSide = 44;

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    height: layout.kNavigationHeaderHeight,
    paddingHorizontal: 8,
  },
  back: { marginLeft: 8, marginRight: kSide - 23 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  touchable: { flexShrink: 1, flexDirection: 'row' },
  name: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 23, lineHeight: 29, color: NeutralColors.white },
  options: { width: kSide, height: kSide, alignItems: 'center', justifyContent: 'center' },
});
