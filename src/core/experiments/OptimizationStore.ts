import { action, observable, observableRef, reaction, runInAction, when } from 'mobx';
import { ruleOf } from '../config/ConfigRule';
import { isSecureAddress } from '../build/isSecureAddress';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import { ExplainedValue } from '../explained/ExplainedValue';
import { insist } from '../life-cycle/insist';
import { Told } from '../life-cycle/Told';
import { crashReporter } from '../logging/CrashReporter';
import { serialisable } from '../model';
import type { Json } from '../model/mapping';
import { isObject } from '../utils/isObject';
import { AssignmentRequests, type Wanted } from './AssignmentRequests';
import { CustomAttributes, type CustomAttributesProvider } from './CustomAttributes';
import { defaultVariables, type ExperimentDefaults } from './ExperimentDefaults';
import { experimentRecords, recordIn, withDefaults } from './experimentRecords';
import type { OptimizationModel } from './OptimizationModel';
import {
  ColdLaunchOptimizations,
  PreAuthOptimizations,
  UrgentOptimizations,
  WarmLaunchHubixOptimizations,
  WarmLaunchOptimizations,
} from './optimizationNames';
import type { Assignment, Assignments } from './OptimizationService';
import { OptimizationState } from './OptimizationState';

const atWarmLaunch = Object.values({ ...WarmLaunchOptimizations, ...WarmLaunchHubixOptimizations });
const atColdLaunch = [...atWarmLaunch, ...Object.values(ColdLaunchOptimizations)];

/**
 * The player's experiments. A record begins with the compiled-in variables; over them lie those kept on the device, and
 * over these what the servers assign at launch. For another player everything begins anew.
 */
export class OptimizationStore extends InjectableBase {
  /** By name. */
  @serialisable(experimentRecords)
  @observable
  accessor optimizationsMap = withDefaults(new Map<string, OptimizationModel>());
  /** The servers have once told this device of the player's urgent ones, be it that there are none. */
  @serialisable() @observable accessor areUrgentOnesTold = false;
  @observable accessor isInitializedFromDisk = false;

  /** The device knows the player's urgent ones, or the servers could not tell them. */
  @observable accessor areUrgentOnesSettled = false;

  readonly whenInitializedFromDisk = when(() => this.isInitializedFromDisk);
  /** For the player who is signed in: the next one has a new promise. */
  @observableRef accessor whenAvailableFromNetwork!: Promise<void>;

  private readonly customAttributes: CustomAttributes;
  private readonly requests: AssignmentRequests;
  private readonly logFailure = (error: unknown): void =>
    this.loggingService.warn('OptimizationStore fetchSpecificOptimizationsInternal', error);
  /** Whether this launch has them all. What they say stands in the records. */
  private readonly assigned = new Told({
    ask: () => this.ask({ names: atColdLaunch, freshnessInterval: 0 }),
    isWanted: () => this.userStore.loggedInUser !== null,
    onFailure: this.logFailure,
  });

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly optimizationService = inject(ServiceTypes.Optimization),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly rulesService = inject(ServiceTypes.Rules),
    private readonly httpService = inject(ServiceTypes.Http),
  ) {
    super(DomainStoreTypes.Optimization);
    this.customAttributes = new CustomAttributes(loggingService);
    this.requests = new AssignmentRequests(this.customAttributes);
    this.awaitDependenciesAndInit([localStorageService, loginStore, configStore, userStore]);
  }

  override initDefaultValues(): void {
    this.awaitNetwork();
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.handleWarmLaunch);
  }

  override async init(): Promise<void> {
    this.rulesService.registerRule('experiments', this.checkExperiments);
    await this.localStorageService.hydrate(this.name, this);
    runInAction(() => {
      this.addDefaults();
      this.isInitializedFromDisk = true;
    });
    reaction(
      () => defaultVariables.size,
      () => this.addDefaults(),
      { name: 'OptimizationStore.defaultVariables' },
    );
    this.applyKeptSettings();
    const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
    const playerId = () => (connectivityStore.isOnline ? this.userStore.loggedInUser?.id : undefined);
    this.follow('loggedInUser', playerId, this.handlePlayer);
  }

  override forgetPlayer(): void {
    this.assigned.forget();
    this.areUrgentOnesSettled = false;
    this.awaitNetwork();
  }

  get optimizationState(): OptimizationState {
    if (!this.isInitializedFromDisk) return OptimizationState.Initializing;
    return this.isAvailableFromNetwork ? OptimizationState.NetworkDataAvailable : OptimizationState.CachedDataAvailable;
  }

  /** The servers have told all of the player's in this launch. */
  get isAvailableFromNetwork(): boolean {
    return this.assigned.isKnown;
  }

  /** An experiment of `ExperimentDefaults` is always there, with all its variables. */
  getOptimization<Name extends keyof ExperimentDefaults>(name: Name): OptimizationModel<ExperimentDefaults[Name]>;
  getOptimization(name: string): OptimizationModel | undefined;
  getOptimization(name: string): OptimizationModel | undefined {
    const optimization = this.optimizationsMap.get(name);
    if (!optimization) {
      this.loggingService.error(`OptimizationStore trying to get non-existent optimization '${name}'`);
    }
    return optimization;
  }

  registerCustomAttributesProvider(provider: CustomAttributesProvider): void {
    this.customAttributes.providers.add(provider);
  }

  unregisterCustomAttributesProvider(provider: CustomAttributesProvider): void {
    this.customAttributes.providers.delete(provider);
  }

  /** Asks for some experiments in the background, until there is an answer. With a freshness interval of 0 it always asks. */
  fetchSpecificOptimizations(freshnessInterval: number, names: readonly string[], appId?: string): void {
    void insist(() => this.ask({ names, freshnessInterval, appId }), { onFailure: this.logFailure });
  }

  /** For callers that do not want the assignment kept. Fails when no answer comes. */
  async fetchRawOptimizationResponse(name: string, appId: string): Promise<Assignment | undefined> {
    const request = await this.requests.build({ names: [name], freshnessInterval: 0, appId });
    const answer = await this.optimizationService.fetchOptimizeAssignments(request);
    if (!answer) throw new Error(`No answer for the experiment ${name}`);
    return answer[name];
  }

  async fetchPreAuthOptimizations(): Promise<void> {
    await Promise.all([this.whenInitialized, this.loginStore.loginStateLoaded]);
    const names = Object.values(PreAuthOptimizations);
    const freshnessInterval = this.configStore.getNumber('OptimizationPreAuthFreshnessIntervalInSec');
    if (names.length > 0) await this.askOnce({ names, freshnessInterval });
  }

  /**
   * The JSON document whose address a variable holds, once the player is in a group; null when there is none, or when
   * the player leaves.
   */
  async fetchRemoteConfig<Variables extends object>(
    { experiment }: OptimizationModel<Variables>,
    variableName: keyof Variables & string,
  ): Promise<Json | null> {
    const { whenAvailableFromNetwork: visit } = this;
    const hasLeft = () => this.whenAvailableFromNetwork !== visit;
    // Restoring the player's experiments, and each player, brings new records.
    const record = () => this.optimizationsMap.get(experiment);
    await when(() => hasLeft() || (this.isAvailableFromNetwork && record()?.variant !== undefined));
    if (hasLeft()) return null;
    const url = record()?.variables.get(variableName);
    try {
      if (!isSecureAddress(url)) throw new Error(`Config URL not https:// (${String(url)})`);
      const document = await this.httpService.get(url);
      if (hasLeft()) return null;
      if (isObject(document)) return document;
      throw new Error(`${url} ${typeof document === 'string' ? document : 'malformed JSON'}`);
    } catch (error) {
      this.loggingService.error('OptimizationStore fetchRemoteConfig', error);
      return null;
    }
  }

  /** Some variables hold two quotation marks where there is nothing to say. */
  isOptimizationVariableValueEmpty(value: unknown): boolean {
    return value == null || value === '""';
  }

  /** A launch without a network is made up for when there is one. */
  private readonly handlePlayer = (playerId: number | undefined): void => {
    if (!playerId || this.isAvailableFromNetwork) return;
    void this.fetchUrgentOptimizations();
    void this.assigned.find();
  };

  /** Once on each of the player's devices. */
  private async fetchUrgentOptimizations(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    try {
      if (!this.areUrgentOnesTold) await this.ask({ names: UrgentOptimizations, freshnessInterval: 0, isUrgent: true });
      if (isSamePlayer()) runInAction(() => (this.areUrgentOnesTold = true));
    } catch (error) {
      this.logFailure(error);
    }
    if (isSamePlayer()) runInAction(() => (this.areUrgentOnesSettled = true));
  }

  /** What may change with each return. The rest has come once for this player, or is still being asked for. */
  private readonly handleWarmLaunch = async (): Promise<void> => {
    if (!this.isAvailableFromNetwork) return;
    const freshnessInterval = this.configStore.getNumber('OptimizationWarmLaunchFreshnessIntervalInSec');
    await this.askOnce({ names: atWarmLaunch, freshnessInterval });
  };

  private readonly ask = (wanted: Wanted): Promise<void> =>
    this.requests.fetch(wanted, answer => this.mergeOptimizationsResponse(answer));

  private async askOnce(wanted: Wanted): Promise<void> {
    await this.ask(wanted).catch(this.logFailure);
  }

  private awaitNetwork(): void {
    this.whenAvailableFromNetwork = when(() => this.isAvailableFromNetwork);
  }

  /** For features that come later, too. What the device has kept is read again, by rules that may have changed since. */
  @action private addDefaults(): void {
    for (const [name, variables] of defaultVariables) {
      const record = recordIn(this.optimizationsMap, name);
      record.updateVariables(this.readVariables(variables, Object.fromEntries(record.variables)));
    }
    this.updateBugsnagFeatures();
  }

  @action private mergeOptimizationsResponse(answer: Assignments): void {
    for (const [key, assignment] of Object.entries(answer)) if (key) this.merge(key, assignment);
    this.updateBugsnagFeatures();
  }

  /** A variable that a new group does not have is again as compiled in. Where none was found the player stays. */
  private merge(key: string, assignment: Assignment): void {
    const { experiment: name, variant, variables, error } = isObject(assignment) ? assignment : ({} as Assignment);
    if (!name) {
      const tag = `OptimizationStore ${key} no 'experiment' name defined`;
      return this.loggingService.error(tag, JSON.stringify(assignment));
    }
    if (error) return;
    const record = recordIn(this.optimizationsMap, name);
    record.updateVariables(this.readVariables(defaultVariables.get(name) ?? {}, variables ?? {}));
    record.variant = variant;
  }

  /** As their defaults say, like the configuration: the app trusts their types. What makes no sense leaves the default. */
  private readVariables(defaults: Readonly<Json>, received: Readonly<Json>): Json {
    const read = (key: string, value: unknown): unknown => {
      const initial = defaults[key];
      return initial === undefined ? value : (ruleOf(initial).read(value, initial, this.loggingService) ?? initial);
    };
    return {
      ...defaults,
      ...Object.fromEntries(Object.entries(received).map(([key, value]) => [key, read(key, value)])),
    };
  }

  /** Once a launch, with what was kept: what is assigned in this run changes these from the next one on. */
  private applyKeptSettings(): void {
    const routes = this.getOptimization(ColdLaunchOptimizations.NetworkingRoutes);
    const route = routes.getVariable('pbr_route');
    if (routes.getVariable('enabled') && isSecureAddress(route)) this.pyxoService.setBaseURL(route);
    const counters = this.getOptimization(ColdLaunchOptimizations.TaxonomySampling).getVariable('counters');
    this.analyticsStore.setCounterSamplingList(counters);
  }

  /** Crash reports tell which groups the player is in, as far as the configuration asks. */
  private updateBugsnagFeatures(): void {
    for (const name of this.configStore.getValue('BugsnagExperiments')) {
      const optimization = this.optimizationsMap.get(name);
      if (optimization) crashReporter.addFeatureFlag(name, optimization.variant ?? 'default');
    }
  }

  private readonly checkExperiments = (expected: Readonly<Record<string, Readonly<Json>>>): ExplainedValue<boolean> => {
    for (const [name, variables] of Object.entries(expected)) {
      const optimization = this.optimizationsMap.get(name);
      if (!optimization) return new ExplainedValue(false, `experiments: ${name} unrecognized`);
      const failed = Object.keys(variables).find(key => variables[key] !== optimization.getVariable(key));
      if (failed) return new ExplainedValue(false, `experiments: ${name}.${failed} failed`);
    }
    return new ExplainedValue(true);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    OptimizationStore: OptimizationStore;
  }
}
