import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CustomTileRarity } from '@/features/board';
import { SectionTitle } from '@/features/inventory';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';
import type { CustomTilesStore } from '../stores/CustomTilesStore';
import { InProgressTilesetCell } from './InProgressTilesetCell';

interface RarityGroup {
  readonly title: string;
  readonly tilesets: readonly CustomTileUserDataModel[];
}

/** Favourites first, then what is there only for a time, then from the rarest to the most common. */
function groupByRarity(store: CustomTilesStore): readonly RarityGroup[] {
  const rest = new Set(store.inProgressTilesets);
  const take = (title: string, isWanted: (tilesetId: string) => boolean): RarityGroup => {
    const tilesets = [...rest].filter(({ tileset_id }) => isWanted(tileset_id));
    for (const each of tilesets) rest.delete(each);
    return { title, tilesets };
  };
  const isOf = (rarity: CustomTileRarity) => (id: string) => store.getStaticDataForTileset(id)?.rarity === rarity;
  const groups = [
    take('tile_group_favorites', id => store.isFavoriteTileset(id)),
    take('tile_group_featured', id => store.getStaticDataForTileset(id)?.isFeatureEarnedTile ?? false),
    take('tile_rarity_deluxe', isOf(CustomTileRarity.Deluxe)),
    take('tile_rarity_premium', isOf(CustomTileRarity.Premium)),
    take('tile_rarity_common', () => true),
  ];
  return groups.filter(({ tilesets }) => tilesets.length > 0);
}

/** The sets that the player has begun. */
export const InProgressTilesetsSection = observer(function InProgressTilesetsSection() {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const groups = groupByRarity(customTilesStore);
  if (groups.length === 0) return null;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <SectionTitle
          title={loc('inventory_screen_tab_in_progress')}
          count={customTilesStore.inProgressTilesets.length}
        />
      </View>
      {groups.map(({ title, tilesets }) => (
        <View key={title}>
          {groups.length > 1 && (
            <FittingText role="heading" numberOfLines={1} style={styles.rarity}>
              {loc(title).toLocaleUpperCase()}
            </FittingText>
          )}
          {tilesets.map(userData => (
            <InProgressTilesetCell key={userData.tileset_id} userData={userData} />
          ))}
        </View>
      ))}
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { marginTop: 12, paddingHorizontal: 8, paddingTop: 14 },
  head: { paddingHorizontal: 8 },
  rarity: {
    marginTop: 10,
    paddingHorizontal: 8,
    fontFamily: FontNames.museo700,
    fontSize: 13,
    lineHeight: 17,
    color: semantic.quietText,
  },
});
