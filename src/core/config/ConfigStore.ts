import { compareStructural, observable, observableStruct, runInAction } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import { PyxoEvent } from '../events/PyxoEvent';
import { insist } from '../life-cycle/insist';
import { raw, serialisable } from '../model';
import type { Json } from '../model/mapping';
import { LocaleCode } from '../text/LocaleCode';
import { LocUtils } from '../text/LocUtils';
import { isObject } from '../utils/isObject';
import { configRules, type ConfigDefaults, type ConfigKey } from './ConfigDefaults';
import { ConfigModel } from './ConfigModel';

/**
 * What can be changed without a new version of the app: compiled-in values, and over them those of the game server,
 * asked for at each launch and each return to the app. They are the same for every player.
 */
export class ConfigStore extends InjectableBase {
  /** False until the server's values of this run are in force; until then those of the last run are. */
  @observable accessor updatedFromServer = false;

  /** The last document, as it came: the rules of a newer app may read it otherwise. */
  @serialisable(raw(), { deviceOwned: true }) @observableStruct accessor document: Json | null = null;

  private readonly serverValues: ConfigModel;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly configService = inject(ServiceTypes.Config),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly userService = inject(ServiceTypes.User),
  ) {
    super(DomainStoreTypes.Config);
    this.serverValues = new ConfigModel(loggingService);
    this.awaitDependenciesAndInit([localStorageService]);
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.GetHubixJumpsConfig, this.handleDocument);
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.fetch);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const read = () => this.document && this.serverValues.update(this.document, configRules);
    this.follow('configRules', () => configRules.size, read);
    const equals = compareStructural;
    this.follow('init', () => this.tuning, this.tune, { equals });
    void this.fetchAtLaunch();
  }

  /** Every key with its compiled-in value. */
  get defaultValues(): Readonly<Json> {
    return Object.fromEntries([...configRules].map(([key, { initial }]) => [key, initial]));
  }

  getValue<Key extends ConfigKey>(key: Key): ConfigDefaults[Key] {
    return (this.serverValues.get(key) ?? configRules.get(key)?.initial) as ConfigDefaults[Key];
  }

  getBoolean(key: ConfigKey<boolean>): boolean {
    return this.getValue(key);
  }

  getNumber(key: ConfigKey<number>): number {
    return this.getValue(key);
  }

  getString(key: ConfigKey<string>): string {
    return this.getValue(key);
  }

  /** The text in the player's language, where there is one. Its default is made with `localized`. */
  getLocalizedValue(key: ConfigKey<string>): string {
    const language = LocUtils.getCurrentLocaleCode();
    const own = language === LocaleCode.EN ? '' : this.getString(`${key as string}_${language}` as ConfigKey<string>);
    return own || this.getString(key);
  }

  /** Asks the server for its values, which arrive by the event bus. Never fails. */
  readonly fetch = async (): Promise<void> => {
    await this.configService.fetch().catch(this.logFailure);
  };

  /**
   * Asks for the configuration until it is here, once it is known whether a player is signed in, since requests say so.
   * The app doesn't wait for it.
   */
  private async fetchAtLaunch(): Promise<void> {
    const loginStore = DependencyContainer.get(DomainStoreTypes.Login);
    await loginStore.loginStateLoaded;
    const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
    const occasion = () => {
      if (this.updatedFromServer || !connectivityStore.isOnline) return null;
      return loginStore.isLoggedInToHubix ? 'a player' : 'nobody';
    };
    const ask = async () => {
      await this.configService.fetch();
      await this.whenInitialized;
      if (!this.updatedFromServer) throw new Error('No configuration has come');
    };
    this.follow('isOnline', occasion, now => {
      if (now) void insist(ask, { isWanted: () => occasion() === now, onFailure: this.logFailure });
    });
  }

  private readonly logFailure = (error: unknown): void => this.loggingService.warn('ConfigStore fetch', error);

  private readonly handleDocument = async (document: unknown): Promise<void> => {
    await this.whenInitialized;
    // The sign-in page of a hotel's network answers every request with success.
    if (!isObject(document)) return this.loggingService.warn('ConfigStore', 'The answer is no configuration');
    runInAction(() => {
      this.serverValues.update(document, configRules);
      this.document = document;
      this.updatedFromServer = true;
    });
  };

  /** What stands below this store and cannot read it. */
  private get tuning() {
    return {
      maxBatchSize: this.getNumber('TallyoCacheLength'),
      maxQueueSize: this.getNumber('TallyoQueueLength'),
      usesCustomRetries: this.getBoolean('RNChallengeUseExponentialRetry'),
      retryDelay: this.getNumber('RNChallengeExponentialBackoffInitialDurationInMs'),
      retryCount: this.getNumber('RNChallengeExponentialRetryCount'),
    };
  }

  private readonly tune = (tuning: ConfigStore['tuning']): void => {
    const { maxBatchSize, maxQueueSize, usesCustomRetries, retryDelay, retryCount } = tuning;
    Object.assign(this.analyticsStore.flavor, { maxBatchSize, maxQueueSize });
    this.userService.setChallengeUseCustomRetryPolicy(usesCustomRetries);
    this.pyxoService.setExponentialRetryValues(retryDelay, retryCount);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    ConfigStore: ConfigStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetHubixJumpsConfig]: [document: unknown];
  }
}
