/*
 * Builds the options of a notice that invites the player to a club, without showing it. The icon's
 * address, the texts and the link are worked out when the function is called, and the content is
 * drawn later from these values. A club that changes in between therefore does not change the
 * notice.
 */
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import type { InlineNotificationOptions } from '@/ui/notices/InlineNotificationOptions';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import '../hub/texts/hubTexts';
import type { GuildModel } from '../models/GuildModel';
import { GuildsIconSize, GuildsUtils } from '../models/GuildsUtils';
import { linkToClubs } from './linkToClubs';

/** A club would like to have the player. It leads to the club's page. */
export function buildGuildInviteInlineNotification(guild: GuildModel, inviter?: UserModel): InlineNotificationOptions {
  const { guildIcon, guildId, name } = guild;
  const icon = GuildsUtils.getGuildsIconUri(guildIcon, GuildsIconSize.Medium);
  // The inviter's name is passed first and the club's second. Without an inviter, another text is
  // used that is given only the club's name.
  const message = inviter
    ? sprintf(loc('guilds_invite_message_inline'), inviter.displayName, name)
    : sprintf(loc('guilds_invite_message'), name);
  return {
    kind: 'news',
    uniqueIdentifier: 'GuildInvitelineNotification',
    callToAction: loc('guilds_join_button_title'),
    onPress: linkToClubs(DeepLinkScreen.GuildPreview, { qv_guild_id: guildId }),
    showClose: true,
    // The icon's address is also the image's key, so a different address mounts a new image
    // instead of reusing the old one.
    renderContent: () => (
      <DefaultInlineNotification
        message={message}
        messageStyle={styles.message}
        messageProps={{ numberOfLines: 3, minimumFontScale: 1 }}
        renderLeftDecoration={() => <RemoteImage key={icon} uri={icon} alt="" style={styles.icon} />}
      />
    ),
  };
}

const styles = StyleSheet.create({
  message: { fontSize: 16, textAlign: 'center' },
  icon: { alignSelf: 'center', width: 56, height: 56 },
});
