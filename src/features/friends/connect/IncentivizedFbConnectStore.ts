import { action, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';

/** Picks the offer's texts and pictures. */
export const IncentivizedFbConnectCreativeType = { Coins: 'coins', Friends: 'friends' } as const;

interface SharedState {
  readonly dateLastAcceptedOffer: number;
  readonly numColdLaunches: number;
}

/** Whether players are offered coins for connecting to the social network, and what they have had of it. */
export class IncentivizedFbConnectStore extends InjectableBase {
  /** When a reward was last given, in seconds of the server's clock; 0 for never. */
  @serialisable() @observable accessor dateLastAcceptedOffer = 0;
  /** Launches at which the player had the offer and was not connected. */
  @serialisable() @observable accessor numColdLaunches = 0;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(DomainStoreTypes.IncentivizedFbConnect);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    await this.loginStore.loginStateLoaded;
    const { currentUserId, isLoggedInToFacebook } = this.loginStore;
    if (currentUserId && !isLoggedInToFacebook && this.isEnabled) runInAction(() => (this.numColdLaunches += 1));
  }

  // The experiment

  private get offer() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.IncentivizedFbConnect);
  }
  /** Also true for a player in no group: there is nothing more to wait for. */
  get optimizationFetched(): boolean {
    return this.optimizationStore.isAvailableFromNetwork;
  }
  get isEnabled(): boolean {
    return this.offer.getVariable('enabled');
  }
  get creativeType(): string {
    return this.offer.getVariable('creative_type');
  }
  get claimCapSeconds(): number {
    return this.offer.getVariable('claim_cap_seconds');
  }
  get promptRate(): readonly number[] {
    return this.offer.getVariable('prompt_rate');
  }
  get coinAmount(): number {
    return this.offer.getVariable('coin_amount');
  }
  get isStoreSurface(): boolean {
    return this.offer.getVariable('store_surface');
  }
  get maxDiscoverSessionsUntilMove(): number {
    return this.offer.getVariable('discover_sessions_last_location');
  }
  get promptCooldown(): number {
    return this.offer.getVariable('prompt_cooldown_seconds');
  }

  /** Players who have long passed the offer over find it at the end of the suggested players. */
  get isLastCellInDiscoverCarousel(): boolean {
    return this.numColdLaunches > this.maxDiscoverSessionsUntilMove;
  }

  @action setDateLastAcceptedOffer(seconds: number): void {
    this.dateLastAcceptedOffer = seconds;
  }

  @action resetNumColdLaunches(): void {
    this.numColdLaunches = 0;
  }

  buildLocalData(): SharedState {
    const { dateLastAcceptedOffer, numColdLaunches } = this;
    return { dateLastAcceptedOffer, numColdLaunches };
  }

  @action mergeStorageBlobWithLocal(part: Partial<SharedState>): void {
    this.dateLastAcceptedOffer = part.dateLastAcceptedOffer ?? 0;
    this.numColdLaunches = part.numColdLaunches ?? 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    IncentivizedFbConnectStore: IncentivizedFbConnectStore;
  }
}
