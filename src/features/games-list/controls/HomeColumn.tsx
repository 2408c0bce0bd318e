import { observer } from 'mobx-react-lite';
import { useRef, useState, type ReactNode } from 'react';
import { Animated, Image, StyleSheet, View, type HostInstance } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { DeepLinkable } from '@/shell/links/DeepLinkable';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { HeroBand } from '@/ui/headers/HeroBand';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { fadesUnderHangingCard } from '@/ui/layout/HangingCard';
import { useHeldRoom } from '@/ui/layout/HeldRoomStore';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { GameListColors } from '@/ui/theme/tokens';
import type { ViewRequest } from '@/ui/tour/ViewRequest';
import { shownHeadsUpCard } from '../models/shownHeadsUpCard';
import { type HeadsUpCardProps, hudCaption } from '../slots';
import { GameColumns } from './GameColumns';
import { GameList } from './GameList';
import { Hud } from './hud/Hud';
import { useCoveredHeight } from './useCoveredHeight';

interface HomeColumnProps {
  /** The name of its error boundary. */
  name: string;
  isLoading?: boolean;
  /** It has room for two columns. */
  isWide?: boolean;
  /** Lies over the games. */
  children?: ReactNode;
}

/** The player, what is up, and the games. */
export const HomeColumn = observer(function HomeColumn({
  name,
  isLoading = false,
  isWide = false,
  children,
}: HomeColumnProps) {
  const gameListStore = DependencyContainer.get(ScreenStoreTypes.GameList);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const [scroll] = useState(followScroll);
  const coveredHeight = useCoveredHeight();
  return (
    <>
      <ErrorBoundary name={`${name}-Top`} instead={() => <HeroBand />}>
        <Top isWide={isWide} scrollPosition={scroll.position} />
      </ErrorBoundary>
      <ScreenWithLoadingSpinner
        renderContentWhileLoading
        includeOfflineGamelist
        name={name}
        isLoading={isLoading}
        fadingOverlayStyle={{ top: isWide ? 0 : coveredHeight }}
      >
        <Image source={Images.bg_tablet_stage} tintColor={GameListColors.tabletTiles} style={styles.tiles} />
        <BeginsAtTop key={String(isWide)} scrollPosition={scroll.position} />
        <DeepLinkable>
          {isWide ? (
            <GameColumns />
          ) : (
            <GameList
              source={gameListStore}
              onScroll={scroll.onScroll}
              onScrollEnd={() => eventEmitterService.emit(AppEvents.ScrolledToBottom)}
            />
          )}
        </DeepLinkable>
        {children}
      </ScreenWithLoadingSpinner>
    </>
  );
});

/** The list goes while there is no network or a tablet is turned, and comes back at its upper end without saying so. */
function BeginsAtTop({ scrollPosition }: Pick<HeadsUpCardProps, 'scrollPosition'>) {
  const moveToTop = () => scrollPosition.setValue(0);
  useMountEffect(() => moveToTop);
  return null;
}

/** How far the rewards' drawer reaches down. */
const kUsualOverhang = 34;

interface TopProps extends Pick<HeadsUpCardProps, 'scrollPosition'> {
  isWide: boolean;
}

/** The games pass below it. */
const Top = observer(function Top({ isWide, scrollPosition }: TopProps) {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const cellRef = useRef<HostInstance>(null);
  useEventListener(AppEvents.HudCellItemCellRefRequest, ({ refCallback }: ViewRequest) => refCallback(cellRef.current));
  const headsUpCard = shownHeadsUpCard();
  // A drawer needs the whole width, whatever the screen is.
  const isInHead = isWide && !headsUpCard?.isSpread;
  const overhang = useHeldRoom(
    'HeadsUpCard',
    isInHead ? 0 : (headsUpCard?.overhang ?? 0),
    isInHead ? 0 : kUsualOverhang,
  );
  const card = headsUpCard && <headsUpCard.Card scrollPosition={scrollPosition} cellRef={cellRef} />;
  const [fades] = useState(() => fadesUnderHangingCard(scrollPosition));
  const caption = hudCaption.get();
  const appLifeCycleStore = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
  // Home is there before the screens that it leads to.
  const open = (routeName: NavigationRouteName) => async () => {
    await appLifeCycleStore.whenColdLaunched;
    await navigationService.navigate({ routeName });
  };
  return (
    <View style={[styles.top, headsUpCard?.isSpread?.() && styles.spread]}>
      <Hud
        primaryActionPress={open(NavigationRouteName.TabbedProfile)}
        secondaryActionPress={open(NavigationRouteName.Store)}
        badgeKey={NotificationBadgeKey.GamesListProfile}
        captionStyle={headsUpCard?.cover && !isInHead ? fades : undefined}
        card={isInHead && card}
        style={overhang > 0 && { paddingBottom: 12 + overhang }}
      >
        {caption?.isShown() && (
          <Animated.View style={headsUpCard?.cover && !isInHead ? fades : undefined}>
            <caption.Caption />
          </Animated.View>
        )}
      </Hud>
      {!isInHead && card}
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
  top: { zIndex: 1 },
  spread: { zIndex: 3 },
  tiles: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
});
