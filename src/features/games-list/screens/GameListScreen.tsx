import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View, type HostInstance } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { AppEvents } from '@/core/events/AppEvents';
import { DebugButton } from '@/debug/DebugButton';
import { DeepLinkable } from '@/shell/links/DeepLinkable';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useDependency } from '@/ui/hooks/useDependency';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { GameList } from '../controls/GameList';
import { Hud } from '../controls/hud/Hud';
import { FloatingButton, headsUpCards, type ViewRequest } from '../listSlots';
import { useEndOfColdLaunch } from './useEndOfColdLaunch';
import { useListFocus } from './useListFocus';

/** Home: the player's games, and what leads everywhere else. */
export default observer(function GameListScreen() {
  const gameListStore = useDependency(ScreenStoreTypes.GameList);
  const carouselStore = useDependency(ScreenStoreTypes.FeatureCarousel);
  const navigationService = useDependency(ServiceTypes.Navigation);
  const eventEmitterService = useDependency(ServiceTypes.EventEmitter);
  const gameStore = useDependency(DomainStoreTypes.Game);
  const [scroll] = useState(followScroll);
  const hasGames = gameStore.games.length > 0 || gameStore.hasFetchedGamesSinceColdLaunch;
  const isReady = gameListStore.initialized && carouselStore.initialized && hasGames;
  const isLate = useEndOfColdLaunch(isReady);
  useListFocus();
  const headsUpView = useRef<HostInstance>(null);
  useEventListener(AppEvents.HudCellItemCellRefRequest, ({ refCallback }: ViewRequest) =>
    refCallback(headsUpView.current),
  );
  useMountEffect(() => void gameListStore.fetchRivalryStats(true));

  const headsUpCard = headsUpCards.all().find(card => card.isEnabled());
  const open = (routeName: NavigationRouteName) => () => void navigationService.navigate({ routeName });
  return (
    <View style={styles.screen}>
      <View style={styles.top}>
        <Hud
          primaryActionPress={open(NavigationRouteName.TabbedProfile)}
          secondaryActionPress={open(NavigationRouteName.Store)}
          style={headsUpCard && { paddingBottom: 12 + headsUpCard.overhang }}
        />
        {headsUpCard && <headsUpCard.Card scrollPosition={scroll.position} cellRef={headsUpView} />}
      </View>
      <ScreenWithLoadingSpinner
        renderContentWhileLoading
        includeOfflineGamelist
        name="GameListScreen"
        isLoading={!isReady && !isLate}
      >
        <Image source={Images.bg_tablet_stage} tintColor="#A9743C" style={styles.tiles} />
        <DeepLinkable>
          <GameList
            source={gameListStore}
            onScroll={scroll.onScroll}
            onScrollEnd={() => eventEmitterService.emit(AppEvents.ScrolledToBottom)}
          />
        </DeepLinkable>
        <FloatingButton />
        <DebugButton style={styles.debug} />
      </ScreenWithLoadingSpinner>
    </View>
  );
});

/** The native part moves what follows the list. */
function followScroll() {
  const position = new Animated.Value(0);
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: position } } }], { useNativeDriver: true });
  return { position, onScroll };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  /** The games pass below it. */
  top: { zIndex: 1 },
  tiles: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  debug: { left: 12, bottom: 34 },
});
