import { action, observable, runInAction } from 'mobx';
import { formatISO } from 'date-fns/formatISO';
import { subYears } from 'date-fns/subYears';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NotificationBlockReason } from '@/shell/notifications/local/LocalNotificationStore';
import { AgeGateTaxonomy } from './AgeGateTaxonomy';
import { AgeRange, areRangesWhole, type AgeBounds } from './AgeRange';

const kPatience = 10 * kSecondInMillis;

/** As in 2012-05-23, by the device's calendar. */
const dayOf = (date: Date | undefined): string => (date ? formatISO(date, { representation: 'date' }) : '');

/** When it was given, whether the player is old enough, and the earliest and the latest date of birth that it allows. */
type Answer = readonly [collected: number, isCompliant: boolean, minDOB: string, maxDOB: string];

/** Asks for the player's age where the law wants it, and keeps out players who are too young. */
export class AgeGateUIStore extends InjectableBase {
  /** When the player has told their age, by the server's clock. */
  @serialisable() @observable accessor lastCollected: number | undefined;
  /** Whether they are old enough. */
  @serialisable() @observable accessor isCompliant = false;
  /** The earliest date of birth that the answer allows, empty for none. */
  @serialisable() @observable accessor minDOB = '';
  @serialisable() @observable accessor maxDOB = '';
  /** The player's other devices have been heard since: an earlier answer there would count. */
  @serialisable() @observable accessor isAnswerShared = false;
  /** Signing out is no way round the gate: until then it stays closed, also for other players. By the server's clock. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor tooYoungUntil: number | undefined;

  /** The question waits no longer for what the other devices know. */
  @observable private accessor hasWaitedForOthers = false;
  private patience: ReturnType<typeof setTimeout> | undefined;

  @observable accessor dialogTypeLastShown = '';
  @observable accessor lastShown: number | undefined;

  /** What the open dialog has been told. The gate can ask in other ways than by range, too. */
  @observable accessor isInputValid = false;
  @observable accessor selectedAgeRange: AgeRange = AgeRange.None;
  @observable accessor selectedYesOrNo: boolean | undefined;
  @observable accessor sliderValue = -1;
  @observable accessor isDatePickerShowing = false;
  @observable accessor selectedDOB = new Date();

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.AgeGate);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('isClosed', () => this.shouldShowAgeGateAccessDenied, this.blockNotifications);
    const waitingPlayer = () => (this.isUnanswered && !areDevicesKnown() ? this.userStore.loggedInUser?.id : undefined);
    this.follow('patience', waitingPlayer, this.waitForOthers);
    this.follow(
      'isAnswerShared',
      () => this.lastCollected !== undefined && areDevicesKnown(),
      isShared => isShared && (this.isAnswerShared = true),
    );
  }

  private readonly waitForOthers = (id: number | undefined): void => {
    clearTimeout(this.patience);
    this.hasWaitedForOthers = false;
    if (id) this.patience = setTimeout(() => runInAction(() => (this.hasWaitedForOthers = true)), kPatience);
  };

  private readonly blockNotifications = (isClosed: boolean): void => {
    if (isClosed) this.localNotificationStore.addBlockingReasons(NotificationBlockReason.AgeGate);
    else this.localNotificationStore.removeBlockingReasons(NotificationBlockReason.AgeGate);
  };

  override forgetPlayer(): void {
    this.dialogTypeLastShown = '';
    this.lastShown = undefined;
    this.isInputValid = false;
    this.selectedAgeRange = AgeRange.None;
    this.selectedYesOrNo = undefined;
    this.sliderValue = -1;
    this.isDatePickerShowing = false;
    this.selectedDOB = new Date();
  }

  /** With a slip in its configuration the gate would keep everybody out: it is open then. */
  get isEnabled(): boolean {
    const isOn = this.regionalGate.getVariable('show') && this.gateTest.getVariable('enabled_final');
    return isOn && this.minAge > 0 && areRangesWhole(this.ageRanges);
  }

  get dialogType(): string {
    return this.regionalGate.getVariable('type');
  }
  get cooldownSeconds(): number {
    return this.regionalGate.getVariable('cooldown');
  }
  get minAge(): number {
    return this.regionalGate.getVariable('min_age');
  }
  get ageRanges(): readonly AgeBounds[] {
    return this.regionalGate.getVariable('ranges');
  }
  get ageGateDialogConfig(): object {
    return this.gateTest.getVariable('configuration');
  }

  /**
   * Whether it is known, from this run of the app or an earlier one, if the player is to be asked. Also true when the servers
   * could not tell: nobody waits for one that is away.
   */
  get isTold(): boolean {
    const isSettled = this.optimizationStore.areUrgentOnesSettled && (!this.isUnanswered || this.areOthersHeard);
    return this.initialized && (this.isCompliant || isSettled);
  }

  /**
   * Before all devices have told what they have kept, nobody is asked: their answer would take the place of the first. A server
   * that can't tell for long stops no game, only other companies.
   */
  get shouldShowAgeGate(): boolean {
    if (!this.initialized) return false;
    if (this.lastCollected === undefined) return this.isUnanswered && this.areOthersHeard;
    const collected = new Date(this.lastCollected).toUTCString();
    this.loggingService.info('AgeGateUIStore', 'Skipping Age Gate Dialog.  Already collected: ', collected);
    return false;
  }

  get shouldShowAgeGateAccessDenied(): boolean {
    return this.isEnabled && this.isTooYoung;
  }

  /** Until a new answer counts. */
  get cooldownSecondsRemaining(): number {
    const now = TimeUtils.serverNow(kSecondInMillis);
    const { cooldownSeconds, lastCollected, tooYoungUntil = now } = this;
    if (lastCollected === undefined) return Math.max(0, Math.ceil((tooYoungUntil - now) / kSecondInMillis));
    return Math.max(0, cooldownSeconds - Math.trunc((now - lastCollected) / kSecondInMillis));
  }

  @action setDialogTypeLastShown(kind: string): void {
    this.dialogTypeLastShown = kind;
    this.lastShown = TimeUtils.serverTime;
    AgeGateTaxonomy.trackAgeGateShown(this.group, kind);
  }

  /** Records an answer as the earliest and the latest date of birth that it allows. */
  @action setDOB(earliest: Date | undefined, latest: Date | undefined): void {
    this.minDOB = dayOf(earliest);
    this.maxDOB = dayOf(latest);
    this.lastCollected = TimeUtils.serverTime;
    this.isCompliant = latest !== undefined && latest <= subYears(new Date(), this.minAge);
    this.isAnswerShared = areDevicesKnown();
    this.tooYoungUntil = this.isCompliant ? undefined : this.lastCollected + this.cooldownSeconds * kSecondInMillis;
    AgeGateTaxonomy.trackAgeGateSubmitted(this.group, this.dialogType, this.isCompliant, this.minDOB, this.maxDOB);
  }

  /**
   * Whether other companies may hear of the player. They hear of nobody who is known to be too young, also where the gate
   * is off by now, of nobody whose age is still to be told, and of nobody whom another device may have refused.
   */
  get isClear(): boolean {
    const isKnown = this.initialized && this.optimizationStore.isAvailableFromNetwork;
    const isAnswerSure = this.lastCollected === undefined || this.isAnswerShared || !this.isEnabled;
    return isKnown && !this.isTooYoung && !this.isUnanswered && isAnswerSure;
  }

  /** One value, so that two devices' answers never mix. */
  buildLocalData(): { readonly answer?: Answer } {
    const { isCompliant, lastCollected, maxDOB, minDOB } = this;
    return lastCollected === undefined ? {} : { answer: [lastCollected, isCompliant, minDOB, maxDOB] };
  }

  /** Between two devices the same holds as on one: after an answer another one counts only when the cooldown is over. */
  @action mergeStorageBlobWithLocal({ answer }: { readonly answer?: Answer }): void {
    if (!Array.isArray(answer) || !Number.isFinite(answer[0])) return;
    const [collected, isCompliant, minDOB, maxDOB] = answer as Answer;
    const cooldown = this.cooldownSeconds * kSecondInMillis;
    const lead = collected - (this.lastCollected ?? -Infinity);
    if (lead === 0 || (lead > 0 ? lead < cooldown : lead <= -cooldown)) return;
    this.lastCollected = collected;
    this.isCompliant = isCompliant === true;
    this.minDOB = String(minDOB);
    this.maxDOB = String(maxDOB);
    if (!this.isCompliant) this.tooYoungUntil = collected + cooldown;
  }

  get isTooYoung(): boolean {
    return this.isDeviceBlocked || (this.lastCollected !== undefined && !this.isCompliant);
  }

  private get areOthersHeard(): boolean {
    return areDevicesKnown() || this.hasWaitedForOthers;
  }
  private get isUnanswered(): boolean {
    return this.lastCollected === undefined && this.isEnabled && !this.isDeviceBlocked;
  }

  private get isDeviceBlocked(): boolean {
    return this.tooYoungUntil !== undefined && TimeUtils.serverNow(kMinuteInMillis) < this.tooYoungUntil;
  }

  private get regionalGate() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.RegionalAgeGate);
  }
  private get gateTest() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.AgeGateTest);
  }
  private get group(): string {
    return this.gateTest.variant ?? '';
  }
}

/** What others ask of the age gate. */
export type IAgeGateUIStore = AgeGateUIStore;

declare module '@/core/container/Token' {
  interface Bound {
    AgeGateUIStore: IAgeGateUIStore;
  }
}
