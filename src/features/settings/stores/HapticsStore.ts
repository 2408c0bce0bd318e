import { observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { serialisable } from '@/core/model';
import { nativeModule } from '@/core/native/nativeModule';

/** The device's motor for small taps, where it has one. */
export interface RNHaptics {
  tap(): void;
}

/** Lets players feel each tile that they lay. */
export class HapticsStore extends InjectableBase {
  /** The player's choice on this device. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor settingsEnabled = true;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(DomainStoreTypes.Haptics);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(HybridAppEvents.HapticTrigger, () => {
      if (this.isIvraEnabled && this.settingsEnabled) nativeModule<RNHaptics>('RNHaptics')?.tap?.();
    });
  }

  /** Whether the app has it at all. */
  get isIvraEnabled(): boolean {
    return this.configStore.getBoolean('HapticFeedbackEnabled');
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HapticsStore: HapticsStore;
  }
}
