import { StyleSheet } from 'react-native';
import { CarouselCellTaxonomy, GameListConstants, type CarouselCellProps } from '@/features/games-list';
import { spacing } from '@/ui/theme/tokens';
import { GuildOneClickJoinCell } from '../discover/GuildOneClickJoinCell';

/** The first open club that suits the player, among what home offers. */
export default function GuildOneClickJoinCarouselCell(props: CarouselCellProps) {
  const { extraOnClickHandler, getOnClickTaxonomy, index, section } = props;
  const press = (family: string) => {
    extraOnClickHandler?.(section);
    const record = getOnClickTaxonomy?.(section, index);
    if (record) CarouselCellTaxonomy.track({ ...record, family });
  };
  return <GuildOneClickJoinCell hideAnimation isLow onPress={press} style={styles.cell} />;
}

const styles = StyleSheet.create({
  cell: { height: GameListConstants.FeatureCarouselHeight - 4, marginHorizontal: spacing.listSide },
});
