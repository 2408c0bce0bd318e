import { autorun, reaction } from 'mobx';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { globalBoardData } from '../slots';
import { GameboardCacheHelper } from './GameboardCacheHelper';

/** In milliseconds. */
const kDebounceDuration = 250;

const send = (values: Readonly<Record<string, unknown>>): void =>
  nativeModule<RNGameboardBridge>('RNGameboardBridge')?.call?.(
    GameboardEvents.DataCacheUpdated,
    JSON.stringify(values),
  );

/** Tells the native board what holds for every game, also before the first one opens. */
export class GameboardGlobalCache extends InjectableBase {
  private readonly isReady = () => this.gameboardStore.isGameboardBridgeReady;
  private readonly cacheHelper = new GameboardCacheHelper(
    send,
    'GameboardGlobalCache',
    kDebounceDuration,
    this.isReady,
  );

  constructor(private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard)) {
    super(UtilTypes.GameboardGlobalCache);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const isWanted = () => true;
    autorun(() => {
      for (const [key, value] of globalBoardData.all()) this.cacheHelper.listenAndForward(key, { value, isWanted });
    });
    reaction(this.isReady, isNow => isNow && this.cacheHelper.sendAllData(), { name: 'GameboardGlobalCache.isReady' });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardGlobalCache: GameboardGlobalCache;
  }
}
