import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import {
  builtInContents,
  builtInTriggers,
  kDefaultPopupContentConfig,
  kDefaultPopupTriggerConfig,
  type ContentConfigs,
  type TriggerConfigs,
} from './builtInConfigs';
import { PopupContentConfigModel } from './PopupContentConfigModel';
import { PopupContentKey } from './PopupContentKey';
import { popupContents } from './popupContents';
import { PopupTriggerConfigModel } from './PopupTriggerConfigModel';
import type { PopupTriggerKey } from './PopupTriggerKey';

/** The experiment that switches first-use popups on and configures them. */
export interface PopupEventsVariables {
  readonly enabled: boolean;
  /** Those of the board too. */
  readonly gameboard_enabled: boolean;
  /** By moment and by popup, what is not as built in. */
  readonly triggers: TriggerConfigs;
  readonly popups: ContentConfigs;
}

/** The two that greet a new player. All other popups wait for them. */
export const newPlayerPopups = [PopupContentKey.NuxStartGameDialog, PopupContentKey.MoreGamesMoreFunDialog] as const;

type ConfigSource = 'local' | 'remote' | 'storage';

/** Whether first-use popups show at all, when, and how often. */
export class PopupEventsStore extends InjectableBase {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(DomainStoreTypes.PopupEvents);
    this.awaitDependenciesAndInit();
  }

  /** What was kept from the last run decides; the servers may still change it. */
  get whenOptimizationAvailable(): Promise<void> {
    return this.optimizationStore.whenInitializedFromDisk;
  }

  get whenConfigsAvailable(): Promise<void> {
    return this.whenOptimizationAvailable;
  }

  /** Without the two popups that greet new players, all others would wait for them for ever. */
  @computed get isRNPopupEventsEnabled(): boolean {
    return this.experiment.getVariable('enabled') && newPlayerPopups.every(popupContents.find);
  }

  @computed get isGameboardPopupEventsEnabled(): boolean {
    return this.isRNPopupEventsEnabled && this.experiment.getVariable('gameboard_enabled');
  }

  getConfigForTrigger(trigger: PopupTriggerKey): PopupTriggerConfigModel {
    return this.debugPopupTriggers.get(trigger) ?? kDefaultPopupTriggerConfig;
  }

  getConfigForContent(key: PopupContentKey): PopupContentConfigModel {
    return this.contentConfigs.get(key) ?? kDefaultPopupContentConfig;
  }

  /** Every popup that is shown by these rules, and so not as a scheduled one. */
  @computed get allPopupKeys(): readonly string[] {
    const configured = [...this.debugPopupTriggers.values()].flatMap(({ popupPriority }) => popupPriority);
    return [...new Set([...Object.values(PopupContentKey), ...configured])];
  }

  @computed get debugPopupTriggers(): ReadonlyMap<PopupTriggerKey, PopupTriggerConfigModel> {
    const changes = this.experiment.getVariable('triggers');
    return this.merge(builtInTriggers, changes, json => PopupTriggerConfigModel.fromJson(json));
  }

  get debugPopupTriggersSource(): ConfigSource {
    return this.sourceOf(this.experiment.getVariable('triggers'));
  }

  get debugPopupContentOverridesSource(): ConfigSource {
    return this.sourceOf(this.experiment.getVariable('popups'));
  }

  @computed private get contentConfigs(): ReadonlyMap<PopupContentKey, PopupContentConfigModel> {
    const changes = this.experiment.getVariable('popups');
    return this.merge(builtInContents, changes, json => PopupContentConfigModel.fromJson(json));
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.PopupEvents);
  }

  private sourceOf(changes: object): ConfigSource {
    if (Object.keys(changes).length === 0) return 'local';
    return this.optimizationStore.isAvailableFromNetwork ? 'remote' : 'storage';
  }

  /** A change that makes no sense leaves what is built in, and the others alone. */
  private merge<Key extends string, Config>(
    builtIn: Readonly<Partial<Record<Key, object>>>,
    changes: Readonly<Partial<Record<Key, object>>>,
    read: (json: object) => Config,
  ): ReadonlyMap<Key, Config> {
    const keys = Object.keys({ ...builtIn, ...changes }) as Key[];
    return new Map(
      keys.map(key => {
        try {
          return [key, read({ ...builtIn[key], ...changes[key] })];
        } catch (error) {
          this.loggingService.error(`PopupEventsStore ${key}`, error);
          return [key, read({ ...builtIn[key] })];
        }
      }),
    );
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PopupEventsStore: PopupEventsStore;
  }
}
