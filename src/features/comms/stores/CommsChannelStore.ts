import { action, compareShallow, computed, observable } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { map, serialisable } from '@/core/model';
import type { Json } from '@/core/model/mapping';
import { compareVersions } from '@/core/rules/RulesService';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { isObject } from '@/core/utils/isObject';
import { parseNormalLinkParameters } from '@/shell/links/parseNormalLinkParameters';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { CommsChannelEntryModel } from '../models/CommsChannelEntryModel';
import { CommsChannelCtaType } from '../models/commsChannelNames';
import { CommsChannelScreenMinimumVersionDefaults } from '../models/commsChannelScreenDefaults';

/** In days. */
const kLongestMemory = 30;

/** Knows the makers' promotions, and which of them may show now. */
export class CommsChannelStore extends InjectableBase {
  /** By feature, when it was last seen, on the device's clock. */
  @serialisable(map()) readonly featureIdSurfacingRecord = observable.map<string, number>();
  /** Seen since the player came to home. Their pause begins when they leave: nothing goes under their eyes. */
  private readonly seen = new Set<string>();

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(DomainStoreTypes.CommsChannel);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.initSurfacingRecord();
    this.follow(
      'isOnGameList',
      () => this.navigationService.isOnGameList,
      isOnGameList => !isOnGameList && this.recordSeen(),
    );
  }

  override forgetPlayer(): void {
    this.seen.clear();
  }

  // Where they come from

  get isCommsChannelMasterOn(): boolean {
    return this.channel.getVariable('master_on');
  }

  get isCommsCenterMasterOn(): boolean {
    return this.center.getVariable('master_on');
  }

  get commsChannelEntriesFromIVRA(): readonly Json[] {
    const lists = [
      this.isCommsChannelMasterOn && this.channel.getVariable('configuration'),
      this.isCommsCenterMasterOn && this.center.getVariable('configuration'),
    ];
    return lists.flatMap(list => (Array.isArray(list) ? list.filter(isObject) : []));
  }

  private get channel() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.CommsChannel);
  }

  private get center() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.CommsCenter);
  }

  /** The earliest first. */
  @computed private get allEntries(): readonly CommsChannelEntryModel[] {
    if (!this.initialized) return [];
    return this.commsChannelEntriesFromIVRA
      .map(entry => new CommsChannelEntryModel(entry))
      .toSorted((a, b) => a.startTimeEpoch - b.startTimeEpoch);
  }

  // What shows

  /** The same list as long as the same promotions show: home draws their cards again with each new one. */
  @computed({ equals: compareShallow }) get carouselSurfacingEntries(): readonly CommsChannelEntryModel[] {
    return this.allEntries.filter(entry => this.shouldShowCommsChannelEntry(entry, true));
  }

  /** Also those that never stand in the carousel. */
  @computed get entries(): readonly CommsChannelEntryModel[] {
    return this.allEntries.filter(entry => this.shouldShowCommsChannelEntry(entry));
  }

  /** One of them stands in for the word of the day. */
  @computed get isWOTDTakeoverActive(): boolean {
    return this.carouselSurfacingEntries.some(({ WOTDTakeover }) => WOTDTakeover);
  }

  /** The news page of a promotion. Links find it also where the promotion itself does not show now. */
  findScreenConfig(featureId: string): Json | undefined {
    const isMeant = (entry: CommsChannelEntryModel) => entry.featureId === featureId && entry.isEntryActive;
    return this.allEntries.find(entry => entry.screenConfig && isMeant(entry) && this.leadsSomewhere(entry))
      ?.screenConfig;
  }

  shouldShowCommsChannelEntry(entry: CommsChannelEntryModel, isForCarousel = false): boolean {
    const isForPlayer = this.economyStore.hasNoAds ? entry.showForPayers : entry.showForFree;
    return (
      entry.isEntryActive &&
      !entry.isOnSurfacingCooldown(this.featureIdSurfacingRecord) &&
      isForPlayer &&
      !(isForCarousel && entry.disableCarouselSurfacing) &&
      this.leadsSomewhere(entry)
    );
  }

  private leadsSomewhere(entry: CommsChannelEntryModel): boolean {
    switch (entry.ctaType) {
      case CommsChannelCtaType.ScreenConfig: {
        const { android, ios } = CommsChannelScreenMinimumVersionDefaults;
        const lowest = isAndroid() ? entry.minAndroidAppVersion || android : entry.minIosAppVersion || ios;
        return compareVersions(AppInfoService.appVersion(), lowest) >= 0;
      }
      case CommsChannelCtaType.DeepLink:
        return this.isLinkOpen(entry.ctaUrl);
      default:
        return true;
    }
  }

  /** What is given once has not been had yet, and the season pass takes the link. */
  private isLinkOpen(link: string): boolean {
    const parameters = parseNormalLinkParameters(link);
    const { qv_action, qv_grant_id, qv_screen } = parameters;
    if (qv_grant_id !== undefined && this.isGranted(String(qv_grant_id))) return false;
    if (qv_action !== DeepLinkAction.Navigate || qv_screen !== DeepLinkScreen.SeasonPass) return true;
    return DependencyContainer.find(DomainStoreTypes.SeasonPass)?.isDeepLinkValid(parameters) ?? false;
  }

  private isGranted(packageId: string): boolean {
    try {
      return this.economyStore.getPackageModel(packageId)?.purchased === true;
    } catch (error) {
      this.loggingService.warn('CommsChannelStore shouldShowCommsChannelEntry', (error as Error).message);
      return false;
    }
  }

  // What has been seen

  /** The player has its page of the carousel before them. */
  noteSeen(featureId: string): void {
    this.seen.add(featureId);
  }

  @action recordSurfacing(featureId: string): void {
    this.featureIdSurfacingRecord.set(featureId, Date.now());
  }

  @action private recordSeen(): void {
    for (const featureId of this.seen) this.recordSurfacing(featureId);
    this.seen.clear();
  }

  @action private initSurfacingRecord(): void {
    for (const [featureId, seenAt] of this.featureIdSurfacingRecord) {
      const days = Math.floor((Date.now() - seenAt) / kDayInMillis);
      if (days > kLongestMemory) this.featureIdSurfacingRecord.delete(featureId);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CommsChannelStore: CommsChannelStore;
  }
}
