/*
 * Draws a system message about the club, such as a member joining or being promoted. The message
 * type picks a localised sentence from one map and an icon from another, and the sentence is
 * filled with the member's short name and a duration. When the member is unknown or the type has
 * no sentence, the text that came with the message is shown instead. Leaving is drawn as a plain
 * line, the rest as a card with a picture.
 */
import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { durationText } from '@/core/text/durationText';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { type ConversationMessageModel, MessageType } from '@/features/chat';
import { HighlightText } from '@/ui/controls/HighlightText';
import { Gradient } from '@/ui/layout/Gradient';
import { Avatar } from '@/ui/players/Avatar';
import { ProfilePic } from '@/ui/players/ProfilePic';
import { AvatarSize, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { HubColors } from '../hubColours';
import { subjectOf } from '../../models/clubMessages';
import '../texts/hubTexts';

/**
 * The values are functions, so loc runs when an announcement is drawn and not when the module
 * loads. The keys are typed as unknown so that a missing type can be looked up too; it finds
 * nothing.
 */
const texts: ReadonlyMap<unknown, () => string> = new Map([
  [MessageType.guildJoin, () => loc('guilds_system_message_join')],
  [MessageType.guildLeave, () => loc('guilds_system_message_left')],
  [MessageType.guildPromote, () => loc('guilds_system_message_promote')],
  [MessageType.guildPromoteOfficer, () => loc('guilds_system_message_promote_officer')],
  [MessageType.guildBoostPurchase, () => loc('guilds_system_message_boost_purchase')],
]);

/**
 * Joining and leaving have no entry, so no icon is drawn for them.
 */
const signs: ReadonlyMap<unknown, () => ImageSourcePropType> = new Map([
  [MessageType.guildPromote, () => Images.icon_club_leader],
  [MessageType.guildPromoteOfficer, () => Images.icon_club_officer],
  [MessageType.guildBoostPurchase, () => Images.icon_trophy_boost],
]);

/** Only of a boost that a member has bought. */
const boostTimeOf = (meta: ConversationMessageModel['meta']): string =>
  durationText((Number(meta?.['duration']) || 0) * kSecondInMillis);

/** What has happened in the club. A member's leaving is told without much ado. */
export const GuildAnnouncement = observer(function GuildAnnouncement({
  message,
}: {
  message: ConversationMessageModel;
}) {
  const { meta, text } = message;
  // The member is the one subjectOf names, which is not simply taken to be the message's plid.
  const user = DependencyContainer.get(DomainStoreTypes.User).getUserByPlid(subjectOf(message));
  // The meta value may be of another type, so systemText is used only if it is a string with
  // something in it; otherwise the message's text serves.
  const ownText = typeof meta?.systemText === 'string' && meta.systemText ? meta.systemText : text;
  const format = texts.get(meta?.type);
  // The duration arrives in seconds: 3600 becomes 3,600,000 milliseconds before it is put into
  // words. A missing or unreadable one turns into NaN and then into 0, so types without a duration
  // pass through here as well.
  const news = user && format ? sprintf(format(), user.shortenedDisplayName, boostTimeOf(meta)) : ownText;
  if (meta?.type === MessageType.guildLeave) return <Text style={styles.line}>{news}</Text>;
  const sign = signs.get(meta?.type)?.();
  return (
    <Gradient colors={HubColors.announcement} style={styles.card}>
      {user ? (
        <Avatar
          user={user}
          size={AvatarSize.XXSmall}
          includeFrame={false}
          includeEmblem={false}
          includePresence={false}
        />
      ) : (
        <ProfilePic nameInitial="?" size={AvatarSize.XXSmall} />
      )}
      <HighlightText baseTextStyle={styles.text} highlightTextStyle={styles.name}>
        {news}
      </HighlightText>
      {sign !== undefined && <Image source={sign} style={styles.sign} />}
    </Gradient>
  );
});

/**
 * The card's radius of 21 is half its least height of 42, which gives a card of one line fully
 * round ends.
 */
const styles = StyleSheet.create({
  line: {
    marginTop: 9,
    fontFamily: FontNames.museo300,
    fontSize: 14,
    lineHeight: 19,
    textAlign: 'center',
    color: NeutralColors.slate,
  },
  card: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    minHeight: 42,
    marginTop: 9,
    paddingVertical: 5,
    paddingLeft: 7,
    paddingRight: 16,
    borderRadius: 21,
  },
  text: { flexShrink: 1, fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 21, color: NeutralColors.white },
  name: { fontFamily: FontNames.museo700 },
  sign: { width: 20, height: 20 },
});
