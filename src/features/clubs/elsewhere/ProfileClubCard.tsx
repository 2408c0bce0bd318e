import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors, SettingsColors } from '@/ui/theme/tokens';
import { GuildsIcon } from '../controls/GuildsIcon';
import { membersText, nameOf } from '../controls/guildTexts';
import { kDefaultGuildIcon, GuildsIconSize } from '../models/GuildsUtils';
import { howClubDoes } from '../slots';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';

function openClubs(): void {
  GuildsTaxonomy.trackProfileClubCardClicked();
  const { hasCurrentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  if (!hasCurrentGuild) return void DependencyContainer.get(ScreenStoreTypes.Guilds).showDiscover();
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GuildsInfo });
}

/** The player's club on their own profile, or the way to one. */
export default observer(function ProfileClubCard() {
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const title = currentGuild ? nameOf(currentGuild) : loc('guilds_profile_none_title');
  return (
    <BetterTouchableOpacity accessibilityLabel={title} onPress={openClubs}>
      <Card style={styles.card}>
        <GuildsIcon
          name={currentGuild?.guildIcon ?? kDefaultGuildIcon}
          size={GuildsIconSize.Medium}
          tier={currentGuild?.tier}
          iconSideLength={56}
        />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.title}>
            {title}
          </FittingText>
          <FittingText numberOfLines={2} style={styles.text}>
            {currentGuild
              ? howClubDoes.get()(currentGuild) || membersText(currentGuild)
              : loc('guilds_profile_none_text')}
          </FittingText>
        </View>
        <Image source={Images.icon_caret_cell} style={styles.caret} />
      </Card>
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16, paddingVertical: 14 },
  texts: { flex: 1, minWidth: 0 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24, color: NeutralColors.quillInk },
  text: { ...Fonts.body, fontSize: 15, lineHeight: 20, color: NeutralColors.slate },
  caret: { tintColor: SettingsColors.caret },
});
