import { useRoute } from '@react-navigation/native';
import { type IObservableValue, observable, reaction, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import {
  type FlatListInstance,
  type HostInstance,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { AppEvents } from '@/core/events/AppEvents';
import { BelowTabletBanner } from '@/shell/headers/BelowTabletBanner';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { layout } from '@/ui/theme/tokens';
import { CollectionCapstone, kCapstoneProgressHeight } from '../cards/CollectionCapstone';
import { isLightColour } from '@/ui/theme/colourHelpers';
import type { CollectionModel } from '../models/CollectionModel';
import { Leftovers } from '../exchange/Leftovers';
import type { CollectionsScreenStore } from '../stores/CollectionsScreenStore';
import type { TourPlaces } from '../stores/CollectionTour';
import { CapstoneAnimationState } from '../stores/UnlockMoments';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { CollectionItemListHeaderBanner } from './CollectionItemListHeaderBanner';
import { CollectionScreenNavigationHeader } from './CollectionScreenNavigationHeader';
import { CollectionsItemList } from './CollectionsItemList';
import { firstRowOf } from './gridLayout';
import { showCollectionIsGone } from './showCollectionIsGone';
import '../texts/collectionTexts';

type Params = ReturnType<CollectionsScreenStore['collectionNavigationHeaderConfig']>;

const { Animating, Locked, Unlocked } = CapstoneAnimationState;

/** One collection: its prize, its things, and the coins that they cost. */
const CollectionScreen = () => {
  const params = useRoute().params as Params;
  return (
    <BelowTabletBanner name={NavigationRouteName.Collections}>
      {/* A link may lead from one collection to another. */}
      <Page key={params.collectionModel.id} {...params} />
    </BelowTabletBanner>
  );
};
export default CollectionScreen;

/** What the player sees may have changed elsewhere, or be gone. */
function useFreshData(collection: CollectionModel): void {
  useMountEffect(() => {
    let isThere = true;
    const store = DependencyContainer.get(DomainStoreTypes.Collections);
    const refresh = async () => {
      await store.fetchCollectionDataForIds([Number(collection.id)]);
      if (isThere && !store.getCollectionById(collection.id)) showCollectionIsGone();
    };
    // When the player comes back to the app, the data is old again.
    const stop = follow(
      'CollectionScreen.wasDataFetched',
      () => collection.wasDataFetchedThisSession,
      isFresh => !isFresh && void refresh(),
    );
    return () => {
      isThere = false;
      stop();
    };
  });
}

/** The last thing may come from another device while the player looks on. */
function useReveal(collection: CollectionModel): void {
  const { moments } = DependencyContainer.get(ScreenStoreTypes.Collections);
  useMountEffect(() => {
    moments.visit(collection);
    return reaction(
      () => moments.isRevealDue(collection),
      isDue => isDue && void moments.reveal(collection),
    );
  });
}

/** What the tour points at. */
function useTour(collection: CollectionModel, scrollsToItems: boolean, scrollToItems: () => void): TourPlaces {
  const [capstone, items, wallet] = [
    useRef<HostInstance>(null),
    useRef<HostInstance>(null),
    useRef<HostInstance>(null),
  ];
  const places = { capstone, items, wallet, scrollToItems };
  useMountEffect(() => {
    const { tour } = DependencyContainer.get(ScreenStoreTypes.Collections);
    if (scrollsToItems) void tour.showCollectionItemSectionTooltipFTUEIfNeeded(collection, places);
    else void tour.showFTUEDialogsIfNeeded(collection, places);
  });
  return places;
}

/** In milliseconds: the cards are there by then. */
const kUntilCards = 1000;

/** Players who come for the things see which of them they can have. */
function usePulse(isWanted: boolean): void {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  useMountEffect(() => {
    if (!isWanted) return undefined;
    const { PulsingAnimationCollectionUnlockButton } = AppEvents;
    const pulse = () => events.emit(PulsingAnimationCollectionUnlockButton, { shouldStartAnimation: true });
    const timer = setTimeout(pulse, kUntilCards);
    return () => clearTimeout(timer);
  });
}

const Page = observer(function Page({ collectionModel: collection, scrollToItems, ...params }: Params) {
  const { capstoneAnimationState: state, shouldBlockCollectionScreenInteractions: isBlocked } = DependencyContainer.get(
    ScreenStoreTypes.Collections,
  );
  const { supportsDebugMenu } = DependencyContainer.get(DomainStoreTypes.Debug);
  const window = useWindowDimensions();
  const width = DeviceInfoService.usesTabletUI() ? layout.kTabletSecondaryScreenWidth : window.width;
  const list = useRef<FlatListInstance>(null);
  const [isExplained] = useState(() => observable.box(false));
  const showCards = (animated: boolean) =>
    list.current?.scrollToOffset({ offset: kCapstoneProgressHeight - kAboveCards, animated });
  useFreshData(collection);
  useReveal(collection);
  usePulse(scrollToItems);
  const places = useTour(collection, scrollToItems, () => showCards(true));
  useMountEffect(() => {
    collection.markViewed();
    CollectionsTaxonomy.trackCollectionLobbyView(collection.id, collection.capstoneUnlockProgress, collection.status);
  });
  // The prize opens at the head of the list.
  useEffect(() => {
    if (state === Animating) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [state]);
  const { lobbyHeaderBackground, lobbyScreenBackground: ground } = collection.collectionThemeConfig;
  return (
    <View onTouchStart={() => runInAction(() => isExplained.set(false))} style={styles.screen}>
      <StatusBar barStyle={isLightColour(lobbyHeaderBackground.start) ? 'dark-content' : 'light-content'} />
      <Gradient colors={[ground.start, ground.end]} locations={[0.2, 0.7]} style={StyleSheet.absoluteFill} />
      <CollectionScreenNavigationHeader
        collection={collection}
        isBlocked={isBlocked}
        onBack={params.onBackButtonPressed}
        onInfo={params.onInfoButtonPressed}
        onLongInfo={() => supportsDebugMenu && params.showDebugMenu()}
      />
      <View style={styles.list} onLayout={() => scrollToItems && showCards(false)}>
        <CollectionsItemList
          ref={list}
          collection={collection}
          width={width}
          disableItemAnimation={collection.isCapstoneUnlocked}
          header={<AboveCards {...{ collection, isExplained, places, width }} />}
          footerSpace={ScreenSize.bottomBarHeight() + (scrollToItems ? kCapstoneProgressHeight : 0) + 16}
        />
      </View>
    </View>
  );
});

interface AboveCardsProps {
  readonly collection: CollectionModel;
  readonly isExplained: IObservableValue<boolean>;
  /** Where the tour finds what it explains. */
  readonly places: ReturnType<typeof useTour>;
  readonly width: number;
}

/** The prize, coins that are left over, and what the player has for the cards below. */
const AboveCards = observer(function AboveCards({ collection, isExplained, places, width }: AboveCardsProps) {
  const { capstoneAnimationState: state, leftovers } = DependencyContainer.get(ScreenStoreTypes.Collections);
  return (
    <>
      {(collection.isActive || state !== Locked) && (
        <View ref={places.capstone} collapsable={false}>
          <CollectionCapstone collection={collection} state={state} />
        </View>
      )}
      {state === Unlocked && leftovers.canAccumulateExcessTokens(collection) && <Leftovers collection={collection} />}
      <CollectionItemListHeaderBanner
        collection={collection}
        state={state}
        isExplained={isExplained}
        walletRef={places.wallet}
      />
      <View ref={places.items} collapsable={false} style={[styles.firstRow, firstRowOf(width)]} />
    </>
  );
});

/** In points, above the cards' heading. */
const kAboveCards = 15;

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  list: { flex: 1 },
  /** Lies below the header, where the first cards are. */
  firstRow: { position: 'absolute', top: '100%', pointerEvents: 'none' },
});
