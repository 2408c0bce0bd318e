/*
 * Decides how one row of the club chat is drawn. Join requests are handled first, then system
 * messages, then the player's own messages, and what remains comes from other members and gets a
 * name and a face. Own and members' messages meet again in Content, which tries a registered card,
 * then the game request bubble, then the ordinary chat message. The neighbouring rows serve to
 * find where a run of messages by one member begins and ends.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DateUtils } from '@/core/time/DateUtils';
import { type ConversationMessageModel, MessageType, showPlayerCards } from '@/features/chat';
import { ChatMessage } from '@/features/chat/later';
import type { UserModel } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Avatar } from '@/ui/players/Avatar';
import { ProfilePic } from '@/ui/players/ProfilePic';
import { AvatarSize, FontNames } from '@/ui/theme/tokens';
import { HubColors } from '../hubColours';
import { isSystemMessage } from '../../models/clubMessages';
import { GuildRole } from '../../models/guildNames';
import { guildMessageViews } from '../../slots';
import type { ClubRow } from '../ClubChatSession';
import '../texts/hubTexts';
import { GuildAnnouncement } from './GuildAnnouncement';
import { GuildsChatJoinRequest } from './GuildsChatJoinRequest';
import { GuildStartRequestMessageBubble } from './GuildStartRequestMessageBubble';

interface ClubChatRowProps {
  /**
   * Holds either a join request or a message. The two neighbours are undefined at the ends of the
   * list.
   */
  row: ClubRow;
  older: ClubRow | undefined;
  newer: ClubRow | undefined;
}

/** The same member has written both, on the same day. */
function areTogether(one: ClubRow, other: ClubRow | undefined): boolean {
  // A join request has no message, so it breaks a run, as does the end of the list.
  if (!one.message || !other?.message || one.message.plid !== other.message.plid) return false;
  // A system message breaks a run even when it has the same plid as its neighbour.
  if (isSystemMessage(one.message) || isSystemMessage(other.message)) return false;
  // Messages at 23:58 and 00:03 by the same member are not together, so the first shows a face and
  // the second a name.
  return DateUtils.sameCalendarDay(new Date(one.createdAt), new Date(other.createdAt));
}

export const ClubChatRow = observer(function ClubChatRow({ row, older, newer }: ClubChatRowProps) {
  const { currentUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { message, requesterId } = row;
  // Compared with undefined and not tested for truth, so that an id of 0 would still count as a
  // request.
  if (requesterId !== undefined) return <GuildsChatJoinRequest plid={requesterId} />;
  if (!message) return null;
  // A message without a type in its meta is treated as plain text.
  const type = message.meta?.type ?? MessageType.plaintext;
  // Within this function View is the registered message view, not the one from React Native. It is
  // used for system messages; Content does its own lookup for the others.
  const View = guildMessageViews.find(type);
  if (isSystemMessage(message)) return View ? <View message={message} /> : <GuildAnnouncement message={message} />;
  if (message.plid === currentUser.vantrel_account_id) return <Content message={message} isOwn />;
  // For three messages in a row by one member on one day, the oldest gets the name, the middle one
  // neither, and the newest the face.
  return <FromMember message={message} isFirst={!areTogether(row, older)} isLast={!areTogether(row, newer)} />;
});

/** What only a club can say is plain text here. */
const Content = observer(function Content({ message, isOwn }: { message: ConversationMessageModel; isOwn: boolean }) {
  const type = message.meta?.type ?? MessageType.plaintext;
  // A registered card comes before the built-in kinds. It gets the message without isOwn, so it
  // has to find out for itself whose message it is.
  const Card = guildMessageViews.find(type);
  if (Card) return <Card message={message} />;
  if (type === MessageType.guildStartGameRequest) {
    return <GuildStartRequestMessageBubble message={message} isOwn={isOwn} />;
  }
  return <ChatMessage message={message} isOwn={isOwn} partnerBack={HubColors.saidBack} />;
});

interface FromMemberProps {
  message: ConversationMessageModel;
  /** Among several messages in a row the first has the name, and the last the face. */
  isFirst: boolean;
  isLast: boolean;
}

/**
 * The face's column keeps its width when it is empty, so all bubbles of a run start at the same
 * left edge.
 */
const FromMember = observer(function FromMember({ message, isFirst, isLast }: FromMemberProps) {
  return (
    <View style={styles.row}>
      <View style={styles.face}>{isLast && <Face accountId={message.plid} />}</View>
      <View style={styles.said}>
        {isFirst && <Name accountId={message.plid} />}
        <Content message={message} isOwn={false} />
      </View>
    </View>
  );
});

/** Members whom the app does not know, or who have blocked the player, show no picture. */
const Face = observer(function Face({ accountId }: { accountId: number }) {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  // This function and showGuildUserContextMenu are taken off their stores and called on their own,
  // so they must not depend on being called as methods.
  const { isPlayerInGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { showGuildUserContextMenu } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const user = userStore.getUserByPlid(accountId);
  // Membership is checked at the press, not when the row is drawn. For a former member the player
  // cards open instead, and if no function for them is registered the press does nothing.
  const openMenu = (member: UserModel) =>
    // Former members have no menu.
    isPlayerInGuild(member.vantrel_account_id) ? showGuildUserContextMenu(member) : showPlayerCards.get()?.([member]);
  // Without a user there is nothing to open, so this picture cannot be pressed.
  if (!user) return <ProfilePic nameInitial="?" size={AvatarSize.XSmall} />;
  // The list holds user ids, not the account id that came with the message, so the user has to be
  // looked up first. The picture is hidden but can still be pressed, and its label still gives the
  // name.
  if (userStore.currentUser.blocked_by_users?.includes(user.id)) {
    return (
      <BetterTouchableOpacity accessibilityLabel={user.displayName} onPress={() => void openMenu(user)}>
        <ProfilePic nameInitial="?" size={AvatarSize.XSmall} />
      </BetterTouchableOpacity>
    );
  }
  return (
    <Avatar
      user={user}
      size={AvatarSize.XSmall}
      includeFrame={false}
      includeEmblem={false}
      includePresence={false}
      onPress={() => void openMenu(user)}
    />
  );
});

const Name = observer(function Name({ accountId }: { accountId: number }) {
  // The role is the one held in the current guild now, not at the time of writing, so a promotion
  // also changes the name line above older messages.
  const { currentGuild, getPlayerRole } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const user = DependencyContainer.get(DomainStoreTypes.User).getUserByPlid(accountId);
  if (!user) return null;
  const role = getPlayerRole(String(accountId), currentGuild);
  // For an ordinary member the empty array leaves both values undefined: no icon is drawn and
  // nothing follows the name.
  const [sign, ending] =
    role === GuildRole.Leader
      ? [Images.icon_club_leader, loc('guilds_leader_name_ending')]
      : role === GuildRole.Officer
        ? [Images.icon_club_officer, loc('guilds_officer_name_ending')]
        : [];
  return (
    // Each message says who has written it: only a role is news.
    <View aria-hidden={!sign} style={styles.by}>
      {sign && <Image source={sign} style={styles.role} />}
      <Text numberOfLines={1} style={styles.name}>
        {user.shortenedDisplayName}
        {ending}
      </Text>
    </View>
  );
});

/**
 * The name's bottom margin of -6 takes back part of the top margin that a bubble brings along.
 * Under a name, the game request bubble's 9 becomes 3.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 9 },
  face: { width: AvatarSize.XSmall + 3, marginBottom: 3 },
  said: { flexShrink: 1 },
  by: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 10, marginLeft: 4, marginBottom: -6 },
  role: { width: 20, height: 20 },
  name: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 20, color: HubColors.name },
});
