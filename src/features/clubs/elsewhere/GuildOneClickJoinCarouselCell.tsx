import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CarouselCellTaxonomy, GameListConstants, type CarouselCellProps } from '@/features/games-list';
import { CarouselLine, useIsCarouselLine } from '@/features/games-list/later';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { spacing } from '@/ui/theme/tokens';
import { nameOf } from '../controls/guildTexts';
import { GuildOneClickJoinCell } from '../discover/GuildOneClickJoinCell';
import { GuildsIconSize, GuildsUtils } from '../models/GuildsUtils';

/** The first open club that suits the player, among what home offers. */
export default observer(function GuildOneClickJoinCarouselCell(props: CarouselCellProps) {
  const guildsUIStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const isLine = useIsCarouselLine();
  const { extraOnClickHandler, getOnClickTaxonomy, index, section } = props;
  const press = (family: string) => {
    extraOnClickHandler?.(section);
    const record = getOnClickTaxonomy?.(section, index);
    if (record) CarouselCellTaxonomy.track({ ...record, family });
  };
  const guild = guildsUIStore.firstOpenRecommendation;
  if (isLine) {
    const open = () => {
      if (!guild) return undefined;
      const { guildId } = guild;
      press(guildId);
      const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
      return navigationService.navigate({ routeName: NavigationRouteName.GuildPreview, params: { guildId } });
    };
    const title = guild && sprintf(loc('guilds_join_line'), nameOf(guild));
    const picture = { uri: GuildsUtils.getGuildsIconUri(guild?.guildIcon, GuildsIconSize.Small) };
    return <CarouselLine title={title} description={loc('guilds_recommended')} picture={picture} onPress={open} />;
  }
  return <GuildOneClickJoinCell hideAnimation isLow onPress={press} style={styles.cell} />;
});

const styles = StyleSheet.create({
  cell: { height: GameListConstants.FeatureCarouselHeight - 4, marginHorizontal: spacing.listSide },
});
