import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { ClubPrimaryColors } from '@/ui/theme/tokens';
import { GuildsIcon } from '../controls/GuildsIcon';
import { GuildsIconSize, kDefaultGuildIcon } from '../models/GuildsUtils';

/** The sign of a player's club, beside their name: white on violet for the player's own, the bare shield for others. */
export default observer(function GuildListBadge({ user }: { user: UserModel }) {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { vantrel_account_id: accountId } = user;
  const guild = guildsStore.isEnabled ? guildsStore.getPlayerGuild(accountId) : undefined;
  if (!guild) return null;
  const isMate = guild === guildsStore.currentGuild;
  return (
    <View accessibilityLabel={guild.name} style={isMate && styles.mate}>
      {isMate ? (
        <Image source={signOf(guild.guildIcon)} style={styles.sign} />
      ) : (
        <GuildsIcon name={guild.guildIcon} size={GuildsIconSize.Small} iconSideLength={kShield} />
      )}
    </View>
  );
});

const kShield = 19;

type Sign = Extract<keyof typeof Images, `icon_club_sign_${string}`>;

/** Clubs may have signs that are newer than the app. */
const signOf = (icon: string | undefined) =>
  Images[`icon_club_sign_${icon}` as Sign] ?? Images[`icon_club_sign_${kDefaultGuildIcon}`];

const styles = StyleSheet.create({
  mate: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 26,
    height: 20,
    borderRadius: 6,
    backgroundColor: ClubPrimaryColors.purple,
  },
  sign: { width: 14, height: 14 },
});
