import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { GuildsIcon } from '../controls/GuildsIcon';
import { GuildsIconSize } from '../models/GuildsUtils';

/** The sign of a player's club, beside their name. Those of the player's own club have another one on it. */
export default observer(function GuildListBadge({ user }: { user: UserModel }) {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { vantrel_account_id: accountId } = user;
  const guild = guildsStore.isEnabled ? guildsStore.getPlayerGuild(accountId) : undefined;
  if (!guild) return null;
  const isMate = !user.isCurrentUser && guild === guildsStore.currentGuild;
  return (
    <View accessibilityLabel={guild.name} style={[styles.badge, isMate && styles.mate]}>
      <GuildsIcon name={guild.guildIcon} size={GuildsIconSize.Small} tier={guild.tier} iconSideLength={kSide} />
      {isMate && <Image source={Images.icon_club_mate} style={styles.sign} />}
    </View>
  );
});

const kSide = 26;

const styles = StyleSheet.create({
  badge: { marginRight: 2 },
  mate: { marginRight: 8 },
  sign: { position: 'absolute', left: 16, top: 10, width: 18, height: 18 },
});
