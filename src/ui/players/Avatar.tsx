import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { BetterTouchableOpacity } from '../controls/BetterTouchableOpacity';
import { getProfileFrameUrl } from '../pictures/getProfileFrameUrl';
import { StyleCache } from '../theme/StyleCache';
import { AvatarSize, NeutralColors, ProfileFrameSizes } from '../theme/tokens';
import { AchievementEmblem, type AvatarUser } from './avatarParts';
import { PresenceDot } from './PresenceDot';
import { ProfileFrame } from './ProfileFrame';
import { ProfilePic, type ProfilePicProps } from './ProfilePic';

const kFrameScale = 1.1;

/** The size of the frame around an avatar, in points. */
export function getProfileFrameSize(size: number): number {
  const name = (Object.keys(AvatarSize) as (keyof typeof AvatarSize)[]).find(key => AvatarSize[key] === size);
  return name ? ProfileFrameSizes[name] : kFrameScale * size;
}

export interface AvatarProps<User extends AvatarUser = AvatarUser> extends Omit<
  ProfilePicProps,
  'profileImageUrl' | 'nameInitial'
> {
  user: User | null | undefined;
  onPress?: ((user: User) => unknown) | undefined;
  includeFrame?: boolean | undefined;
  /** A frame to try on: drawn in place of the player's own, and also where that is left out. */
  customFrameUri?: ImageSourcePropType | undefined;
  /** With the player’s level. */
  includeEmblem?: boolean | undefined;
  /** Left out for the signed-in player unless asked for. */
  includePresence?: boolean | undefined;
  displayLocked?: boolean | undefined;
  onFrameImageLoaded?: (() => void) | undefined;
  onFrameImageError?: (() => void) | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

function DrawnAvatar<User extends AvatarUser>({
  user,
  size,
  onPress,
  includeFrame = true,
  customFrameUri,
  includeEmblem = false,
  includePresence = !user?.isCurrentUser,
  displayLocked = false,
  onFrameImageLoaded,
  onFrameImageError,
  style,
  children,
  ...pictureProps
}: AvatarProps<User>) {
  const configStore = DependencyContainer.get(DomainStoreTypes.Config);
  if (!user) return null;
  const url = user.getImageUrl(size, configStore.getString('FacebookProfileUrlFormatter'));
  const frameUrl = includeFrame ? getProfileFrameUrl(user) : undefined;
  const frame = customFrameUri ?? (frameUrl && { uri: frameUrl });
  const isOnline = includePresence && DependencyContainer.find(DomainStoreTypes.Presence)?.isOnline(user.id);
  const frameSize = getProfileFrameSize(size);
  const styles = styleCache.getOrCreateStyle(size, frame ? frameSize : size + 2 * kRing);
  const hasEmblem =
    includeEmblem && AchievementEmblem.isRegistered() && !user.isOpenPracticePartnerBot && !user.isCelebribot;
  const picture = (
    <ProfilePic
      key={`${url}_${user.id}`}
      {...pictureProps}
      profileImageUrl={url}
      nameInitial={user.firstInitial}
      size={size}
    />
  );
  return (
    <View style={[style, styles.avatar]}>
      {isOnline && <PresenceDot size={size} style={styles.presence} />}
      {onPress ? (
        <BetterTouchableOpacity accessibilityLabel={user?.displayName} onPress={() => onPress(user)}>
          {picture}
        </BetterTouchableOpacity>
      ) : (
        picture
      )}
      {displayLocked && <Image source={Images.icon_lock_goldframe_shadow} resizeMode="contain" style={styles.lock} />}
      {frame && (
        <ProfileFrame
          source={frame}
          pictureSize={size}
          size={frameSize}
          onLoad={onFrameImageLoaded}
          onError={onFrameImageError}
        />
      )}
      {hasEmblem && (
        <View style={styles.emblem}>
          <AchievementEmblem user={user} size={size} />
        </View>
      )}
      {children}
    </View>
  );
}

/** The one way the app shows a player: their picture in its frame, with what there is to say about them. */
export const Avatar = observer(DrawnAvatar) as typeof DrawnAvatar;

/** How far the ring of a picture and the back below it reach at the lower right, where the dot is. */
const kRing = 4;

/** The dot peeps out from behind the picture or its frame. */
const styleCache = new StyleCache((size: number, outerSize: number) => {
  const dot = size / 6;
  const reach = (outerSize / 2 + dot * 0.4) * Math.SQRT1_2;
  return StyleSheet.create({
    avatar: { width: size, height: size, overflow: 'visible' },
    presence: {
      position: 'absolute',
      top: size / 2 + reach - dot / 2,
      left: size / 2 + reach - dot / 2,
      boxShadow: `0 0 0 ${size < 40 ? 1.5 : 2}px ${NeutralColors.white}`,
    },
    lock: {
      position: 'absolute',
      top: size * 0.25,
      left: size * 0.25,
      width: size / 2,
      height: size / 2,
      pointerEvents: 'none',
    },
    emblem: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'none' },
  });
});
