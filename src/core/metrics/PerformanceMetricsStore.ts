import { action, computed, observable, runInAction } from 'mobx';
import { isAndroid } from '../build/isAndroid';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { DeviceInfoService } from '../device/DeviceInfoService';
import { ColdLaunchOptimizations } from '../experiments/optimizationNames';
import { nativeEmitter } from '../native/nativeEmitter';
import { nativeModule } from '../native/nativeModule';
import { kSecondInMillis } from '../time/TimeConstants';
import { tryStringify } from '../utils/tryStringify';
import { MemoryLedger } from './MemoryLedger';
import { getJavaHeapMemoryUsageMB, getProcessMemoryUsageMB } from './memoryUsage';

export interface RNCordaviDeviceInfo {
  /** When the process began, in milliseconds of the device's clock. */
  appStartTime: number;
}

/** The native part's own measurements. */
export interface RNPerformanceBridge {
  /** The launch is over. Answers how long it took, in seconds. */
  captureEndColdBootTime(): Promise<number>;
}

const appStartTime = (): number => nativeModule<RNCordaviDeviceInfo>('RNCordaviDeviceInfo')?.appStartTime ?? 0;

/** How the app does on this device. What it measures of the network goes to the servers, if the player's group is asked. */
export class PerformanceMetricsStore extends InjectableBase {
  /** Nothing until the launch is over. */
  @observable accessor coldLaunchTimeInSeconds: number | undefined;
  @observable accessor performanceOverlayEnabled = false;

  readonly processMemoryLedger = new MemoryLedger('Process', getProcessMemoryUsageMB);
  /** On Android. */
  readonly javaHeapMemoryLedger = isAndroid()
    ? new MemoryLedger('JavaHeap', getJavaHeapMemoryUsageMB, DeviceInfoService.getMaxMemoryMB() || undefined)
    : undefined;

  private isColdLaunch = true;

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly performanceMetricsService = inject(ServiceTypes.PerformanceMetrics),
  ) {
    super(DomainStoreTypes.Performance);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    if (isAndroid()) nativeEmitter('RNAppBridge')?.addListener('onRenderProcessGoneEvent', this.reportLostWebView);
  }

  override async init(): Promise<void> {
    this.follow(
      'isEnabled',
      () => this.isEnabled,
      isEnabled => this.performanceMetricsService.setEnabled(isEnabled),
    );
  }

  override forgetPlayer(): void {
    this.performanceMetricsService.forgetPlayer();
  }

  @computed get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.PerformanceTracking);
  }

  @computed get isEnabled(): boolean {
    return this.initialized && this.optimization.getVariable('enabled');
  }

  /** How long the script took to load. */
  get unbundlingTimeInSeconds(): number {
    return (Number(globalThis.EndUnbundlingTimestamp) - appStartTime()) / kSecondInMillis;
  }

  /** The player sees the first screen. Only the first call of a launch counts. */
  async captureEndColdBootTime(): Promise<void> {
    if (!this.isColdLaunch) return;
    this.isColdLaunch = false;
    const end = Date.now();
    await this.whenInitialized;
    const performanceBridge = nativeModule<RNPerformanceBridge>('RNPerformanceBridge');
    try {
      const seconds =
        this.isEnabled && performanceBridge
          ? await performanceBridge.captureEndColdBootTime?.()
          : (end - appStartTime()) / kSecondInMillis;
      runInAction(() => (this.coldLaunchTimeInSeconds = seconds));
    } catch (error) {
      this.loggingService.debug('PerformanceMetricsStore captureEndColdBootTime', error);
    }
  }

  @action setPerformanceOverlayEnabled(isEnabled: boolean): void {
    this.performanceOverlayEnabled = isEnabled;
  }

  private readonly reportLostWebView = (didCrash: unknown): void => {
    const message = `WebView onRenderProcessGone, didCrash - ${tryStringify(didCrash)}`;
    this.loggingService.error('PerformanceMetricsStore', message);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    PerformanceMetricsStore: PerformanceMetricsStore;
  }
}
