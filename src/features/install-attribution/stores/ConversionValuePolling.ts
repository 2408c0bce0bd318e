/*
 * Waits until polling makes sense, then asks the server for the installation's worth at once and
 * at a fixed interval. A worth above the highest one so far goes to the `Installation` passed in,
 * which holds that mark for this class. Failures either report a configured fallback or are left
 * to the next round.
 */
import { when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { AllGamesOptimizations } from '@/core/experiments/optimizationNames';
import type { OptimizationStore } from '@/core/experiments/OptimizationStore';
import type { TaskHandle, TaskScheduler } from '@/core/time/TaskScheduler';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { adNetworkAttribution } from '../services/marketingServices';

/** Whether the system tells ad networks what an installation is worth: only the other platform does, once they may hear. */
export const deviceSupportsConversionValue = (): boolean => !isAndroid() && adNetworkAttribution() !== undefined;

interface Installation {
  /**
   * Undefined counts as 0, the start of 1970, so the window is long closed and polling does not
   * begin.
   */
  readonly installDate: number | undefined;
  /** The highest value read from the server so far. */
  mostRecentConversionValue: number;
  readonly updateConversionValue: (value: number) => void;
}

/** The server says how much the installation is worth by now; the app asks it again and again, and tells the system. */
export class ConversionValuePolling {
  private conversionValuePollTaskHandle: TaskHandle | undefined;

  constructor(
    private readonly installation: Installation,
    private readonly optimizationStore: OptimizationStore,
    private readonly taskScheduler: TaskScheduler,
  ) {}

  /** Once a player is signed in and the servers have answered for them. */
  async begin(isPlayerHere: () => boolean): Promise<void> {
    // The promise stays pending as long as one condition is missing, so a caller that awaits
    // `begin` may wait for good.
    await when(
      () => isPlayerHere() && this.optimizationStore.isAvailableFromNetwork && this.isConversionValuePollingEnabled,
      { name: 'InstallTrackerStore.conversionValuePolling' },
    );
    void this.poll();
    // The configuration counts in seconds, the scheduler in milliseconds: the default of 300
    // becomes 300,000.
    const interval = this.conversionValuePollingInterval * kSecondInMillis;
    this.conversionValuePollTaskHandle = this.taskScheduler.schedule(() => void this.poll(), interval, true);
  }

  private get configStore() {
    return DependencyContainer.get(DomainStoreTypes.Config);
  }

  private get isConversionValuePollingEnabled(): boolean {
    const isEnabled = this.configStore.getBoolean('ConversionValuePollingEnabled');
    return isEnabled && deviceSupportsConversionValue() && this.shouldPollForConversionUpdates;
  }

  private get conversionValuePollingInterval(): number {
    return this.configStore.getNumber('ConversionValuePollingIntervalInSec');
  }

  private get shouldPollForConversionUpdates(): boolean {
    const window = this.configStore.getNumber('ConversionValueWindowInDays') * kDayInMillis;
    return Date.now() - (this.installation.installDate ?? 0) < window;
  }

  private async poll(): Promise<void> {
    // The round that finds the window closed cancels the later ones but still asks the server one
    // last time itself.
    if (!this.shouldPollForConversionUpdates) this.taskScheduler.unschedule(this.conversionValuePollTaskHandle);
    try {
      const assignment = await this.optimizationStore.fetchRawOptimizationResponse(
        AllGamesOptimizations.Polling,
        AppInfoService.masterAppId(),
      );
      if (assignment?.error) return this.reportError();
      const value = assignment?.variables?.['conversion_value'];
      // `report` passes the value on before the mark moves, so `updateConversionValue` can still
      // read the old mark. With a mark of 12, a 7 changes nothing and a 30 is told and stored.
      if (typeof value === 'number' && this.report(value)) this.installation.mostRecentConversionValue = value;
    } catch (error) {
      const { response } = error as { readonly response?: { readonly status?: number } };
      // A failure without a response, such as a lost connection, counts as status 0 and reports
      // nothing.
      if ((response?.status ?? 0) >= 400) this.reportError();
    }
  }

  private reportError(): void {
    // The result is ignored, so the fallback does not move the mark. The default of 0 is not above
    // a mark of 0 and is then not told.
    this.report(this.configStore.getNumber('ConversionValueErrorValue'));
  }

  /** Whether the value is news. */
  private report(value: number): boolean {
    const isNews = deviceSupportsConversionValue() && value > this.installation.mostRecentConversionValue;
    if (isNews) this.installation.updateConversionValue(value);
    return isNews;
  }
}
