import { action, observable, runInAction } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { map, serialisable, set } from '@/core/model';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CustomTilesCompletedEvent, FeatureSource, InventoryTaxonomy } from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { PopupGroup } from '@/ui/popups/PopupGroup';

const sources: ReadonlyMap<unknown, string> = new Map<unknown, string>([
  [FeatureSource.SeasonPass, Taxonomy.seasonPass],
  [FeatureSource.Achievements, Taxonomy.achievements],
]);

/** In milliseconds. A set that another device has earned is celebrated there, if that one is open. */
const kOthersFirst = 3 * kSecondInMillis;

const keyOf = (tilesetId: string): string => `tileCompletionDialog:${tilesetId}`;

/** Celebrates completed tile sets when there is time for it, and equips sets for all screens. */
export class CustomTilesUIStore extends InjectableBase {
  /** The sets whose celebration waits, in their order. */
  @serialisable(map()) readonly queuedTileCompletionDialogs = observable.map<string, string>();
  /** Sets whose celebration waits among the popups. The app may close before they show it. */
  @serialisable(set()) private readonly promised = observable.set<string>();
  /** Several messages can report the same set as completed. It is celebrated once. */
  @serialisable(set()) private readonly celebrated = observable.set<string>();
  @serialisable() @observable accessor hasSeenCustomTilesPerGameInventoryTooltip = false;

  constructor(
    private readonly customTilesStore = inject(DomainStoreTypes.CustomTiles),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.CustomTiles);
    eventEmitterService.addListener(CustomTilesCompletedEvent, this.queueCompletionDialog);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const early = [...this.queuedTileCompletionDialogs];
    await this.localStorageService.hydrate(this.name, this);
    runInAction(() => {
      for (const [key, tilesetId] of early) this.queuedTileCompletionDialogs.set(key, tilesetId);
      for (const tilesetId of this.promised) this.queuedTileCompletionDialogs.set(keyOf(tilesetId), tilesetId);
    });
    this.follow(
      'canCelebrate',
      () => this.canCelebrate,
      canCelebrate => canCelebrate && this.showQueuedCompletionDialogs(),
    );
  }

  /** What one device has celebrated is no news on the others. */
  buildLocalData(): { readonly celebrated: readonly string[] } {
    return { celebrated: [...this.celebrated].sort() };
  }

  @action mergeStorageBlobWithLocal({ celebrated = [] }: { readonly celebrated?: readonly string[] }): void {
    for (const tilesetId of celebrated) {
      this.celebrated.add(tilesetId);
      this.deleteQueuedCompletionDialog(tilesetId);
    }
  }

  get isReady(): boolean {
    return this.initialized;
  }

  /** The player is at home with nothing else before them. */
  private get canCelebrate(): boolean {
    if (this.queuedTileCompletionDialogs.size === 0) return false;
    const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
    return this.popupStore.isWayFree && currentRoute === NavigationRouteName.GameList;
  }

  readonly queueCompletionDialog = action((tilesetId: string): void => {
    if (this.celebrated.has(tilesetId)) return;
    const key = keyOf(tilesetId);
    if (this.queuedTileCompletionDialogs.has(key)) {
      const message = `Tried adding Tile Style Complete dialog ${tilesetId} more than once`;
      return this.loggingService.warn('CustomTilesUIStore', message);
    }
    this.queuedTileCompletionDialogs.set(key, tilesetId);
  });

  @action deleteQueuedCompletionDialog(tilesetId: string): void {
    this.queuedTileCompletionDialogs.delete(keyOf(tilesetId));
  }

  /** Called where a flow of rewards ends. The popups show one after the other. */
  @action showQueuedCompletionDialogs(): void {
    for (const [uniqueKey, tilesetId] of this.queuedTileCompletionDialogs) {
      this.promised.add(tilesetId);
      this.popupStore.queueDynamicPopup({
        group: PopupGroup.Owed,
        uniqueKey,
        show: () => this.celebrate(tilesetId),
        endsWithShow: true,
      });
    }
    this.queuedTileCompletionDialogs.clear();
  }

  /**
   * Celebrates only sets that the server knows to be complete: the player can use them then. The store reports the
   * others again later.
   */
  private async celebrate(tilesetId: string): Promise<void> {
    await this.customTilesStore.whenUserDataSettled();
    // Another device may have celebrated the set.
    await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
    if (!this.customTilesStore.isEarnedHere(tilesetId)) await TimeUtils.sleep(kOthersFirst);
    const isDue = () => this.customTilesStore.isTilesetOwned(tilesetId) && !this.celebrated.has(tilesetId);
    if (!isDue() || !(await isTurnOfDevice(keyOf(tilesetId))) || !isDue()) {
      runInAction(() => this.promised.delete(tilesetId));
      return;
    }
    const { whenDismissed } = await this.showCompletion(tilesetId);
    await whenDismissed;
  }

  /** Celebrates a complete set at once, for callers that have just brought the rest of it. */
  async showCompletion(tilesetId: string): Promise<ContentSurfacingController> {
    const { CustomTilesCompletionDialog } = await loadedWithTexts(import('../dialogs/CustomTilesCompletionDialog'));
    this.markCelebrated(tilesetId);
    void isTurnOfDevice(keyOf(tilesetId));
    return this.dialogUIStore.show(() => <CustomTilesCompletionDialog customTileId={tilesetId} />);
  }

  /** For callers that celebrate a set themselves. */
  @action markCelebrated(tilesetId: string): void {
    this.celebrated.add(tilesetId);
    this.promised.delete(tilesetId);
    this.deleteQueuedCompletionDialog(tilesetId);
  }

  /** The next report of the set is celebrated as if it were the first. */
  @action debugForgetCelebration(tilesetId: string): void {
    this.celebrated.delete(tilesetId);
    this.promised.delete(tilesetId);
  }

  /** The player puts a set on. `where` is a word of `InventoryTaxonomy`. */
  onTurnOnPressed(tilesetId: string, where: string): void {
    const { equippedTilesetId } = this.customTilesStore;
    InventoryTaxonomy.trackEquipTileset(equippedTilesetId, false, where, this.getSourceForTileset(equippedTilesetId));
    InventoryTaxonomy.trackEquipTileset(tilesetId, true, where, this.getSourceForTileset(tilesetId));
    void this.customTilesStore.equipTileset({ tileset_id: tilesetId });
  }

  getSourceForTileset(tilesetId: string): string {
    const tileset = this.customTilesStore.getStaticDataForTileset(tilesetId);
    const source = sources.get(tileset?.featureSource);
    return source ?? (tileset?.isFromStore ? InventoryTaxonomy.other : Taxonomy.default);
  }

  @action markCustomTilesPerGameInventoryTooltipSeen(): void {
    this.hasSeenCustomTilesPerGameInventoryTooltip = true;
  }

  showCustomTilesPerGameInventoryTooltipIfNeeded(): void {
    const { isCustomTilesPerGameEnabled, isDisplayEnabled } = this.customTilesStore;
    if (!isCustomTilesPerGameEnabled || !isDisplayEnabled || this.hasSeenCustomTilesPerGameInventoryTooltip) return;
    DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.ShowCustomTilesPerGameTooltip);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CustomTilesUIStore: CustomTilesUIStore;
  }
}
