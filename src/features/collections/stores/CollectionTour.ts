import { runInAction } from 'mobx';
import type { HostInstance } from 'react-native';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { whenCollectionsAreKnown } from './CollectionReminders';
import { CollectionsInboxMessageType } from './collectionsMessage';

interface Kept {
  readonly hasSeenMainIntroFTUE: boolean;
  hasSeenTooltipFTUE: boolean;
}

type Place = { readonly current: HostInstance | null };

/** What the tour points at, on the collection's own screen. */
export interface TourPlaces {
  readonly capstone: Place;
  /** The first row of things. */
  readonly items: Place;
  readonly wallet: Place;
  readonly scrollToItems: () => void;
}

/** In milliseconds, before the first tooltip: the player looks around. */
const kBeforeTooltip = 1500;

const loadSteps = () => loadedWithTexts(import('../tour/tourSteps'));

/** Shows newcomers what a collection is: once, and never to somebody who has unlocked something. */
export class CollectionTour {
  constructor(
    private readonly kept: Kept,
    private readonly collectionsStore = inject(DomainStoreTypes.Collections),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {}

  readonly isFTUESafeToShow = (collection: CollectionModel | null | undefined): boolean => {
    const { enabled, hasUnlockedSomething } = this.collectionsStore;
    const isNewHere = this.userStore.loggedInUser?.isOnFirstDay ?? true;
    const isCalm = !this.dialogUIStore.isShowingDialog;
    return enabled && !hasUnlockedSomething && !isNewHere && isCalm && collection?.isActive === true;
  };

  private get isOnLobby(): boolean {
    return this.navigationService.currentRoute === NavigationRouteName.Collections;
  }
  get shouldShowTooltipFTUE(): boolean {
    return !this.kept.hasSeenTooltipFTUE;
  }
  get shouldShowMainIntroFTUEOnLobby(): boolean {
    return !this.kept.hasSeenMainIntroFTUE && this.isOnLobby;
  }
  get shouldShowMainIntroFTUEOnGameList(): boolean {
    return !this.kept.hasSeenMainIntroFTUE && this.navigationService.isOnGameList;
  }

  /** For home, where collections may still be on their way. */
  readonly wantsIntroduction = async (): Promise<boolean> => {
    if (this.kept.hasSeenMainIntroFTUE || this.collectionsStore.hasUnlockedSomething) return false;
    await whenCollectionsAreKnown();
    return (
      this.shouldShowMainIntroFTUEOnGameList && this.isFTUESafeToShow(this.collectionsStore.collectionsToDisplay[0])
    );
  };

  /** Settles when the player has closed it. */
  readonly showMainIntroFTUEIfNeeded = async (
    collection: CollectionModel | undefined = this.collectionsStore.collectionsToDisplay[0],
    places?: TourPlaces,
  ): Promise<void> => {
    const isDue = () =>
      this.isFTUESafeToShow(collection) &&
      (this.shouldShowMainIntroFTUEOnLobby || this.shouldShowMainIntroFTUEOnGameList);
    if (!collection || !isDue()) return;
    const isSamePlayer = samePlayer();
    const { showIntroduction } = await loadSteps();
    if (!isSamePlayer() || !isDue()) return;
    this.collectionsStore.sendCollectionsInboxMessage(collection, CollectionsInboxMessageType.FTUE);
    // It speaks of all of them: none announces itself afterwards.
    runInAction(() => this.collectionsStore.activeCollections.forEach(each => each.markReminderDialogSurfaced()));
    await showIntroduction(collection, places);
  };

  /** On the collection's own screen, once a visit. */
  readonly showFTUEDialogsIfNeeded = async (collection: CollectionModel, places: TourPlaces): Promise<void> => {
    if (this.shouldShowMainIntroFTUEOnLobby) await this.showMainIntroFTUEIfNeeded(collection, places);
    else await this.showCapstoneTooltipFTUEIfNeeded(collection, places);
  };

  readonly showCapstoneTooltipFTUEIfNeeded = async (collection: CollectionModel, places: TourPlaces): Promise<void> => {
    if (!this.shouldShowTooltipFTUE) return;
    const isWanted = this.whileHere(collection);
    const [{ showCapstoneTooltip }] = await Promise.all([loadSteps(), TimeUtils.sleep(kBeforeTooltip)]);
    if (!isWanted() || !this.shouldShowTooltipFTUE || !this.isFTUESafeToShow(collection)) return;
    // A player who leaves the tour has seen enough of it.
    runInAction(() => (this.kept.hasSeenTooltipFTUE = true));
    if (!(await showCapstoneTooltip(collection, places)) || !isWanted()) return;
    places.scrollToItems();
    await this.showItems(collection, places);
  };

  /** For players who come for the things, not for the prize. */
  readonly showCollectionItemSectionTooltipFTUEIfNeeded = async (
    collection: CollectionModel,
    places: TourPlaces,
  ): Promise<void> => {
    if (!this.shouldShowTooltipFTUE || !this.isFTUESafeToShow(collection)) return;
    runInAction(() => (this.kept.hasSeenTooltipFTUE = true));
    await this.showItems(collection, places);
  };

  private async showItems(collection: CollectionModel, places: TourPlaces): Promise<void> {
    const isWanted = this.whileHere(collection);
    const { showItemTooltips } = await loadSteps();
    if (!isWanted()) return;
    CollectionsTaxonomy.trackCollectionToolTipFTUEView(collection.id);
    await showItemTooltips(collection, places, isWanted);
  }

  private whileHere(collection: CollectionModel): () => boolean {
    const isSamePlayer = samePlayer();
    return () => isSamePlayer() && this.isOnLobby && collection.isActive;
  }

  /** The "i" of the collection explains it to everybody, whenever they like. */
  readonly onInfoButtonPressed = async (collection: CollectionModel): Promise<void> => {
    CollectionsTaxonomy.trackCollectionInfoButtonClick(collection.id);
    await (await loadSteps()).showIntroduction(collection);
  };
}
