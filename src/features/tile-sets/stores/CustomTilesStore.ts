import { computed, observable, observableRef, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { mapAsArray, object, serialisable, set } from '@/core/model';
import { kDefaultTileset, kDefaultTilesetId } from '@/features/board';
import type { TileStyle } from '@/ui/controls/LetterTile';
import { CustomTileInventoryModel } from '../models/CustomTileInventoryModel';
import { CustomTileModel } from '../models/CustomTileModel';
import {
  copiedTilesets,
  CustomTileUserDataModel,
  defaultUserData,
  kUsualTarget,
} from '../models/CustomTileUserDataModel';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { ChosenTiles } from './ChosenTiles';
import { TilesetFetches } from './TilesetFetches';
import { TilesetLooks } from './TilesetLooks';
import { TilesetPaint } from './TilesetPaint';
import { TopOffs } from './TopOffs';

const defaultStaticData = new CustomTileModel();
defaultStaticData.update(kDefaultTileset);

/** How tiles look: the sets that there are, those that the player earns, and the one that they play with. */
export class CustomTilesStore extends InjectableBase {
  @serialisable(mapAsArray(object(CustomTileModel), 'tileset_id'), { serverCopy: true })
  readonly staticData = observable.map<string, CustomTileModel>([], { deep: false });
  readonly defaultStaticData = defaultStaticData;

  @serialisable(mapAsArray(object(CustomTileUserDataModel), 'tileset_id'), { serverCopy: copiedTilesets })
  readonly userData = observable.map<string, CustomTileUserDataModel>([], { deep: false });
  readonly defaultUserData = defaultUserData;

  /** Sets of which the player has been told that they are complete, or that were so from the beginning. */
  @serialisable(set()) readonly announced = observable.set<string>();
  /** The server has told once what the player has: from then on a set that is complete has just become so. */
  @serialisable(undefined, { serverCopy: 'proof' }) @observable accessor hasUserData = false;
  @serialisable(object(CustomTileInventoryModel), { serverCopy: true }) @observableRef accessor inventory =
    new CustomTileInventoryModel();

  /** -1 until the first count of this launch. */
  previousTopOffBadgeCount = -1;

  private readonly looks = new TilesetLooks(this);
  private readonly paint = new TilesetPaint(this);
  private readonly choices = new ChosenTiles(this);
  private readonly fetches = new TilesetFetches(this, this.paint, this.choices);
  private readonly topOffs = new TopOffs(this);

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.CustomTiles);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.SetActiveTileset, this.equipTileset);
    this.fetches.listen();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('loggedIn', () => this.userStore.loggedInUser !== null, this.handlePlayer);
    // Before that nothing can be filled up, and all that the player has would count as new.
    const isKnown = () =>
      this.initialized && this.userStore.loggedInUser !== null && this.hasUserData && this.staticData.size > 0;
    const count = () => (isKnown() ? this.numTilesetsToBadgeForTopOffability : undefined);
    this.follow('topOffBadgingUpdate', count, this.topOffs.updateTopOffBadging);
  }

  override forgetPlayer(): void {
    this.previousTopOffBadgeCount = -1;
    this.choices.forgetPlayer();
    this.fetches.forgetPlayer();
  }

  private readonly handlePlayer = (isHere: boolean): void => {
    if (isHere) void this.beginSession();
  };

  private async beginSession(): Promise<void> {
    const isSamePlayer = samePlayer();
    await Promise.all([this.fetchStaticData(), this.fetchUserData()]);
    if (isSamePlayer()) TilesTaxonomy.trackSessionStart();
  }

  // Gates

  private get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.CustomTiles);
  }

  get isFeatureEnabled(): boolean {
    return this.initialized && Boolean(this.optimization.getVariable('enabled'));
  }

  /** The player may choose a set for each game. */
  get isCustomTilesPerGameEnabled(): boolean {
    return this.isFeatureEnabled && Boolean(this.optimization.getVariable('per_game_enabled'));
  }

  /** Sets that are begun can be filled up with coins. */
  get isTileTopOffEnabled(): boolean {
    return this.isFeatureEnabled && Boolean(this.optimization.getVariable('top_off_enabled'));
  }

  /** How words in the app show a set: nothing for the usual tiles, which all are where the player wants no others. */
  getStyle(tilesetId: string): TileStyle | undefined {
    const tileset = this.isDisplayEnabled ? this.staticData.get(tilesetId) : undefined;
    return (
      tileset && {
        picture: this.getTilesetImageURL(tilesetId),
        letterColour: tileset.text_color,
        plainColour: tileset.plainColour,
      }
    );
  }

  // Which sets there are

  /** Nothing for an unknown set. */
  getStaticDataForTileset(tilesetId: string): CustomTileModel | undefined {
    return tilesetId === kDefaultTilesetId ? this.defaultStaticData : this.staticData.get(tilesetId);
  }

  @computed get allTilesetStaticData(): readonly CustomTileModel[] {
    return [...this.staticData.values()];
  }

  readonly getNameForTileset = this.looks.getNameForTileset;
  readonly nameOfTileset = (tilesetId: string): string =>
    this.getNameForTileset(this.getStaticDataForTileset(tilesetId));
  /** The name of the paint that the set is earned with. */
  readonly getDooberNameForTileset = this.looks.getDooberNameForTileset;
  readonly getRarityNameForRarity = this.looks.getRarityNameForRarity;
  readonly getTypeNameForTileset = this.looks.getTypeNameForTileset;
  readonly getRarityTitleForTileset = this.looks.getRarityTitleForTileset;
  readonly getTilesetImageURL = this.looks.getTilesetImageURL;
  readonly getTilesetDooberURL = this.looks.getTilesetDooberURL;
  /** Where the picture of the tile lies on the device; null when it cannot be had. */
  readonly getTileUriForTileset = this.looks.getTileUriForTileset;

  // What the player has of them

  /** Nothing for a set that the player has not begun. */
  getUserDataForTileset(tilesetId: string): CustomTileUserDataModel | undefined {
    return tilesetId === kDefaultTilesetId ? this.defaultUserData : this.userData.get(tilesetId);
  }

  @computed get allTilesetUserDataMap(): ReadonlyMap<string, CustomTileUserDataModel> {
    return new Map([[kDefaultTilesetId, this.defaultUserData], ...this.userData]);
  }

  /** The usual tiles first. */
  @computed get allTilesetUserdata(): readonly CustomTileUserDataModel[] {
    return [...this.allTilesetUserDataMap.values()];
  }

  @computed get ownedTilesets(): readonly CustomTileUserDataModel[] {
    return this.allTilesetUserdata.filter(({ completed }) => completed);
  }

  isTilesetOwned(tilesetId: string): boolean {
    return this.getUserDataForTileset(tilesetId)?.completed ?? false;
  }

  /** Some paint is there, or all of it. */
  hasBegunTileset(tilesetId: string): boolean {
    const { collection_progress = 0, completed = false } = this.getUserDataForTileset(tilesetId) ?? {};
    return completed || collection_progress > 0;
  }

  /** A record without any paint is none. */
  @computed get inProgressTilesets(): readonly CustomTileUserDataModel[] {
    return this.allTilesetUserdata.filter(
      ({ completed, collection_progress }) => !completed && collection_progress > 0,
    );
  }

  @computed get inProgressFeaturedTilesets(): readonly CustomTileUserDataModel[] {
    return this.inProgressTilesets.filter(({ tileset_id }) => this.staticData.get(tileset_id)?.isFeatureEarnedTile);
  }

  /** The one that rewards add to: the nearest to its target. */
  @computed get currentInProgressTileset(): CustomTileUserDataModel | undefined {
    const missing = ({ collection_progress, collection_target }: CustomTileUserDataModel) =>
      collection_target - collection_progress;
    return this.inProgressTilesets.toSorted((a, b) => missing(a) - missing(b))[0];
  }

  /** Those of live events: begun ones first, then what else can be earned now. */
  get allActiveFeaturedTilesets(): readonly CustomTileUserDataModel[] {
    const offered = this.allTilesetStaticData.filter(
      ({ isFeatureEarnedTile, isExpired, tileset_id }) =>
        isFeatureEarnedTile &&
        !isExpired &&
        !this.isTilesetOwned(tileset_id) &&
        !this.inProgressFeaturedTilesets.some(record => record.tileset_id === tileset_id),
    );
    const shown = { collection_progress: 0, collection_target: kUsualTarget, completed_at: -1 };
    return [
      ...this.inProgressFeaturedTilesets,
      ...offered.map(({ tileset_id }) => CustomTileUserDataModel.create({ ...shown, tileset_id })),
    ];
  }

  /** How much paint is missing. */
  getPaintRemainingForTileset(tilesetId: string): number {
    const record = this.getUserDataForTileset(tilesetId);
    if (!record) return this.paint.targetOf(tilesetId);
    return record.completed ? 0 : Math.max(0, record.collection_target - record.collection_progress);
  }

  /** An empty record, for a set that can be earned. */
  readonly createCustomTileUserDataModel = this.paint.createCustomTileUserDataModel;

  /** What a claim has brought. */
  readonly addPaint = this.paint.addPaint;

  // Which tiles they play with

  get equippedTilesetId(): string {
    return this.inventory.equipped_tileset_id ?? kDefaultTilesetId;
  }

  /** The player wants to see other tiles than the usual ones. */
  get isDisplayEnabled(): boolean {
    return this.inventory.display_toggle ?? true;
  }

  /** Also the native part's event. Settles when the server has answered; never fails. */
  readonly equipTileset = this.choices.equipTileset;
  readonly setDisplayToggle = this.choices.setDisplayToggle;
  readonly setFavoriteTileset = this.choices.setFavoriteTileset;

  isFavoriteTileset(tilesetId: string): boolean {
    return Boolean(this.inventory.favorites?.[tilesetId]);
  }

  // From the server

  /** Asks until the sets are here, with `force` once for the latest. Settles after the first attempt. Never fails. */
  readonly fetchStaticData = this.fetches.fetchStaticData;
  /**
   * Settles when what the player has is here; never fails. With `force` the server is asked anew after a running request,
   * which may have left before something changed. Calls that wait share one request.
   */
  readonly fetchUserData = this.fetches.fetchUserData;
  /** Waits for what is on its way, without asking anew. */
  readonly whenUserDataSettled = this.fetches.whenUserDataSettled;
  /** This device has brought paint for the set: claimed, bought or been given. */
  readonly isEarnedHere = this.fetches.isEarnedHere;

  // Filling sets up with coins

  readonly getTopOffPriceForTileset = this.topOffs.getTopOffPriceForTileset;
  readonly getTileDesperateBuyPriceForTileset = this.topOffs.getTopOffPriceForTileset;
  /** Begun, and not of an event that is over. */
  readonly canTopOffTileset = this.topOffs.canTopOffTileset;
  readonly acknowledgeAllTopOffs = this.topOffs.acknowledgeAllTopOffs;

  get numTilesetsToBadgeForTopOffability(): number {
    return this.topOffs.numTilesetsToBadgeForTopOffability;
  }

  // What the player has seen

  /** Sets that are new in the inventory. */
  @computed get tilesBadgeCount(): number {
    const isNew = ({ acknowledged, tileset_id }: CustomTileUserDataModel) =>
      !acknowledged && tileset_id !== kDefaultTilesetId;
    return this.isFeatureEnabled ? this.ownedTilesets.filter(isNew).length : 0;
  }

  /** With those that the player has just begun. */
  @computed get inventoryBadgeCount(): number {
    const begun = this.isFeatureEnabled ? this.inProgressTilesets : [];
    return this.tilesBadgeCount + begun.filter(({ acknowledged }) => !acknowledged).length;
  }

  acknowledgeTilesetWithId = (tilesetId: string): void => this.acknowledge([tilesetId], true);
  unAcknowledgeTilesetWithId = (tilesetId: string): void => this.acknowledge([tilesetId], false);
  acknowledgeAllTilesets = (): void => this.acknowledge([...this.allTilesetUserDataMap.keys()], true);
  /** For developers. */
  unAcknowledgeAllTilesets = (): void => this.acknowledge([...this.allTilesetUserDataMap.keys()], false);

  private acknowledge(tilesetIds: readonly string[], hasSeen: boolean): void {
    runInAction(() => {
      for (const tilesetId of tilesetIds) {
        const record = this.getUserDataForTileset(tilesetId);
        if (record) record.acknowledged = hasSeen;
      }
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CustomTilesStore: CustomTilesStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.SetActiveTileset]: [tileset: { readonly tileset_id: string }];
  }
}
