/*
 * Lays out the inventory as one scrolling page: the owned sets, then those in progress with the
 * tutorial beneath them. The section asked for by the caller and the state of the tutorial
 * together decide whether the page moves to the sets in progress. Mounting fetches data and
 * acknowledges the sets; unmounting acknowledges the top-offs.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { CustomizationSection } from '@/features/economy';
import { useKeepInView } from '@/ui/hooks/useKeepInView';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { spacing } from '@/ui/theme/tokens';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { InventoryTooltipType } from '../stores/CustomTilesInventoryUIStore';
import { InProgressTilesetsSection } from './InProgressTilesetsSection';
import { OwnedTilesetsSection } from './OwnedTilesetsSection';
import { TilesDisabledTooltip } from './TilesDisabledTooltip';
import { TutorialTooltip, useTutorial } from './TutorialTooltip';

/** The inventory in its first version: it knows tile styles alone. */
export default observer(function FirstTilesInventory({ scrollToSection }: { scrollToSection?: string | undefined }) {
  const { list, keepInView } = useKeepInView();
  const tutorial = useTutorial({ scrollTo: scrollToSection });
  // Either reason is enough: the caller asked for the sets in progress, or a tutorial points at
  // them. When neither holds, the view below gets no layout handler and the page stays at its top.
  const isForBegun = scrollToSection === CustomizationSection.InProgress || tutorial !== InventoryTooltipType.None;
  useMountEffect(() => {
    const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
    TilesTaxonomy.trackInventoryViewed();
    void customTilesStore.fetchStaticData();
    void customTilesStore.fetchUserData();
    // The fetches above are not awaited, so this acts on the sets the store holds at that moment.
    customTilesStore.acknowledgeAllTilesets();
    DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.NavigatedToInventoryTab);
    // The returned function runs on unmount, so top-offs stay unacknowledged for as long as the
    // player is on the page.
    return () => customTilesStore.acknowledgeAllTopOffs();
  });
  return (
    <ScreenBackground>
      <ScrollView {...list} contentContainerStyle={styles.list}>
        <TilesDisabledTooltip />
        <OwnedTilesetsSection />
        <View {...(isForBegun && { onLayout: keepInView })}>
          <InProgressTilesetsSection />
          <TutorialTooltip type={tutorial} />
        </View>
      </ScrollView>
    </ScreenBackground>
  );
});

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 620, alignSelf: 'center', paddingHorizontal: spacing.listSide, paddingBottom: 24 },
});
