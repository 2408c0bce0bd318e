import { action, compareStructural, computed, observable, observableRef, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { insist } from '@/core/life-cycle/insist';
import { LocaleCode } from '@/core/text/LocaleCode';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { WOTDNotificationType } from '@/shell/notifications/local/notificationTypes';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { kMaxWOTDEntries, type WOTDConfigModel } from '../configDefaults';
import { kWOTDDefaultAlertHour, kWOTDDefaultAlertMinute } from '../experimentDefaults';
import { DictionaryWordModel } from '../models/DictionaryWordModel';
import { WOTDDateUtils } from '../models/WOTDDateUtils';
import { wordKey } from '../models/wordKey';
import { DictionaryStoreEvent } from './DictionaryStore';

const isTakenOver = () => DependencyContainer.find(DomainStoreTypes.CommsChannel)?.isWOTDTakeoverActive ?? false;
const inCapitals = (word: string) => wordKey(word, LocaleCode.EN);
const within = (value: number, end: number, otherwise: number) => (value >= 0 && value < end ? value : otherwise);

export const reminderTextOf = (word: string): string =>
  sprintf(loc('wordoftheday_local_notif_default_message'), inCapitals(word));

const identifierOf = (index: number) => ({
  feature: LocalNotificationFeature.WOTD,
  type: WOTDNotificationType.TodaysWord,
  contentIdentifier: String(index),
});

/** Knows the word of the day, and reminds players of those to come. */
export class WOTDStore extends InjectableBase {
  /** The dictionary's record of the word; empty until it has come. */
  @observableRef accessor wotdModel = new DictionaryWordModel();
  /** In this run of the app. */
  @observable accessor hasScheduledLocalNotifsForSession = false;

  constructor(
    private readonly dictionaryStore = inject(DomainStoreTypes.Dictionary),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly settingsStore = inject(DomainStoreTypes.Settings),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
  ) {
    super(DomainStoreTypes.WOTD);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(DictionaryStoreEvent.FetchedDefinition, this.takeRecord);
  }

  override async init(): Promise<void> {
    const isKnown = () => this.initialized && this.userStore.loggedInUser !== null;
    this.follow(
      'isWOTDLocalNotifEnabled',
      () => (isKnown() ? this.isWOTDLocalNotifEnabled : undefined),
      this.followSwitch,
    );
    // After a long break the device knows no word of the coming days until the server has sent them.
    this.follow(
      'words',
      () => (this.initialized ? this.calendar : undefined),
      words => words && this.hasScheduledLocalNotifsForSession && this.reschedule(),
      { equals: compareStructural },
    );
  }

  override forgetPlayer(): void {
    this.wotdModel = new DictionaryWordModel();
    this.hasScheduledLocalNotifsForSession = false;
  }

  /** On the server's clock, to the minute. */
  @computed get currentDate(): Date {
    return new Date(TimeUtils.serverNow(kMinuteInMillis));
  }

  @computed private get dateKey(): string {
    return WOTDDateUtils.getConfigKey(this.currentDate);
  }

  @computed get todaysWord(): WOTDConfigModel | null | undefined {
    return this.initialized ? this.calendar.get(this.dateKey) : null;
  }

  get word(): string {
    return this.todaysWord?.word ?? '';
  }

  /** Empty until the dictionary has told of today's word. */
  get meaning(): string {
    return (this.isToday(this.wotdModel) && this.wotdModel.firstDefinition) || '';
  }

  private get isOffered(): boolean {
    return this.initialized && LocUtils.isEnglishLocale() && SkuUtils.isFeatureEnabled(SkuFeature.WordOfTheDay);
  }

  @computed get includeInFeatureCarousel(): boolean {
    return this.isOffered && this.word !== '' && !isTakenOver();
  }

  @computed get isWOTDLocalNotifEnabled(): boolean {
    const { isOffered, settingsStore, userStore } = this;
    return isOffered && userStore.loggedInUser !== null && settingsStore.optedIntoWordOfTheDayNotifs;
  }

  getWotdForDate(date: Date): WOTDConfigModel | undefined {
    return this.calendar.get(WOTDDateUtils.getConfigKey(date));
  }

  /** Call it before showing what the word means. */
  async fetchDefinitionIfNeeded(): Promise<void> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const { word, dictionaryStore } = this;
    if (!word || (this.wotdModel.firstDefinition && this.isToday(this.wotdModel))) return;
    const lookUp = async () => {
      await dictionaryStore.fetchDefinition(word, LocaleCode.EN);
      // A record that the dictionary had already comes without an event.
      const record = dictionaryStore.words.get(inCapitals(word));
      if (record) this.takeRecord(record);
      else if (!dictionaryStore.isInvalid(word, LocaleCode.EN)) throw new Error('The dictionary has not answered');
    };
    await insist(lookUp, {
      isWanted: () => word === this.word,
      onFailure: error => this.loggingService.error('WOTDStore fetch definition', error),
    });
  }

  /** The days of the reminders, by their keys. */
  getAlertDates(): string[] {
    const { serverDate: now } = TimeUtils;
    // Some days have 23 hours.
    const dayAfter = (days: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + days);
    return this.experiment.getVariable('alert_days').map(days => WOTDDateUtils.getConfigKey(dayAfter(days)));
  }

  async scheduleLocalNotifs(): Promise<void> {
    await Promise.all([
      this.whenInitialized,
      this.userStore.whenLoggedInUser,
      this.optimizationStore.whenInitializedFromDisk,
      // On a new device the server has yet to send the words.
      when(() => this.calendar.size > 0),
    ]);
    if (!this.isWOTDLocalNotifEnabled || this.hasScheduledLocalNotifsForSession) return;
    this.cancelAllWotdLocalNotifs();
    runInAction(() => (this.hasScheduledLocalNotifsForSession = true));
    const days = this.getAlertDates().filter(key => this.calendar.get(key)?.word);
    for (const [index, key] of days.entries()) this.scheduleWotdLocalNotif(this.calendar.get(key), key, index);
  }

  scheduleWotdLocalNotif(entry: WOTDConfigModel | undefined, key: string, index: number): void {
    const date = WOTDDateUtils.getDateForStringKey(key);
    if (!entry || !date) return;
    date.setHours(...this.getAlertTime(entry));
    if (date.getTime() < TimeUtils.serverTime) return;
    this.localNotificationStore.scheduleLocalNotification({
      date,
      end: new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1),
      identifier: identifierOf(index),
      text: { message: reminderTextOf(entry.word) },
    });
  }

  cancelAllWotdLocalNotifs(): void {
    for (let index = 0; index < kMaxWOTDEntries; index++) {
      this.localNotificationStore.cancelLocalNotification(identifierOf(index));
    }
  }

  private getAlertTime({ hour, min }: WOTDConfigModel): [hour: number, minute: number] {
    const { experiment } = this;
    return experiment.getVariable('should_override_configs')
      ? [experiment.getVariable('alert_hour_override'), experiment.getVariable('alert_minute_override')]
      : [within(hour, 24, kWOTDDefaultAlertHour), within(min, 60, kWOTDDefaultAlertMinute)];
  }

  private get calendar(): ReadonlyMap<string, WOTDConfigModel> {
    return this.configStore.getValue('WordOfTheDay');
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.WOTDLocalNotif);
  }

  private isToday({ word }: DictionaryWordModel): boolean {
    return word !== '' && inCapitals(word) === inCapitals(this.word);
  }

  private readonly takeRecord = action((record: DictionaryWordModel): void => {
    if (record !== this.wotdModel && this.isToday(record)) this.wotdModel = record;
  });

  private readonly followSwitch = (isEnabled?: boolean): void => {
    if (isEnabled && !isTakenOver()) void this.scheduleLocalNotifs();
    // An earlier run may have left some, before the player changed the language.
    else if (isEnabled !== undefined || this.hasScheduledLocalNotifsForSession) {
      this.cancelAllWotdLocalNotifs();
      runInAction(() => (this.hasScheduledLocalNotifsForSession = false));
    }
    const { eventEmitterService } = this;
    eventEmitterService.removeListener(kRescheduleLocalNotificationsEvent, this.reschedule);
    if (isEnabled) eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, this.reschedule);
  };

  private readonly reschedule = (): void => {
    runInAction(() => (this.hasScheduledLocalNotifsForSession = false));
    void this.scheduleLocalNotifs();
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    WOTDStore: WOTDStore;
  }
}
