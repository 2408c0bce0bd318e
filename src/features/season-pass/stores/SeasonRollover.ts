import { when } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  follow,
  inject,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { isSeasonListed } from './seasonStart';

const kHold = 'Rollover';

/** Goals with a season, and goals without one: neither can show what comes now. */
const screens: readonly (string | null | undefined)[] = [
  NavigationRouteName.TabbedPersonalGoalsSeasonPassScreen,
  NavigationRouteName.PersonalGoalsScreen,
];

/** What a season's end and the next one's beginning bring with them, once for each. */
export class SeasonRollover {
  /** The season that was met last: null between two seasons, undefined before the player's first is known. */
  private previousChallengeId: number | null | undefined;
  /** The rollover that waits or runs. */
  private latest: object | undefined;
  private stopWaiting = () => {};
  private stopSurfacing = () => {};

  constructor(
    /** A purchase in the old season ends first. */
    private readonly isBuying: () => boolean,
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  follow(): void {
    follow('SeasonPassUIStore.init_showingSeasonPassWithNoChallenge_reaction', () => this.seasonId, this.meet);
  }

  /** Undefined where the player has no seasons, and as long as the server has not told in this launch which one runs. */
  private get seasonId(): number | null | undefined {
    const isPresent = !this.appLifeCycleStore.isColdLaunching && this.userStore.loggedInUser !== null;
    const { isEnabled, runningSeason } = this.seasonPassStore;
    if (!isSeasonListed() || !isPresent || !isEnabled) return undefined;
    return runningSeason && runningSeason.id;
  }

  private readonly meet = (id: number | null | undefined): void => {
    const previous = this.previousChallengeId;
    if (id === undefined || id === previous) return;
    const isFirst = previous === undefined;
    this.previousChallengeId = id;
    // The season may have changed while the app was closed. Home has looked for popups before that was known.
    if (isFirst) this.surfacePopups();
    else if (this.latest) this.loggingService.leaveBreadcrumb('SeasonPassUIStore rejected rollover, pending jitter');
    else void this.rollOver((this.latest = {}));
  };

  private async rollOver(own: object): Promise<void> {
    const isWanted = () => this.latest === own;
    this.stopWaiting();
    try {
      await this.leaveOldSeason(isWanted);
      await this.awaitTurn(isWanted);
      if (!isWanted() || !this.seasonPassStore.isEnabled) return;
      await this.fetchNews(isWanted);
      if (isWanted()) this.announce();
    } catch (error) {
      this.loggingService.error('SeasonPassUIStore rollover', error);
    } finally {
      if (isWanted()) this.latest = undefined;
    }
  }

  /** Nobody claims or buys in a season that is over. */
  private async leaveOldSeason(isWanted: () => boolean): Promise<void> {
    await when(() => !this.economyService.isDealing && !this.isBuying());
    const isOnScreen = () => screens.includes(this.navigationService.currentRoute);
    if (!isWanted() || !isOnScreen()) return;
    await this.dialogUIStore.dismissAll();
    if (isWanted() && isOnScreen()) this.navigationService.navigateToRoot();
  }

  /** Otherwise all players would ask at the same moment. */
  private async awaitTurn(isWanted: () => boolean): Promise<void> {
    const longest = this.configStore.getNumber('JitterExpiredPersonalChallengeFetchMaxDurationMillis');
    if (longest <= 0) return;
    const jitterDuration = Math.random() * longest;
    await TimeUtils.sleep(jitterDuration);
    const tag = 'SeasonPassUIStore Expired personal challenge fetch with jitter';
    if (isWanted()) this.loggingService.leaveBreadcrumb(tag, { jitterDuration });
  }

  private async fetchNews(isWanted: () => boolean): Promise<void> {
    this.popupStore.suppressPopups(true, kHold);
    try {
      const list = DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.told.list;
      await list?.refresh();
      if (isWanted()) await this.economyStore.fetchCurrentUserInventory();
      // Rewards of a season that is not listed yet would count as the last one's. The season's end is told without them if
      // they take long: it says that they are on their way.
      if (isWanted() && !list?.isDue) void this.seasonPassStore.claimPreviousSeasonRewards();
    } finally {
      this.popupStore.suppressPopups(false, kHold);
    }
  }

  /** At the end of the old season, and again when there is a new one. */
  private announce(): void {
    this.surfacePopups();
    this.stopWaiting = when(
      () => Boolean(this.seasonPassStore.runningSeason),
      () => {
        this.surfacePopups();
        const trigger = PopupTriggerKey.OnSeasonPassRollover;
        this.eventEmitterService.emitWithType(AppEvents.TriggerPopup, { trigger }, true);
      },
      { name: 'SeasonPassUIStore.onRollover' },
    );
  }

  /** Players who are looking at something else hear of the season afterwards. */
  private surfacePopups(): void {
    this.stopSurfacing();
    this.stopSurfacing = when(
      () => this.popupStore.hearsEvents,
      () => void this.popupStore.triggerPopupSurfacingEvent(PopupSurfacingEvent.SeasonPassRollover),
      { name: 'SeasonPassUIStore.surfacePopups' },
    );
  }

  forgetPlayer(): void {
    this.latest = undefined;
    this.previousChallengeId = undefined;
    this.stopWaiting();
    this.stopSurfacing();
  }
}
