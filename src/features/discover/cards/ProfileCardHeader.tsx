/*
 * Draws the top of a player card: picture, name and a one-line caption over a background. A card
 * may replace the background and the caption through its look, and whatever the header does not
 * use itself goes on to the caption. Name and caption are observers of their own, so a change in
 * what they read redraws them and not the whole header.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, type ColorValue, type ImageSourcePropType, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { getLastPlayedText, SourceType, type UserModel } from '@/features/players';
import { LargeImageBackground } from '@/ui/layout/LargeImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { suggestionReasons } from '../models/suggestionReasons';
import '../texts/discoverTexts';

/** What a card may change of its header. */
export interface ProfileCardHeaderLook {
  /**
   * Left out or passed as undefined, it gives way to the usual friend background.
   */
  readonly backgroundImage?: ImageSourcePropType | undefined;
  readonly backgroundImageTint?: string | undefined;
  /** Drawn behind the picture. */
  readonly backgroundGradient?: ReactNode;
  /** The colour of the caption below the name, and what it says. */
  readonly headerTextColor?: ColorValue | undefined;
  readonly headerDescriptionText?: string | undefined;
}

interface ProfileCardHeaderProps extends ProfileCardHeaderLook {
  readonly user: UserModel;
  readonly isMOTD: boolean;
}

/**
 * The header and its background both take this width, so no edge is left bare.
 */
export const kProfileCardWidth = 325;

/**
 * Sources with a fixed caption. The spread comes last, so an entry in suggestionReasons wins over
 * one here for the same source.
 */
const captions: Partial<Record<SourceType, string>> = {
  [SourceType.NewFriends]: 'discover_profile_card_new_lrm',
  [SourceType.ReactFriends]: 'discover_profile_card_is_back_lrm',
  ...suggestionReasons,
};

/** The others are suggested because they are here. Without a source it is somebody whom the player has looked up. */
const knownByTime: readonly (SourceType | undefined)[] = [SourceType.ActiveFriends, SourceType.Secondary, undefined];

/** Who is on the card, and why. */
export const ProfileCardHeader = ({
  user,
  isMOTD,
  backgroundImage = Images.bg_profile_friend_small,
  backgroundImageTint,
  backgroundGradient,
  ...caption
}: ProfileCardHeaderProps) => (
  <View style={styles.header}>
    {backgroundGradient}
    <LargeImageBackground source={backgroundImage} tintColor={backgroundImageTint} style={styles.ground}>
      <Avatar user={user} size={AvatarSize.Large} style={styles.picture} />
      <Name user={user} />
      <Caption user={user} isMOTD={isMOTD} {...caption} />
    </LargeImageBackground>
  </View>
);

/**
 * A long name may shrink to 0.64 of its 25 points, which is 16.
 */
const Name = observer(({ user }: { user: UserModel }) => (
  <FittingText numberOfLines={1} minimumFontScale={0.64} style={styles.name}>
    {user.displayName}
  </FittingText>
));

type CaptionProps = Pick<ProfileCardHeaderProps, 'user' | 'isMOTD' | 'headerTextColor' | 'headerDescriptionText'>;

const Caption = observer(function Caption({ user, isMOTD, headerTextColor, headerDescriptionText }: CaptionProps) {
  const presenceStore = DependencyContainer.get(DomainStoreTypes.Presence);
  const source = user.source_set;
  // News gets its own font and colour. The later entries in the style list win: for the MOTD the
  // font turns light again but the news colour stays, and a given headerTextColor replaces any
  // colour.
  const isNews = source === SourceType.NewFriends || source === SourceType.ReactFriends;
  // A function, so that presence is read only when no other caption applies. Cards with a fixed
  // caption do not follow it.
  const lastPlayed = () => {
    // Any source outside knownByTime counts as online without asking the store. For somebody
    // looked up, who has no source, the store decides; if offline, the text gets the "last played"
    // prefix.
    const isOnline = !knownByTime.includes(source) || presenceStore.isOnline(user.id);
    const text = getLastPlayedText(isOnline, true, presenceStore.getLastOnlineTime(user.id));
    return isOnline ? text : loc('lrm2_profile_card_view_last_played') + text;
  };
  // The MOTD title goes before the source. No source, or one without an entry, gives no key, and
  // the caption falls through to lastPlayed(). A given headerDescriptionText beats them all.
  const key = isMOTD ? 'motd_section_title' : source && captions[source];
  return (
    <FittingText
      numberOfLines={1}
      minimumFontScale={0.5}
      style={[
        styles.caption,
        isNews && styles.news,
        isMOTD && styles.plain,
        headerTextColor !== undefined && { color: headerTextColor },
      ]}
    >
      {headerDescriptionText ?? (key ? loc(key) : lastPlayed())}
    </FittingText>
  );
});

const styles = StyleSheet.create({
  header: { width: kProfileCardWidth, height: 173, overflow: 'hidden' },
  ground: { alignItems: 'center', width: kProfileCardWidth, height: 173, paddingHorizontal: 24 },
  picture: { marginTop: 16 },
  name: { marginTop: 12, fontFamily: FontNames.museo700, fontSize: 25, lineHeight: 30, color: NeutralColors.white },
  caption: { marginTop: 2, fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 21, color: NeutralColors.white },
  news: { fontFamily: FontNames.museo500, color: PrimaryColors.sunflower },
  plain: { fontFamily: FontNames.museo300 },
});
