import { action, computed, observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { announce } from '@/ui/platform/announce';
import { whenTold } from '@/ui/popups/whenTold';
import type { GuildsDailyPuzzleMoveModel } from '../models/GuildsDailyPuzzleMoveModel';
import { DailyPuzzleLayout, GuildsDailyPuzzleGameState } from '../models/puzzleNames';
import { clubScoreNow } from '../neighbours';
import { spokenGuess, spokenRuledOut } from '../tile/spokenGuess';
import { PuzzleIntro } from './PuzzleIntro';
import { gameInRefusal } from './PuzzleMoves';
import { PuzzleShows } from './PuzzleShows';
import { PuzzleSpinner } from './PuzzleSpinner';
import { buildSharedMarks, type SharedMarks, takeSharedMarks } from './sharedMarks';

/** The largest row of days that is written out. */
export const kMaxStreakDisplayed = 99;

/** Between the foresight's glow and the first key that sinks, in milliseconds. */
const kHighlightPause = 350;
/** After the welcome in a club. */
const kIntroDelay = kDayInMillis;

/** What the screens of the daily puzzle know and do. */
export class GuildsDailyPuzzleUIStore extends InjectableBase {
  @serialisable() @observable accessor hasSeenOneClickJoinDialog = false;
  @serialisable() @observable accessor hasSeenIntroMainFTUE = false;
  @serialisable() @observable accessor hasSeenForesightFTUE = false;
  @serialisable() @observable accessor hasSeenInvalidWordStateTooltip = false;
  /** By its end, the puzzle whose badge the player has seen. In seconds. */
  @serialisable() @observable accessor badgeSeenFor = 0;
  /** When members who have never heard of the puzzle do. In milliseconds of the server's time. */
  @serialisable() @observable accessor enableIntroDialogAt: number | null = null;
  @serialisable() @observable accessor canShowIntroDialog = false;
  @serialisable() @observable accessor sharedTimestamp = 0;
  /** By its end, the puzzle that has been shared. */
  @serialisable() @observable accessor sharedPuzzle = 0;
  /** The number of moves that show on the keys: letters that a foresight rules out sink after its glow. */
  @observable accessor movesOnKeys = Infinity;
  /** The club's trophies before the last guess. */
  clubScoreBefore: number | undefined;

  private readonly spinner = new PuzzleSpinner();
  readonly generateTimeoutSpinner = this.spinner.generateTimeoutSpinner;
  readonly clearTimeoutSpinner = this.spinner.clearTimeoutSpinner;
  readonly hideSpinner = this.spinner.hide;

  private readonly shows = new PuzzleShows();
  readonly showEOGBanner = this.shows.showEOGBanner;
  readonly showResultDialog = this.shows.showResultDialog;
  readonly showOneClickJoinDialog = this.shows.showOneClickJoinDialog;
  readonly showMainIntroFTUE = this.shows.showMainIntroFTUE;
  readonly showDailyPuzzleGameslistCellFTUE = this.shows.showDailyPuzzleGameslistCellFTUE;
  readonly startForesightInstantBuyFlow = this.shows.startForesightInstantBuyFlow;
  readonly showEnd = this.shows.showEnd;
  readonly showOldEnd = this.shows.showOldEnd;
  readonly isEndShown = this.shows.isEndShown;
  readonly debugShowResultDialog = this.shows.debugShowResultDialog;
  readonly debugShowWinMoment = this.shows.debugShowWinMoment;
  readonly debugShowWinMomentNoBonus = this.shows.debugShowWinMomentNoBonus;
  readonly debugShowLoseMoment = this.shows.debugShowLoseMoment;

  private readonly intro = new PuzzleIntro(this);

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly puzzleStore = inject(DomainStoreTypes.GuildsDailyPuzzle),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.GuildsDailyPuzzle);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    // The club's chat welcomes members, also on another device.
    const { marks } = DependencyContainer.get(ScreenStoreTypes.Guilds);
    const isWelcomed = () => marks.has('hasSeenJoinWelcomeOverlay') || marks.has('hasSeenCreateCelebration');
    this.follow('welcome', isWelcomed, hasCome => hasCome && this.setCanShowIntroDialog(true));
    this.follow('intro', this.intro.isDue, isDue => isDue && this.intro.queue());
  }

  override forgetPlayer(): void {
    this.clearTimeoutSpinner();
    this.movesOnKeys = Infinity;
    this.clubScoreBefore = undefined;
    this.shows.forgetPlayer();
    this.intro.forgetPlayer();
  }

  get isWaitingForServiceCall(): boolean {
    return this.spinner.isWaiting;
  }

  /** Players without a club are offered one. */
  readonly navigateToPuzzle = async (): Promise<void> => {
    if (!this.puzzleStore.isEnabled) return;
    const isOut = () => !this.puzzleStore.canAsk && !this.puzzleStore.isDebugMode;
    if (isOut() && !(await whenTold(this.guildsStore.membership.told))) return;
    if (isOut()) return this.showOneClickJoinDialog(false);
    await this.navigationService.showModal(NavigationRouteName.GuildsDailyPuzzle, {});
  };

  /** The time of the last puzzle was up while the player was at it. */
  readonly playNext = async (): Promise<void> => {
    if (!this.puzzleStore.isOpen) return this.navigateToPuzzle();
    const isSamePlayer = samePlayer();
    const last = this.puzzleStore.currentGame;
    this.generateTimeoutSpinner();
    await this.puzzleStore.fetchOrCreateGameData();
    this.clearTimeoutSpinner();
    const { currentGame, hasPuzzleExpired, isPuzzleComplete } = this.puzzleStore;
    if (!isSamePlayer() || (currentGame && !hasPuzzleExpired && !isPuzzleComplete)) return;
    // Another device may have solved the next one, too.
    if (currentGame && currentGame !== last && !hasPuzzleExpired) await this.showOldEnd(currentGame);
    else await showErrorDialog({ loggingTag: 'GuildsDailyPuzzleUIStore playNext' });
  };

  /** Never fails: players are told what went wrong. */
  readonly submitCurrentGuess = (): Promise<void> =>
    this.ask('submitCurrentGuess', async isSamePlayer => {
      this.clubScoreBefore = clubScoreNow();
      const move = await this.puzzleStore.submitCurrentGuess();
      this.clearTimeoutSpinner();
      if (!isSamePlayer()) return;
      this.animateKeyboardForMove(move);
      if (move) announce(spokenGuess(move.moveData, this.puzzleStore.board?.winningWord ?? ''));
    });

  /** Never fails, either. */
  readonly useForesightPowerup = (): Promise<void> =>
    this.ask('useForesightPowerup', async isSamePlayer => {
      this.holdKeys();
      const move = await this.puzzleStore.useForesightPowerup();
      this.clearTimeoutSpinner();
      if (!isSamePlayer()) return;
      this.eventEmitterService.emit(AppEvents.DailyPuzzleForesightHighlight);
      await TimeUtils.sleep(kHighlightPause);
      this.animateKeyboardForMove(move);
      if (move) announce(spokenRuledOut(move.moveData));
    });

  private async ask(name: string, act: (isSamePlayer: () => boolean) => Promise<void>): Promise<void> {
    if (this.isWaitingForServiceCall) return;
    const isSamePlayer = samePlayer();
    this.loggingService.leaveBreadcrumb(`GuildsDailyPuzzleUIStore.${name}`);
    this.generateTimeoutSpinner();
    try {
      await act(isSamePlayer);
    } catch (error) {
      if (!isSamePlayer()) return;
      this.clearTimeoutSpinner();
      this.animateKeyboardForMove(null);
      await this.startErrorFlow(error);
    }
  }

  @action private holdKeys(): void {
    this.movesOnKeys = this.puzzleStore.currentGame?.moves.length ?? 0;
  }
  /** The keys take on what the move has shown: each letter in its turn. */
  @action animateKeyboardForMove(move: GuildsDailyPuzzleMoveModel | null): void {
    if (!move || move.index >= this.movesOnKeys) this.movesOnKeys = Infinity;
  }

  /** After a call that has failed. */
  readonly startErrorFlow = async (error?: unknown): Promise<void> => {
    const { currentGame, isOpen } = this.puzzleStore;
    // The player does something else by now.
    if (!isOpen) return undefined;
    if (currentGame?.state === GuildsDailyPuzzleGameState.Loss) return this.showEnd(currentGame);
    if (currentGame?.state === GuildsDailyPuzzleGameState.Win) return this.showOldEnd(currentGame);
    // Played on another device meanwhile: the board shows it, and the player goes on from there.
    if (gameInRefusal(error)) return undefined;
    const isSamePlayer = samePlayer();
    await showErrorDialog({ errorObject: error, loggingTag: 'GuildsDailyPuzzleUIStore startErrorFlow' });
    const hasToLeave = isSamePlayer() && !this.puzzleStore.isPuzzleKnown;
    if (hasToLeave) await this.navigationService.navigate({ routeName: NavigationRouteName.GameList });
    return undefined;
  };

  get puzzleLayout(): DailyPuzzleLayout {
    if (!DeviceInfoService.usesTabletUI()) {
      return DeviceInfoService.isSmallScreenDevice() ? DailyPuzzleLayout.PhoneSmall : DailyPuzzleLayout.Phone;
    }
    const isPortrait = DependencyContainer.find(ScreenStoreTypes.Tablet)?.isPortrait;
    return isPortrait ? DailyPuzzleLayout.TabletPortrait : DailyPuzzleLayout.TabletLandScape;
  }

  // What the player has seen

  @action markOneClickJoinDialogSeen(): void {
    this.hasSeenOneClickJoinDialog = true;
  }
  @action markIntroMainFTUESeen(): void {
    this.hasSeenIntroMainFTUE = true;
  }
  @action markForesightFTUESeen(): void {
    this.hasSeenForesightFTUE = true;
  }
  @action markInvalidWordStateTooltipSeen(): void {
    this.hasSeenInvalidWordStateTooltip = true;
  }
  /** The player has been welcomed in a club: they hear of the puzzle a day later. */
  @action setCanShowIntroDialog(value: boolean): void {
    this.canShowIntroDialog = value;
    if (value) this.enableIntroDialogAt ??= TimeUtils.serverTime + kIntroDelay;
  }

  /** Each puzzle has one badge. */
  get hasSeenActivityBadge(): boolean {
    return this.badgeSeenFor === (this.puzzleStore.currentGame?.ends_at ?? 0);
  }
  @action markActivityBadgeSeen(isSeen: boolean): void {
    this.badgeSeenFor = isSeen ? (this.puzzleStore.currentGame?.ends_at ?? this.badgeSeenFor) : 0;
  }
  @computed get dailyPuzzleTabBadgeCount(): number {
    return Number(this.initialized && this.puzzleStore.isPuzzleWaiting && !this.hasSeenActivityBadge);
  }

  /** Once a puzzle. */
  get canShareResultWithClub(): boolean {
    const { currentGame } = this.puzzleStore;
    return this.guildsStore.hasCurrentGuild && currentGame !== undefined && this.sharedPuzzle !== currentGame.ends_at;
  }
  @action setSharedTimestamp(): void {
    this.sharedTimestamp = TimeUtils.serverTime;
    this.sharedPuzzle = this.puzzleStore.currentGame?.ends_at ?? 0;
  }

  // On every device

  buildLocalData(): SharedMarks {
    return buildSharedMarks(this);
  }
  @action mergeStorageBlobWithLocal(part: SharedMarks): void {
    takeSharedMarks(this, part);
  }

  // For developers

  @action debugResetIntroMainFTUE(): void {
    this.hasSeenIntroMainFTUE = false;
  }
  @action debugResetOneClickJoinDialog(): void {
    this.hasSeenOneClickJoinDialog = false;
  }
  @action debugResetInvalidWordStateTooltipSeen(): void {
    this.hasSeenInvalidWordStateTooltip = false;
  }
  @action debugResetForesightFTUE(): void {
    this.hasSeenForesightFTUE = false;
  }
  debugResetActivityBadge(): void {
    this.markActivityBadgeSeen(false);
  }
  @action debugResetEnableIntroDialogTime(): void {
    this.enableIntroDialogAt = null;
  }
  @action debugResetCanShowIntroDialog(): void {
    this.canShowIntroDialog = false;
  }
  @action debugResetShareResult(): void {
    this.sharedTimestamp = 0;
    this.sharedPuzzle = 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsDailyPuzzleUIStore: GuildsDailyPuzzleUIStore;
  }
}
