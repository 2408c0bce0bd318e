import { action, observable } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import type { ExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type MoveRecord, MoveType } from '@/features/games';
import { isOlderVersion } from '../isOlderVersion';
import { RateMeSurfacingMoment } from './RateMeSurfacingMoment';

type Variables = ExperimentDefaults['RateMe'];
type PostedMove = Partial<MoveRecord> & { readonly game_id?: number };

const kNoVersion = '-1';

/** Knows when players may be asked to rate the app: they have settled in, and something has just gone well. */
export class RateMeUIStore extends InjectableBase {
  // Belongs to the phone: the next player is not asked in the same week.
  @serialisable(undefined, { deviceOwned: true }) @observable accessor lastSeenRateMeVersion = kNoVersion;
  /** The app's version at the last launch. With a new one the counts begin anew. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor lastSeenAppVersion = kNoVersion;
  /** Counts the launches. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor sessionCountThisVersion = 0;
  @serialisable(undefined, { deviceOwned: true }) @observable accessor dialogShownCountThisVersion = 0;
  /** In milliseconds of the server's clock; 0 for never. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor lastDialogShownTime = 0;

  // Belongs to the player.
  @serialisable() @observable accessor moveCountThisVersion = 0;
  /** The moment has come since the last question. */
  @serialisable() @observable accessor hasAchievedSurfacingMomentCriteria = false;
  /** Where the player moved last: the server says who has won only after it has taken the move. 0 for none. */
  @serialisable() @observable accessor lastMovedGameId = 0;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(ScreenStoreTypes.RateMe);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.checkAppVersionAndReset();
    this.incrementSessionCount();
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.handlePostMoveEvent);
    this.follow('gameWon', () => this.hasWonLastMovedGame, this.handleGameWon);
  }

  // What it goes by

  get useStarsDialog(): boolean {
    return this.variable('use_stars_dialog');
  }
  get surfacingMoment(): RateMeSurfacingMoment {
    return this.variable('surfacing_moment');
  }
  get cooldownInMillis(): number {
    return this.variable('cooldown_days') * kDayInMillis;
  }

  /** Given in the order in which the criteria are tested. */
  get shouldShowDialog(): boolean {
    return (
      this.connectivityStore.isOnline &&
      this.isEnabled &&
      this.isMinVersionMet &&
      !this.hasShownMaxTimesThisAppVersion &&
      this.isSessionCountCriteriaMet &&
      this.isMoveCountCriteriaMet &&
      this.shouldShowFromSurfacingMoment &&
      !this.isInCooldown
    );
  }

  get isEnabled(): boolean {
    return this.initialized && this.variable('enabled');
  }
  get isMinVersionMet(): boolean {
    return !isOlderVersion(AppInfoService.appVersion(), this.variable('min_app_version'));
  }
  get hasShownMaxTimesThisAppVersion(): boolean {
    const isShownVersion = this.lastSeenRateMeVersion === AppInfoService.appVersion();
    return isShownVersion && this.dialogShownCountThisVersion >= this.variable('max_dialogs_per_version');
  }
  get isSessionCountCriteriaMet(): boolean {
    return this.sessionCountThisVersion >= this.variable('min_sessions_per_version');
  }
  get isMoveCountCriteriaMet(): boolean {
    return this.userStore.loggedInUser !== null && this.moveCountThisVersion >= this.variable('min_moves_per_version');
  }
  get shouldShowFromSurfacingMoment(): boolean {
    return this.surfacingMoment === RateMeSurfacingMoment.None || this.hasAchievedSurfacingMomentCriteria;
  }
  get isInCooldown(): boolean {
    return TimeUtils.serverTime - this.lastDialogShownTime < this.cooldownInMillis;
  }

  variable<Name extends keyof Variables>(name: Name): Variables[Name] {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.RateMe).getVariable(name);
  }

  // What happens

  @action markDialogSeen(): void {
    this.dialogShownCountThisVersion += 1;
    this.hasAchievedSurfacingMomentCriteria = false;
    this.lastDialogShownTime = TimeUtils.serverTime;
    this.lastSeenRateMeVersion = AppInfoService.appVersion();
  }

  handleStorePurchaseSuccess(): void {
    if (this.surfacingMoment === RateMeSurfacingMoment.StorePurchase) this.achieveMoment();
  }

  private readonly handlePostMoveEvent = action(({ move }: { readonly move?: PostedMove }): void => {
    const player = this.userStore.loggedInUser;
    if (!move || !player || !(Number(move.id) > 0) || move.user_id !== player.id) return;
    this.moveCountThisVersion += 1;
    this.lastMovedGameId = move.game_id ?? 0;
    const isHighScore = Number(move.points) >= this.variable('surfacing_moment_score_points');
    if (this.surfacingMoment === RateMeSurfacingMoment.MoveScore && isHighScore) this.achieveMoment();
  });

  private get hasWonLastMovedGame(): boolean {
    const game = this.gameStore.getGame(this.lastMovedGameId);
    return game !== undefined && game.isLocalPlayerWinner && game.lastMoveType !== MoveType.Decline;
  }

  private readonly handleGameWon = action((isWon: boolean): void => {
    if (!isWon) return;
    // Each game counts once.
    this.lastMovedGameId = 0;
    if (this.surfacingMoment === RateMeSurfacingMoment.GameWon) this.achieveMoment();
  });

  @action private achieveMoment(): void {
    this.hasAchievedSurfacingMomentCriteria = true;
  }

  @action private checkAppVersionAndReset(): void {
    const version = AppInfoService.appVersion();
    if (this.lastSeenAppVersion === version) return;
    this.lastSeenAppVersion = version;
    this.moveCountThisVersion = 0;
    this.dialogShownCountThisVersion = 0;
    this.sessionCountThisVersion = 0;
  }

  @action private incrementSessionCount(): void {
    this.sessionCountThisVersion += 1;
  }

  // For the developers' menu

  get debugInfo(): ReadonlyMap<string, string> {
    return new Map([
      ['App Version', AppInfoService.appVersion()],
      ['Last Shown Version', this.lastSeenRateMeVersion],
      ['Last Shown Time', this.lastDialogShownTime <= 0 ? 'never' : localTime(this.lastDialogShownTime)],
      ['IVRA Variant', this.optimizationStore.getOptimization(ColdLaunchOptimizations.RateMe).variant ?? ''],
      ['Surfacing Moment', this.surfacingMoment],
      ['', ''],
      ['All criteria met?', String(this.shouldShowDialog)],
    ]);
  }

  get debugCriteria() {
    const count = (value: string | number, limit: string | number) => `${value} / ${limit}`;
    const criterion = (key: string, isChecked: boolean, description = String(isChecked)) => ({
      key,
      description,
      isChecked,
    });
    const { isInCooldown, shouldShowFromSurfacingMoment: hasComeMoment } = this;
    const availableAt = localTime(this.lastDialogShownTime + this.cooldownInMillis);
    return [
      criterion('Online', this.connectivityStore.isOnline),
      criterion('IVRA enabled', this.isEnabled),
      criterion(
        'Min App Version',
        this.isMinVersionMet,
        count(AppInfoService.appVersion(), this.variable('min_app_version')),
      ),
      criterion(
        'Dialog Shown Count',
        !this.hasShownMaxTimesThisAppVersion,
        count(this.dialogShownCountThisVersion, this.variable('max_dialogs_per_version')),
      ),
      criterion(
        'Session Count',
        this.isSessionCountCriteriaMet,
        count(this.sessionCountThisVersion, this.variable('min_sessions_per_version')),
      ),
      criterion(
        'Move Count',
        this.isMoveCountCriteriaMet,
        count(this.moveCountThisVersion, this.variable('min_moves_per_version')),
      ),
      criterion('Achieved Moment', hasComeMoment, `${this.surfacingMoment}: ${hasComeMoment}`),
      criterion('Off Cooldown', !isInCooldown, isInCooldown ? `available: ${availableAt}` : 'yes'),
    ];
  }

  /** As on a phone that has just got this version. The launch that runs is no longer counted. */
  @action debugReset(): void {
    this.lastSeenRateMeVersion = kNoVersion;
    this.lastSeenAppVersion = kNoVersion;
    this.lastDialogShownTime = 0;
    this.hasAchievedSurfacingMomentCriteria = false;
    this.lastMovedGameId = 0;
    this.checkAppVersionAndReset();
  }
}

const localTime = (time: number): string => new Date(time).toLocaleString();

declare module '@/core/container/Token' {
  interface Bound {
    RateMeUIStore: RateMeUIStore;
  }
}
