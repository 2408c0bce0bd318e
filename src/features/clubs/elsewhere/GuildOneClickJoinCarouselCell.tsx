import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CarouselCellTaxonomy, GameListConstants, type CarouselCellProps } from '@/features/games-list';
import { CarouselLine, useIsCarouselLine } from '@/features/games-list/later';
import { spacing } from '@/ui/theme/tokens';
import { nameOf } from '../controls/guildTexts';
import { GuildOneClickJoinCell } from '../discover/GuildOneClickJoinCell';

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
    const join = () => {
      if (!guild) return undefined;
      press(guild.guildId);
      return guildsUIStore.joinAtOnce(guild);
    };
    return <CarouselLine title={guild && nameOf(guild)} description={loc('guilds_recommended')} onPress={join} />;
  }
  return <GuildOneClickJoinCell hideAnimation isLow onPress={press} style={styles.cell} />;
});

const styles = StyleSheet.create({
  cell: { height: GameListConstants.FeatureCarouselHeight - 4, marginHorizontal: spacing.listSide },
});
