/*
 * Draws the notice for a player who has become an officer: the club's name is put into a
 * translated sentence, with a badge beside it. It keeps no state, and the message is limited to
 * three lines however long the name is.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import '../hub/texts/hubTexts';

/** The player helps to lead the club from now on. */
export const GuildOfficerPromotionInlineNotification = ({ guildName }: { readonly guildName: string }) => (
  <DefaultInlineNotification
    message={sprintf(loc('guilds_officer_promotion_inline'), guildName)}
    messageProps={{ numberOfLines: 3 }}
    renderLeftDecoration={() => <Image source={Images.badge_club_officer} resizeMode="contain" style={styles.badge} />}
  />
);

const styles = StyleSheet.create({ badge: { alignSelf: 'center', width: 60, height: 60 } });
