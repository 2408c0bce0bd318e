/*
 * Draws home from several stores and decides when its loading state ends. The column is always
 * mounted and is told whether to show itself as loading, while the floating button appears only
 * once loading is over. An error boundary around the button keeps its failure away from the
 * column.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DebugButton } from '@/debug/DebugButton';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { HomeColumn } from '../controls/HomeColumn';
import { HomeFloatingButton } from '../controls/HomeFloatingButton';
import { useEndOfColdLaunch } from './useEndOfColdLaunch';
import { useListFocus } from './useListFocus';

/** Home: the player's games, and what leads everywhere else. */
export default observer(function GameListScreen() {
  const gameListStore = DependencyContainer.get(ScreenStoreTypes.GameList);
  const carouselStore = DependencyContainer.get(ScreenStoreTypes.FeatureCarousel);
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const { hasWideHome } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  // An empty list counts as an answer only after a fetch since the cold launch; before that it may
  // just not have arrived.
  const hasGames = gameStore.games.length > 0 || gameStore.hasFetchedGamesSinceColdLaunch;
  const isReady = gameListStore.initialized && carouselStore.initialized && hasGames;
  const isLate = useEndOfColdLaunch(isReady);
  useListFocus();
  return (
    <View style={styles.screen}>
      <HomeColumn name="GameListScreen" isWide={hasWideHome} isLoading={!isReady && !isLate}>
        {debugButton}
      </HomeColumn>
      <ErrorBoundary name="HomeFloatingButton">{(isReady || isLate) && <HomeFloatingButton />}</ErrorBoundary>
    </View>
  );
});

/**
 * Has to stand above `debugButton`, which reads it while the module loads.
 */
const styles = StyleSheet.create({ screen: { flex: 1 }, debug: { left: 12, bottom: 34 } });

/** Always the same one: the column is not drawn again when the screen is. */
const debugButton = <DebugButton style={styles.debug} />;
