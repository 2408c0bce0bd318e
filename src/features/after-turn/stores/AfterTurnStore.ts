import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { mapAsArray, object, serialisable, takeFields } from '@/core/model';
import type { Json } from '@/core/model/mapping';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { AfterTurnGameIgnoreModel } from '../models/AfterTurnGameIgnoreModel';

interface AfterTurnBlob {
  readonly ignoredGames?: readonly Json[] | undefined;
}

/** Leaves games that the player keeps passing over out of the suggestions for a while, on all their devices. */
export class AfterTurnStore extends InjectableBase {
  @serialisable(mapAsArray(object(AfterTurnGameIgnoreModel), 'gameId'))
  @observable
  accessor ignoredGames = new Map<number, AfterTurnGameIgnoreModel>();

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(DomainStoreTypes.AfterTurn);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.AfterTurnUX);
  }

  get ignoreThreshold(): number {
    return this.initialized ? this.optimization.getVariable('ignore_threshold') : 0;
  }

  get deprioritizationCooldownSeconds(): number {
    return this.initialized ? this.optimization.getVariable('deprioritization_cooldown_seconds') : 0;
  }

  get excludedGames(): readonly number[] {
    const { ignoreThreshold } = this;
    if (ignoreThreshold <= 0) return [];
    return [...this.ignoredGames.values()]
      .filter(({ ignoreCount }) => ignoreCount >= ignoreThreshold)
      .map(({ gameId }) => gameId);
  }

  @action incrementIgnoreCount(gameIds: readonly number[]): void {
    for (const gameId of gameIds) this.getOrCreateIgnoreModel(gameId).incrementIgnoreCount();
  }

  @action pruneIgnoredGames(): void {
    const cooldown = this.deprioritizationCooldownSeconds * kSecondInMillis;
    const isRecent = (date: number) => TimeUtils.serverTime - date < cooldown;
    for (const { gameId, ignoreDate } of this.ignoredGames.values()) {
      if (ignoreDate !== undefined && !isRecent(ignoreDate)) this.ignoredGames.delete(gameId);
    }
  }

  @action clearIgnoredGames(): void {
    this.ignoredGames.clear();
  }

  @action getOrCreateIgnoreModel(gameId: number): AfterTurnGameIgnoreModel {
    const known = this.ignoredGames.get(gameId);
    if (known) return known;
    const created = new AfterTurnGameIgnoreModel();
    created.gameId = gameId;
    this.ignoredGames.set(gameId, created);
    return created;
  }

  buildLocalData(): AfterTurnBlob {
    return { ignoredGames: Array.from(this.ignoredGames.values(), game => game.toJSON()) };
  }

  /** The other devices' counts hold, also lower ones. */
  @action mergeStorageBlobWithLocal({ ignoredGames }: AfterTurnBlob): void {
    if (!Array.isArray(ignoredGames)) return;
    for (const entry of ignoredGames) {
      if (!isObject(entry) || !Number.isSafeInteger(entry.gameId)) continue;
      takeFields(this.getOrCreateIgnoreModel(entry.gameId as number), entry, ['ignoreCount', 'ignoreDate']);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AfterTurnStore: AfterTurnStore;
  }
}
