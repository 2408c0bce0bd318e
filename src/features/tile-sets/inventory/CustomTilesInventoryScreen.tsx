import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import {
  CustomizationSection,
  DetailedInventoryScreen,
  DetailedInventorySection,
  InventoryTaxonomy,
  SectionTitle,
} from '@/features/economy';
import { Card } from '@/ui/controls/cards';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { InProgressTilesetCell } from './InProgressTilesetCell';
import { OwnedTilesetCell } from './OwnedTilesetCell';

const { InProgress, Owned } = CustomizationSection;

const OwnedTilesetsSection = observer(function OwnedTilesetsSection() {
  const { ownedTilesets } = useDependency(DomainStoreTypes.CustomTiles);
  return (
    <DetailedInventorySection
      section={Owned}
      title={loc('inventory_view_owned_tilesets')}
      data={ownedTilesets}
      renderItem={userData => <OwnedTilesetCell userData={userData} />}
      keyExtractor={({ tileset_id }) => tileset_id}
    />
  );
});

/** Favourites first. */
const InProgressTilesetsSection = observer(function InProgressTilesetsSection() {
  const customTilesStore = useDependency(DomainStoreTypes.CustomTiles);
  const { inProgressTilesets } = customTilesStore;
  if (inProgressTilesets.length === 0) return null;
  const rank = ({ tileset_id }: { tileset_id: string }) => Number(!customTilesStore.isFavoriteTileset(tileset_id));
  return (
    <Card style={styles.card}>
      <SectionTitle title={loc('inventory_screen_tab_in_progress')} count={inProgressTilesets.length} />
      {inProgressTilesets
        .toSorted((a, b) => rank(a) - rank(b))
        .map(userData => (
          <InProgressTilesetCell key={userData.tileset_id} userData={userData} />
        ))}
    </Card>
  );
});

const items = { [InProgress]: () => <InProgressTilesetsSection />, [Owned]: () => <OwnedTilesetsSection /> };

/** Whoever leaves has seen what is here. */
function acknowledge(): void {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  customTilesStore.acknowledgeAllTilesets();
  customTilesStore.acknowledgeAllTopOffs();
  for (const record of customTilesStore.ownedTilesets) record.markViewed(Owned);
}

/** All tile styles that the player has or has begun. */
export default observer(function CustomTilesInventoryScreen() {
  const customTilesStore = useDependency(DomainStoreTypes.CustomTiles);
  useMountEffect(() => {
    InventoryTaxonomy.trackInventoryTilesViewed();
    void customTilesStore.fetchStaticData();
    void customTilesStore.fetchUserData();
  });
  return <DetailedInventoryScreen items={items} onWillBlur={acknowledge} />;
});

const styles = StyleSheet.create({ card: { marginTop: 12, paddingHorizontal: 8, paddingTop: 14 } });
