import { action, observable, runInAction } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { identifier, map, Model, object, serialisable } from '@/core/model';
import { DateUtils } from '@/core/time/DateUtils';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { findBoard } from './boardMoments';
import { isPopupWanted } from './isPopupWanted';
import { isOwn, mayInterrupt } from './mayInterrupt';
import { openQuestion } from './openQuestion';
import { groupOf, PopupGroup } from './PopupGroup';
import type { PopupSurfacingEvent } from './PopupSurfacingEvent';
import { PopupType } from './PopupType';
import type { QueuedPopup } from './QueuedPopup';
import type { ScheduledPopup } from './ScheduledPopup';
import { PopupFrequency, type ScheduledPopupCapConfig, type ScheduledPopupConfig } from './ScheduledPopupConfig';
import { ScheduledPopupLocalConfig } from './ScheduledPopupLocalConfig';

/** How often a scheduled popup has shown, and when: milliseconds, 0 for never. */
export class ScheduledPopupShownData extends Model {
  @serialisable(identifier()) @observable accessor key: ScheduledPopup | undefined;
  /** Since the count was last begun anew. */
  @serialisable() @observable accessor timesShown = 0;
  @serialisable() @observable accessor lastViewCapReachedTime = 0;
  @serialisable() @observable accessor lastShownTime = 0;
}

const daysSince = (time: number, now: number) => (now - time) / kDayInMillis;

/** Which scheduled popups may show now, in which order and how often. */
export class ScheduledPopupStore extends InjectableBase {
  @serialisable(map(object(ScheduledPopupShownData)))
  @observable
  accessor popupShownDataMap = new Map<string, ScheduledPopupShownData>();

  /** When news and requests last came, in milliseconds, by group. */
  @serialisable(map()) @observable accessor lastInterruptions = new Map<string, number>();

  private readonly shownSessionPopups = new Map<ScheduledPopup, number>();
  private readonly scheduledPopupLocalConfig = new ScheduledPopupLocalConfig();

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {
    super(ScreenStoreTypes.ScheduledPopup);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.shownSessionPopups.clear();
  }

  /** Those that are to be queued, in order. Features are asked one after another. */
  async getPopupsForEvent(event: PopupSurfacingEvent, route?: NavigationRouteName): Promise<QueuedPopup[]> {
    const isSamePlayer = samePlayer();
    const popups: QueuedPopup[] = [];
    const candidates = this.getRegisteredPopupsForEvent(event).filter(entry =>
      this.isEligibleToShow(entry, event, route),
    );
    let mayAdd = (group: PopupGroup): boolean => this.mayInterrupt(group);
    for (const entry of candidates) {
      const group = groupOf(entry.key);
      if (!mayAdd(group)) continue;
      const isWanted = await isPopupWanted(entry);
      if (!isSamePlayer()) return [];
      if (!isWanted) continue;
      // One of them is enough. What is owed may still follow.
      if (group !== PopupGroup.Owed && this.isCalm) mayAdd = other => other === PopupGroup.Owed;
      const canShowNext = this.getOptimizationPopupConfig(entry.key)?.CanShowNextPopUp ?? false;
      popups.push(this.queuedPopupOf(entry, canShowNext));
      if (!canShowNext) break;
    }
    return popups;
  }

  /** The experiment's order comes first; the catalogue's places the rest. */
  getRegisteredPopupsForEvent(event: PopupSurfacingEvent): readonly ScheduledPopupConfig[] {
    return [...new Set([...this.sortedPopups, ...this.scheduledPopupLocalConfig.getDefaultPriority(event)])];
  }

  isEligibleToShow(entry: ScheduledPopupConfig, event: PopupSurfacingEvent, route?: NavigationRouteName): boolean {
    const requirement = entry.surfacingRequirements[event];
    if (!requirement) return false;
    const { screens } = requirement;
    if (screens.length > 0 && !(route && screens.includes(route))) return false;
    // On tablets the way to a board leads over the games list.
    const isPlaying = findBoard()?.attachedGameId !== undefined;
    if (entry.isIntroduction && (isPlaying || !this.connectivityStore.isOnline)) return false;
    return !this.isOnCooldown(entry.key);
  }

  /** Whether a popup of this group may come by itself today. */
  mayInterrupt(group: PopupGroup): boolean {
    if (isOwn(group) || !this.isCalm) return true;
    const lastOf = (other: PopupGroup) => this.lastInterruptions.get(other) ?? 0;
    const isNew = this.userStore.loggedInUser?.isOnFirstDay ?? true;
    const hasMetNews = DependencyContainer.find(DomainStoreTypes.Game)?.firstWeek.hasMet('News') ?? true;
    const player = {
      isNewcomer: isNew || !hasMetNews,
      lastNews: lastOf(PopupGroup.News),
      lastRequest: lastOf(PopupGroup.Request),
    };
    return mayInterrupt(group, player, TimeUtils.serverTime);
  }

  @action recordInterruption(group: PopupGroup): void {
    if (!isOwn(group)) this.lastInterruptions.set(group, TimeUtils.serverTime);
  }

  private get isCalm(): boolean {
    return this.experiment.getVariable('calm_enabled');
  }

  /** A popup without limits rests for good. A day has passed after 24 hours, a week only after more than seven days. */
  isOnCooldown(key: ScheduledPopup): boolean {
    const limits = this.getOptimizationPopupConfig(key);
    if (!this.initialized || !limits) return true;
    const shown = this.popupShownDataMap.get(key);
    if (!shown) return false;
    const { Cooldown = 0, Frequency, ViewCap = 0 } = limits;
    const now = TimeUtils.serverTime;
    if (Cooldown > 0 && daysSince(shown.lastViewCapReachedTime, now) < Cooldown) return true;
    switch (Frequency) {
      case PopupFrequency.Day:
        return daysSince(shown.lastShownTime, now) < 1;
      case PopupFrequency.Week:
        return daysSince(shown.lastShownTime, now) <= 7;
      case PopupFrequency.Session: {
        const count = this.shownSessionPopups.get(key);
        return count !== undefined && count >= ViewCap;
      }
      case PopupFrequency.LifeTime:
        return shown.timesShown !== 0 && shown.timesShown >= ViewCap;
      default:
        return false;
    }
  }

  updatePopupShown(key: ScheduledPopup): void {
    const { Cooldown = 0, Frequency, MidnightReset, ViewCap = 0 } = this.getOptimizationPopupConfig(key) ?? {};
    const last = this.popupShownDataMap.get(key);
    const shown = new ScheduledPopupShownData();
    const time = MidnightReset ? DateUtils.deviceTimeMidnight() : TimeUtils.serverTime;
    const isCountOver = Cooldown > 0 && daysSince(last?.lastShownTime ?? 0, time) >= Cooldown;
    const count = 1 + (isCountOver ? 0 : (last?.timesShown ?? 0));
    const isCapReached = Frequency !== PopupFrequency.LifeTime && ViewCap > 0 && count >= ViewCap;
    shown.key = key;
    shown.lastShownTime = time;
    shown.timesShown = isCapReached ? 0 : count;
    shown.lastViewCapReachedTime = isCapReached ? time : (last?.lastViewCapReachedTime ?? 0);
    runInAction(() => this.popupShownDataMap.set(key, shown));
    if (Frequency !== PopupFrequency.Session) return;
    this.shownSessionPopups.set(key, (this.shownSessionPopups.get(key) ?? 0) + 1);
  }

  /** The limits in force. */
  getOptimizationPopupConfig(key: ScheduledPopup): ScheduledPopupCapConfig | undefined {
    const limits = this.experiment.getVariable(key);
    return isObject(limits) ? limits : this.getConfigs().get(key)?.config;
  }

  getConfigs(): ReadonlyMap<ScheduledPopup, ScheduledPopupConfig> {
    return this.scheduledPopupLocalConfig.getConfigs();
  }

  getPopupShownData(): ReadonlyMap<string, ScheduledPopupShownData> {
    return this.popupShownDataMap;
  }

  updatePopupShownData(shownData: Readonly<Record<string, ScheduledPopupShownData | null | undefined>>): void {
    runInAction(() => {
      for (const [key, shown] of Object.entries(shownData)) if (key && shown) this.popupShownDataMap.set(key, shown);
    });
  }

  /** Every popup counts as never shown. */
  resetCooldowns(): void {
    runInAction(() => {
      this.popupShownDataMap.clear();
      this.lastInterruptions.clear();
    });
    this.shownSessionPopups.clear();
  }

  /** This one may come at the next occasion, as if nothing had come by itself lately. */
  forgetShowing(key: ScheduledPopup): void {
    runInAction(() => {
      this.popupShownDataMap.delete(key);
      this.lastInterruptions.clear();
    });
    this.shownSessionPopups.delete(key);
  }

  get sortedPopups(): readonly ScheduledPopupConfig[] {
    const configs = this.getConfigs();
    return this.priorityList.flatMap(key => configs.get(key) ?? []);
  }

  /** The experiment's order for the kind of player that is signed in. */
  get priorityList(): readonly ScheduledPopup[] {
    const { loggedInUser } = this.userStore;
    const userType = loggedInUser ? loggedInUser.type : 'New';
    const list = this.experiment.getVariable(priorityVariables[userType]);
    if (list) return list.replaceAll(/\s/g, '').split(',') as ScheduledPopup[];
    this.loggingService.warn(`Priority List was null. User Type: ${userType}`);
    return [];
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.ScheduledPopup);
  }

  /** What the player has to answer now. */
  get question(): QueuedPopup | undefined {
    const { key, isOpen } = openQuestion.get();
    const config = isOpen() ? this.getConfigs().get(key) : undefined;
    return config && this.queuedPopupOf(config, true);
  }

  private queuedPopupOf(config: ScheduledPopupConfig, canShowNext: boolean): QueuedPopup {
    const { key, allowOtherPopups } = config;
    const show = async () => {
      this.updatePopupShown(key);
      await config.show();
    };
    const group = groupOf(key);
    return { uniqueKey: key, type: PopupType.Scheduled, group, config, allowOtherPopups, canShowNext, show };
  }
}

const priorityVariables = {
  New: 'new_user_priority',
  Lapser: 'returned_user_priority',
  Current: 'current_user_priority',
  Unknown: 'current_user_priority',
} as const;

declare module '@/core/container/Token' {
  interface Bound {
    ScheduledPopupStore: ScheduledPopupStore;
  }
}
