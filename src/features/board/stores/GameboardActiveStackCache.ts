import { autorun, computed } from 'mobx';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
  UtilTypes,
} from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { GameboardTaxonomy } from '../GameboardTaxonomy';
import { createEquippedTilesetData, getCustomTileIdForGameType } from '../models/GameboardCustomTilesUtils';
import { kDefaultTileset, kDefaultTilesetId } from '../models/tilesets';
import { type BoardData, boardData } from '../slots';
import { GameboardCacheHelper } from './GameboardCacheHelper';

/** Keeps the native board supplied with what it draws: the game on it and all that features add. */
export class GameboardActiveStackCache extends InjectableBase {
  /** In milliseconds. */
  readonly debounceDuration = 250;
  cacheHelper: GameboardCacheHelper | undefined;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly gameModel = inject(UtilTypes.GameboardGameModel),
    private readonly layoutConfig = inject(UtilTypes.GameboardLayoutConfig),
  ) {
    super(UtilTypes.GameboardActiveStackCache);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const isListening = () => this.isGameboardAttached;
    this.cacheHelper = new GameboardCacheHelper(
      this.send,
      'GameboardActiveStackCache',
      this.debounceDuration,
      isListening,
    );
  }

  override async init(): Promise<void> {
    const { cacheHelper, gameboardStore, gameModel, layoutConfig } = this;
    const isWanted = () => true;
    const own: Readonly<Record<string, BoardData>> = {
      attachedGame: { value: () => gameModel.serializedModel, isWanted: () => gameboardStore.isAttachedToGameboard },
      localUserTilesetModel: { value: () => this.localUserTilesetModel, isWanted },
      opponentTilesetModel: { value: () => this.opponentTilesetModel, isWanted },
      layoutConfig: { value: () => layoutConfig.serializedModel, isWanted },
    };
    autorun(() => {
      for (const [key, data] of [...Object.entries(own), ...boardData.all()]) cacheHelper?.listenAndForward(key, data);
    });
    // A board begins with everything, also with what is the same in its game as in the last one.
    this.follow(
      'attachedGameId',
      () => gameboardStore.attachedGameId ?? gameboardStore.attachedGameType,
      game => game !== undefined && this.sendAllData(),
    );
  }

  /** Also to a game that is none of the player's own: the day's small board, or a match between teams. */
  get isGameboardAttached(): boolean {
    return this.gameboardStore.attachedGameType !== undefined;
  }

  sendAllData(): void {
    const { cacheHelper, gameboardStore, isGameboardAttached } = this;
    const { attachedGameId, attachedGameType } = gameboardStore;
    if (cacheHelper && isGameboardAttached) {
      GameboardTaxonomy.trackDataCacheSendAll(attachedGameId, attachedGameType);
      return cacheHelper.sendAllData();
    }
    const state = `cacheHelper ${String(cacheHelper)} isGameboardAttached ${isGameboardAttached}`;
    this.loggingService.error('GameboardActiveStackCache', `ActiveStackCache failed to sendAllData. ${state}`);
    return GameboardTaxonomy.trackDataCacheFailedToSendAll(attachedGameId, attachedGameType);
  }

  @computed get localUserTilesetModel(): object | null {
    const equipped = DependencyContainer.find(DomainStoreTypes.CustomTiles)?.equippedTilesetId;
    return this.tilesetOf('localUserTilesetModel', equipped ?? kDefaultTilesetId, true);
  }

  @computed get opponentTilesetModel(): object | null {
    return this.tilesetOf('opponentTilesetModel', kDefaultTilesetId, false);
  }

  private tilesetOf(key: string, fallbackId: string, isLocalPlayer: boolean): object | null {
    const { attachedGame, attachedGameType } = this.gameboardStore;
    const store = DependencyContainer.find(DomainStoreTypes.CustomTiles);
    try {
      if (!store) return createEquippedTilesetData(kDefaultTileset);
      const id = store.isDisplayEnabled
        ? getCustomTileIdForGameType(attachedGameType, attachedGame, fallbackId, isLocalPlayer)
        : kDefaultTilesetId;
      const tileset = store.getStaticDataForTileset(id);
      // The board has the usual tiles until the sets are known.
      if (!tileset && store.allTilesetStaticData.length === 0) return null;
      if (!tileset) throw new Error(`Nobody knows the tiles ${id}`);
      return createEquippedTilesetData(tileset);
    } catch (error) {
      this.loggingService.error(`GameboardActiveStackCache ${key}`, error);
      return null;
    }
  }

  private readonly send = (values: Readonly<Record<string, unknown>>): void => {
    const board = nativeModule<RNGameboardBridge>('RNGameboardBridge');
    if (!board?.call) return;
    const { id } = (values.attachedGame ?? {}) as { readonly id?: number };
    this.loggingService.leaveBreadcrumb('GameboardActiveStackCache updated', {
      gameId: id ? String(id) : undefined,
      keys: Object.keys(values).join(),
      ts: String(Date.now()),
    });
    board.call(GameboardEvents.DataCacheUpdated, JSON.stringify(values));
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardActiveStackCache: GameboardActiveStackCache;
  }
}
