/*
 * Draws one friend as a row with a picture, a name, a line about their last game and a button. The
 * picture opens the player's card; the texts and the button both begin a game through `play`.
 * Where the friend stands is not passed in as data but asked for at the press, which keeps the
 * props steady while the list changes. The line with presence and flags is an observer of its own
 * and fits itself to the width of the list.
 */
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { showPlayerCards, SocialTaxonomy, type FriendPlace } from '@/features/discover';
import { SourceType, type UserModel } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames } from '@/ui/theme/tokens';
import '../texts/friendsTexts';
import { SocialScreenContext, type SocialEntry } from '../models/SocialEntry';
import { SocialSectionType } from '../models/SocialSectionType';
import { SocialUIUtils } from '../share/SocialUIUtils';
import { friendRowStyles as rows } from './friendRowStyles';
import { EnabledLanguagesFlagList } from './languageFlags';
import { useRoomInList } from './MeasuredList';

interface FriendCellProps {
  readonly user: UserModel;
  /** The first on its card. */
  readonly isFirst?: boolean;
  /**
   * Rounds off the lower end of the card. A caller that draws a header above the rows gives only
   * this and leaves `isFirst` out.
   */
  readonly isLast?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  /** Asked when the row is pressed. It must stay the same function, or all rows are drawn again. */
  readonly getTaxonomy: (user: UserModel) => FriendPlace;
}

/** How wide a list must be for a sentence in a row, and for flags, in points of usual text. */
const kRoomForSentence = 360;
/**
 * Both limits together give three looks. A list 400 wide has the sentence and up to two flags, one
 * of 300 the short text and one flag, one of 250 the short text alone.
 */
const kRoomForFlags = 280;

/**
 * The search is asked about first, so a friend found by it counts as `AlphaSearch` whatever the
 * section. Otherwise the section of new and returned players has its own type, and all else, even
 * a place without a section, is `Alpha`.
 */
function createTypeOf({ isSearchResult, section }: FriendPlace): GameCreateType {
  if (isSearchResult) return GameCreateType.AlphaSearch;
  return section === SocialSectionType.NewAndReact ? GameCreateType.NewAndReturned : GameCreateType.Alpha;
}

/** Asks for language and kind of game, then begins one. */
function play(user: UserModel, place: FriendPlace, entry: SocialEntry): void {
  // Read at the press and not while drawing, so the row does not follow presence for the sake of
  // the analytics.
  const isOnline = DependencyContainer.get(DomainStoreTypes.Presence).isOnline(user.id);
  SocialTaxonomy.trackFriendCellClick(user, place, isOnline, entry);
  // The flow goes on by itself: neither its end nor its failure comes back to the row.
  void DependencyContainer.get(ScreenStoreTypes.UserGame).startCreateGameWithConfigDialogFlow({
    opponentId: user.id,
    createType: createTypeOf(place),
  });
}

/** A friend: the picture opens their card, all else begins a game. */
export const FriendCell = observer(function FriendCell({ user, isFirst, isLast, style, getTaxonomy }: FriendCellProps) {
  // Tells how the player came to the screen; it only goes into the analytics.
  const { entry } = useContext(SocialScreenContext);
  // `getTaxonomy` is called here, at the press, so the place is the one that the friend has now.
  const begin = () => play(user, getTaxonomy(user), entry);
  const showCard = () => void showPlayerCards({ users: [user], overrideCellTypes: SourceType.NonDiscover });
  // A first row gets its own style in place of the divider. `style` comes last and so overrides
  // the rest.
  return (
    <View style={[rows.row, isFirst ? rows.first : rows.divided, isLast && rows.last, style]}>
      <BetterTouchableOpacity accessibilityRole="button" accessibilityLabel={user.displayName} onPress={showCard}>
        <Avatar user={user} size={AvatarSize.Small} />
      </BetterTouchableOpacity>
      <BetterTouchableOpacity activeOpacity={0.5} onPress={begin} style={rows.texts}>
        <FittingText numberOfLines={1} minimumFontScale={0.64} ellipsizeMode="tail" style={rows.name}>
          {user.displayName}
        </FittingText>
        <LastPlayed user={user} />
      </BetterTouchableOpacity>
      <CapsuleButton
        title={loc('lrm3_social_play_button')}
        accessibilityLabel={`${loc('lrm3_social_play_button')}, ${user.displayName}`}
        borderRadius={15}
        hitSlop={10}
        onPress={begin}
        style={styles.play}
        titleStyle={styles.playTitle}
      />
    </View>
  );
});

/** Follows presence and the clock, so that they redraw nothing else. */
const LastPlayed = observer(({ user }: { user: UserModel }) => {
  // These reads happen inside the small observer. Moved into `FriendCell`, they would redraw
  // picture and button with every change of presence.
  const presenceStore = DependencyContainer.get(DomainStoreTypes.Presence);
  // The width of the list, not of the screen, decides, so the row also fits a list that fills only
  // part of it.
  const room = useRoomInList();
  const time = presenceStore.getLastOnlineTime(user.id);
  return (
    <View style={styles.line}>
      <FittingText numberOfLines={1} minimumFontScale={0.7} ellipsizeMode="tail" style={[rows.note, styles.lastPlayed]}>
        {SocialUIUtils.getLastPlayedText(presenceStore.isOnline(user.id), room < kRoomForSentence, time)}
      </FittingText>
      {room >= kRoomForFlags && <EnabledLanguagesFlagList user={user} maxFlags={room < kRoomForSentence ? 1 : 2} />}
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  lastPlayed: { flexShrink: 1 },
  play: { position: 'relative', maxWidth: 84, height: 30, paddingHorizontal: 14 },
  playTitle: { fontFamily: FontNames.museo700 },
});
