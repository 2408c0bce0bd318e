import { action, compareStructural, computed, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { CatchUp } from '@/core/life-cycle/CatchUp';
import { ServerCopy } from '@/core/life-cycle/ServerCopy';
import { sprintf } from '@/core/text/sprintf';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PackageModel } from '@/features/economy';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { countdownText } from '../countdownText';
import { balancesIn, type IEnergyResponse } from '../models/energyAnswers';
import { EnergyModel } from '../models/EnergyModel';
import { type EnergyPurchaseType, EnergyType } from '../models/EnergyType';
import { EnergyPurchases } from './EnergyPurchases';

/**
 * The tickets with which players pay for games. The server keeps the balances; between its answers they grow here by the
 * same rules. Games are paid here too: the server takes the tickets off when the game begins, and tells all devices.
 */
export class EnergyStore extends InjectableBase {
  readonly energyModels = observable.map<string, EnergyModel>([], { deep: false });
  readonly catchUp = new CatchUp(() => this.load());
  private readonly localEnergyGrantTimers = new Map<string, ReturnType<typeof setTimeout>>();
  private readonly purchases: EnergyPurchases;
  private readonly serverCopy: ServerCopy;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly energyService = inject(ServiceTypes.Energy),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {
    super(DomainStoreTypes.Energy);
    this.purchases = new EnergyPurchases(this);
    this.serverCopy = new ServerCopy({
      fetch: () => this.load(),
      isWanted: () => userStore.loggedInUser !== null,
      onFailure: () => {}, // The service has logged it.
    });
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.listenForEnergyUpdates();
    const { appLifeCycleStore, userStore } = this;
    this.follow(
      'loggedInUser',
      () => userStore.loggedInUser,
      user => user && this.updateEnergyWithServerResponse(user),
    );
    // The timers of a sleeping device stand still, and its clock may have been set.
    const clock = () =>
      appLifeCycleStore.appState === ApplicationState.Active && [TimeUtils.clientServerOffset, ...this.growthRules];
    this.follow('growth', clock, isRunning => isRunning && this.growAll(), { equals: compareStructural });
    const rules = () => userStore.loggedInUser && [...this.growthRules];
    this.follow('fetchEnergy', rules, (isHere, before) => isHere && before && this.serverCopy.refresh(), {
      equals: compareStructural,
    });
  }

  override forgetPlayer(): void {
    this.serverCopy.forget();
    this.catchUp.forget();
    this.purchases.forgetPlayer();
    for (const model of this.energyModels.values()) model.forgetBalance();
    this.growAll();
  }

  @computed private get growthRules(): readonly number[] {
    return [...this.energyModels.values()].flatMap(model => [
      model.maxEnergy,
      model.regenerationRate,
      model.rechargeAmount,
    ]);
  }

  private listenForEnergyUpdates(): void {
    this.eventEmitterService.addListener(PyxoEvent.GetHubixUserData, (answer: IEnergyResponse) => {
      if (balancesIn(answer).length > 0) this.take(answer, this.pyxoService.askedAt);
    });
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixEnergyUpdate,
      onResponse: (update: IEnergyResponse) => {
        this.loggingService.info(this.name, 'whirra energy update', update);
        this.take(update);
      },
      afterGap: () => this.serverCopy.refresh(),
    });
  }

  private take(response: IEnergyResponse, askedAt?: number): boolean {
    // Games are paid here first. An older answer does not know of it, and a newer one neither until the game has begun: then
    // the server sends a message.
    if (askedAt !== undefined && !this.serverCopy.isCurrent(askedAt)) return false;
    return this.serverCopy.take(() => this.updateEnergyWithServerResponse(response), askedAt);
  }

  private async load(): Promise<boolean> {
    const askedAt = Date.now();
    const answer = await this.energyService.fetchEnergy();
    if (answer && this.take(answer, askedAt)) this.catchUp.note(askedAt);
    return Boolean(answer);
  }

  /** Asks for all balances. Never fails: answers whether they are known now. */
  fetchEnergy(): Promise<boolean> {
    return this.load().catch(() => false);
  }

  /** What the answer lacks stays as it is. */
  @action updateEnergyWithServerResponse(response: IEnergyResponse): void {
    const balances = balancesIn(response);
    for (const [type, record] of balances) this.getOrAddModel(type).update(record);
    for (const [type] of balances) this.startEnergyGrantTimer(type);
    const user = this.userStore.loggedInUser;
    if (!user || balances.length === 0) return;
    const { energy, energy_regen_time, energy_last_update } = user;
    const energies = { ...(user.energies as object), ...(response.energies as object) };
    user.updateEnergy({ energy, energy_regen_time, energy_last_update, ...response, energies });
  }

  /** For the feature that takes this kind: it sets how tickets grow and what they cost. */
  @action getOrAddModel(type: string): EnergyModel {
    const known = this.energyModels.get(type);
    if (known) return known;
    const added = new EnergyModel(type);
    this.energyModels.set(type, added);
    return added;
  }

  // Growth

  performLocalEnergyGrant(type: string): void {
    this.energyModels.get(type)?.grow();
    this.startEnergyGrantTimer(type);
  }

  private growAll(): void {
    for (const type of this.energyModels.keys()) this.performLocalEnergyGrant(type);
  }

  private startEnergyGrantTimer(type: string): void {
    clearTimeout(this.localEnergyGrantTimers.get(type));
    this.localEnergyGrantTimers.delete(type);
    const remaining = this.timeRemainingMilliseconds(type);
    if (this.isEnergyFull(type) || this.nextEnergyRegen(type) === 0) return;
    const grow = () => this.performLocalEnergyGrant(type);
    // Timers hold no more than 24 days.
    this.localEnergyGrantTimers.set(type, setTimeout(grow, Math.min(remaining, kDayInMillis)));
  }

  // Paying and refilling

  /** Called before the request that begins the game: the server's word on it counts as it stands. */
  deductEnergy(
    type: string,
    amount: number,
  ): { readonly energyModel: EnergyModel | undefined; readonly success: boolean } {
    const energyModel = this.energyModels.get(type);
    const success = energyModel !== undefined && amount > 0 && amount <= energyModel.energy;
    if (success) this.changeEnergy(energyModel, -amount);
    return { energyModel, success };
  }

  /** Gives tickets back, for a game that did not begin. */
  grantEnergy(type: string, amount: number): void {
    this.changeEnergy(this.getOrAddModel(type), amount);
    this.serverCopy.refresh();
  }

  private changeEnergy(model: EnergyModel, amount: number): void {
    this.serverCopy.noteChange();
    model.change(amount);
    this.startEnergyGrantTimer(model.energyType);
  }

  /** Fills the balance up. True when the tickets are there; a failure costs nothing. Never fails. */
  purchaseEnergy(type: string, purchaseType?: EnergyPurchaseType | null): Promise<boolean> {
    return this.purchases.purchaseEnergy(type, purchaseType);
  }

  /** What a full set costs. 0 until the price has come: see `isRefillKnown`. */
  energyRefillCoinCost(type: string): number {
    if (type === EnergyType.QuickPlayEvent) return this.energyRefillPackage(type)?.coin_cost ?? 0;
    return Math.ceil(this.energyDepleted(type) * this.energySingleCoinCost(type));
  }

  energyRefillPackage(type: string): PackageModel | undefined {
    return this.economyStore.getPackageModel(this.energyRefillPackageId(type));
  }

  energyRefillPackageId(type: string): string {
    const model = this.energyModels.get(type);
    if (!model || model.energy === 0) return model?.energyRefillPackage ?? '';
    return sprintf(model.energyPartialRefillPackage, model.depleted);
  }

  /** False until the price of a full set has come. */
  isRefillKnown(type: string): boolean {
    if (type === EnergyType.QuickPlayEvent) return this.energyRefillPackage(type) !== undefined;
    return this.energySingleCoinCost(type) > 0;
  }

  // What the app shows. A kind without a model has no tickets.

  private readonly of = (type: string): EnergyModel => this.energyModels.get(type) ?? noEnergy;
  readonly energyModel = (type: string): EnergyModel | undefined => this.energyModels.get(type);
  readonly energy = (type: string): number => this.of(type).energy;
  readonly maxEnergy = (type: string): number => this.of(type).maxEnergy;
  readonly maxOverCapEnergy = (type: string): number => this.of(type).maxOverCapEnergy;
  readonly rechargeAmount = (type: string): number => this.of(type).rechargeAmount;
  readonly energySingleCoinCost = (type: string): number => this.of(type).energySingleCoinCost;
  /** How many are missing. */
  readonly energyDepleted = (type: string): number => this.of(type).depleted;
  readonly hasEnoughEnergy = (type: string, cost: number): boolean => this.energy(type) >= cost;
  readonly isEnergyFull = (type: string): boolean => this.of(type).isFull;
  readonly isEnergyOverTheCap = (type: string): boolean => this.energy(type) > this.maxEnergy(type);
  readonly isEnergyAtMaxCap = (type: string): boolean =>
    this.maxOverCapEnergy(type) > 0 && this.energy(type) >= this.maxOverCapEnergy(type);
  readonly nextEnergyRegen = (type: string): number => this.of(type).nextRegenerationTime;
  readonly nextPremiumEnergyRegen = (type: string): number => this.of(type).nextPremiumRegenerationTime;

  timeRemainingMilliseconds(type: string): number {
    return Math.max(0, this.nextEnergyRegen(type) - TimeUtils.serverTime);
  }

  /** Until the next ticket: null for a full balance, nothing while one is due. */
  energyCountdown(type: string): string | null {
    return this.isEnergyFull(type) ? null : countdownText(this.nextEnergyRegen(type));
  }

  /** Until the season pass's free refill. */
  premiumEnergyCountdown(type: string): string | null {
    return this.isEnergyFull(type) ? null : countdownText(this.nextPremiumEnergyRegen(type), true);
  }

  /** When the balance will be full, on the server's clock; 0 when it is. */
  timeOffFullEnergy(type: string): number {
    const { depleted, isFull, nextRegenerationTime, rechargeAmount, regenerationRate } = this.of(type);
    if (isFull) return 0;
    return nextRegenerationTime + (Math.ceil(depleted / rechargeAmount) - 1) * regenerationRate;
  }
}

const noEnergy = new EnergyModel('');

declare module '@/core/container/Token' {
  interface Bound {
    EnergyStore: EnergyStore;
  }
}
