import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsIcon } from '../controls/GuildsIcon';
import { membersText, nameOf } from '../controls/guildTexts';
import { ClubSurfaceColors } from '../featureColours';
import { GuildsIconSize } from '../models/GuildsUtils';
import { howClubDoes } from '../slots';

/** The player's club on their card, and the way to it. */
export default observer(function GuildProfileInfoCell({ user }: { user: UserModel }) {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const guild = guildsStore.isEnabled ? guildsStore.getPlayerGuild(user.vantrel_account_id) : undefined;
  if (!guild) return null;
  const open = () => {
    const destination = { routeName: NavigationRouteName.GuildPreview, params: { guildId: guild.guildId } };
    void DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
  };
  return (
    <BetterTouchableOpacity accessibilityLabel={nameOf(guild)} onPress={open}>
      <Gradient colors={ClubSurfaceColors.head} end={{ x: 1, y: 0 }} style={styles.row}>
        <GuildsIcon name={guild.guildIcon} size={GuildsIconSize.Medium} tier={guild.tier} iconSideLength={42} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} minimumFontScale={0.6} style={styles.name}>
            {nameOf(guild)}
          </FittingText>
          <FittingText numberOfLines={1} style={styles.members}>
            {howClubDoes.get()(guild) || membersText(guild)}
          </FittingText>
        </View>
        <Image source={Images.icon_caret_cell} style={styles.caret} />
      </Gradient>
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingVertical: 6,
    paddingHorizontal: 16,
  },
  texts: { flex: 1, minWidth: 0 },
  name: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.white },
  members: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: ClubSurfaceColors.headText },
  caret: { tintColor: NeutralColors.white },
});
