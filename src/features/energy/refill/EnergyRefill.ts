import { action, computed, observable, observableRef, reaction, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { StoreTaxonomy } from '@/features/store';
import { EnergyFeatureTaxonomy, EnergyTaxonomy, EnergyTypeMapping } from '../EnergyTaxonomy';
import { EnergyPurchaseType, EnergyType } from '../models/EnergyType';
import { refillCounters } from '../slots';

export const EnergyRefillState = {
  /** Tickets are offered. */
  Refill: 'Refill',
  /** Some are being bought, or fly in. */
  Refilling: 'Refilling',
  /** There are enough. */
  Filled: 'Filled',
} as const;
export type EnergyRefillState = (typeof EnergyRefillState)[keyof typeof EnergyRefillState];

export const EnergyRefillType = {
  Coins: 'Coins',
  WatchToEarnSoloChallenge: 'WatchToEarnSoloChallenge',
} as const;
export type EnergyRefillType = (typeof EnergyRefillType)[keyof typeof EnergyRefillType];
const { Coins, WatchToEarnSoloChallenge } = EnergyRefillType;

export interface EnergyRefillRequest {
  readonly energyType: EnergyType;
  /** Without it nothing is counted. */
  readonly taxonomyFrom?: string | undefined;
  readonly taxonomyAttribute?: string | undefined;
  /** How many are enough; without it a full set. */
  readonly requiredAmountToPlay?: number | null | undefined;
}

/** The dialog around the refill. */
interface Stage {
  readonly isUp: () => boolean;
  /** Lets tickets fly from what was pressed. Settles when they have landed, or cannot fly. */
  readonly fly: (type: EnergyRefillType, count: number) => Promise<unknown>;
  /** Closes, and says that the refill has failed. */
  readonly fail: () => unknown;
}

/** Tickets for coins, and for a film. */
interface Offers {
  readonly canBuy: boolean;
  /** The season pass pays. */
  readonly isFree: boolean;
  /** In coins. */
  readonly price: number;
  readonly count: number;
  readonly hasFilm: boolean;
  readonly filmCount: number;
  /** How many films are left today. */
  readonly filmsLeft: number;
  /** One is seen that has brought nothing yet. */
  readonly isFilmSeen: boolean;
}

/** In milliseconds. Most refills take less. After that the player may close the dialog while the app waits. */
const kPatience = 10 * kSecondInMillis;
/** After the coin store, so that players see where they are before it goes on. In milliseconds. */
const kPauseAfterStore = 250;

/** One visit to the refill: what it offers, and how far it is. */
export class EnergyRefill {
  @observable accessor refillState: EnergyRefillState = EnergyRefillState.Refill;
  /** The way of the refill that is under way, or has filled the set. */
  @observable accessor lastRefillType: EnergyRefillType | null = null;
  /** While a refill is under way: nothing moves from under the tickets, and a film does not take its own offer away. */
  @observableRef private accessor offersKept: Offers | null = null;
  /** Tickets that the player sees: some of the balance are still in the air. */
  @observable private accessor energyCounter: number | null = null;
  /** The server takes long. What it does without an onlooker is told to all devices. */
  @observable accessor isSlow = false;
  private isInStore = false;

  private readonly energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  private readonly economyStore = DependencyContainer.get(DomainStoreTypes.Economy);

  private stage: Stage | undefined;

  constructor(readonly request: EnergyRefillRequest) {}

  /** Tickets also grow while the player looks on: when there are enough, nothing is left to refill. */
  begin(stage: Stage): () => void {
    this.stage = stage;
    DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.checkTimeToResetSCNonPremiumBannerCounters();
    const fill = (balance: number, before: number) => {
      if (this.refillState !== EnergyRefillState.Refill || balance <= before || !this.hasEnough) return;
      runInAction(() => (this.refillState = EnergyRefillState.Filled));
    };
    return reaction(() => this.balance, fill, { name: 'EnergyRefill.balance' });
  }

  private get balance(): number {
    return this.energyStore.energy(this.request.energyType);
  }

  get shownBalance(): number {
    return this.energyCounter ?? this.balance;
  }

  private get hasEnough(): boolean {
    const { energyType, requiredAmountToPlay } = this.request;
    return this.balance >= (requiredAmountToPlay ?? this.energyStore.maxEnergy(energyType));
  }

  get isSoloSeries(): boolean {
    return this.request.energyType === EnergyType.SoloSeriesEnergy;
  }

  get offers(): Offers {
    return this.offersKept ?? this.offersNow;
  }

  @computed private get offersNow(): Offers {
    const { energyStore, isSoloSeries } = this;
    const { energyType } = this.request;
    const soloSeries = isSoloSeries ? DependencyContainer.find(DomainStoreTypes.SoloChallengeCommon) : undefined;
    const films = soloSeries?.energyRefillWatchToEarnEnabled ? this.films : undefined;
    const count = energyStore.energyDepleted(energyType);
    const filmsLeft = films ? films.viewCaps.SoloChallengeEnergy - films.viewCounts.SoloChallengeEnergy : 0;
    const { isFilmSeen } = this;
    return {
      canBuy: count > 0 && energyStore.isRefillKnown(energyType),
      isFree:
        isSoloSeries &&
        (DependencyContainer.find(DomainStoreTypes.SeasonPass)?.isPremiumEnergyRefillAvailable ?? false),
      price: energyStore.energyRefillCoinCost(energyType),
      count,
      hasFilm: count > 0 && films !== undefined && ((filmsLeft > 0 && films.isFeatureEnabled) || isFilmSeen),
      filmCount: Math.min(soloSeries?.energyRefillWatchToEarnAmount ?? 0, count),
      filmsLeft,
      isFilmSeen,
    };
  }

  private get isFilmSeen(): boolean {
    return DependencyContainer.find(ScreenStoreTypes.SoloChallengeCommon)?.unpaidFilm !== undefined;
  }

  private get films() {
    return DependencyContainer.find(ScreenStoreTypes.WatchToEarn);
  }

  readonly refill = async (type: EnergyRefillType): Promise<void> => {
    if (!this.isOpen || (type === Coins && !(await this.hasCoins()))) return;
    // During a visit to the coin store the dialog may have closed, or enough tickets may have grown.
    const { canBuy, hasFilm } = this.offersNow;
    if (this.isOpen && (type === Coins ? canBuy : hasFilm)) await this.carryOut(type);
  };

  private get isOpen(): boolean {
    return this.refillState === EnergyRefillState.Refill && !this.isInStore && Boolean(this.stage?.isUp());
  }

  /** Opens the coin store for players who lack coins. After it only the refill of the solo series goes on by itself. */
  private async hasCoins(): Promise<boolean> {
    const hasThem = () => this.offersNow.isFree || this.economyStore.coinBalance >= this.offersNow.price;
    if (hasThem()) return true;
    const { energyType } = this.request;
    StoreTaxonomy.trackStoreOutOfCoins(EnergyFeatureTaxonomy.ticketScreen, energyType, this.isSoloSeries);
    this.isInStore = true;
    const store = DependencyContainer.find(ScreenStoreTypes.Store);
    const context = EnergyTypeMapping[energyType];
    const wanted = { coin_cost: this.offersNow.price };
    await store?.showCoinsFor(wanted, context, true).whenDismissed;
    if (this.isSoloSeries && hasThem()) await TimeUtils.sleep(kPauseAfterStore);
    this.isInStore = false;
    return this.isSoloSeries && hasThem();
  }

  private async carryOut(type: EnergyRefillType): Promise<void> {
    const { balance, offersNow } = this;
    runInAction(() => {
      this.refillState = EnergyRefillState.Refilling;
      this.lastRefillType = type;
      this.offersKept = offersNow;
      this.energyCounter = balance;
    });
    const outcome = type === Coins ? await this.buy(offersNow.isFree) : await this.watch();
    const means = type === WatchToEarnSoloChallenge ? 'film' : offersNow.isFree ? 'premium' : 'coins';
    const isRefilled = outcome === 'refilled';
    this.track(record =>
      this.counter
        ? this.counter.refill(record, isRefilled)
        : EnergyTaxonomy.trackGetEnergyButtonClicked(record, means, isRefilled),
    );
    // The server refuses a price that has changed: the player sees the new one.
    const { count, price } = this.offersNow;
    const hasNewPrice = type === Coins && count === offersNow.count && price !== offersNow.price;
    if (outcome === 'failed' && !hasNewPrice) return void this.stage?.fail();
    if (isRefilled) await this.stage?.fly(type, this.balance - balance);
    return this.complete();
  }

  private async buy(isFree: boolean): Promise<'refilled' | 'failed'> {
    const patience = setTimeout(() => runInAction(() => (this.isSlow = true)), kPatience);
    const purchaseType = isFree ? EnergyPurchaseType.Premium : null;
    const isBought = await this.energyStore.purchaseEnergy(this.request.energyType, purchaseType);
    clearTimeout(patience);
    runInAction(() => (this.isSlow = false));
    return isBought ? 'refilled' : 'failed';
  }

  /** A film that the player leaves brings nothing, and is no fault. */
  private async watch(): Promise<'refilled' | 'failed' | 'left'> {
    const soloSeries = DependencyContainer.find(ScreenStoreTypes.SoloChallengeCommon);
    const wasSeenBefore = this.isFilmSeen;
    const areGiven = await soloSeries?.showWatchToEarnRefillEnergy();
    if (!areGiven) return wasSeenBefore || this.isFilmSeen ? 'failed' : 'left';
    await this.energyStore.fetchEnergy();
    return 'refilled';
  }

  @action countLanded(): void {
    if (this.energyCounter !== null) this.energyCounter = Math.min(this.energyCounter + 1, this.balance);
  }

  @action private complete(): void {
    this.refillState = this.hasEnough ? EnergyRefillState.Filled : EnergyRefillState.Refill;
    if (!this.hasEnough) this.lastRefillType = null;
    this.offersKept = null;
    this.energyCounter = null;
  }

  trackClose(): void {
    this.track(this.counter?.close ?? EnergyTaxonomy.trackGetEnergyCloseButtonClicked);
  }

  private get counter() {
    return refillCounters.find(this.request.energyType);
  }

  private track(count: (record: Parameters<typeof EnergyTaxonomy.trackGetEnergyCloseButtonClicked>[0]) => void): void {
    const { energyType, taxonomyFrom, taxonomyAttribute } = this.request;
    if (!taxonomyFrom) return;
    const { hasFilm, price: coinCost } = this.offers;
    const singleCoinCost = this.energyStore.energySingleCoinCost(energyType);
    count({ energyType, taxonomyFrom, taxonomyAttribute, coinCost, singleCoinCost, hasFilm });
  }
}
