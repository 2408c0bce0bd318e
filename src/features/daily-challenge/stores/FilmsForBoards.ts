import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { loadedWithTexts } from '@/core/text/translations';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { type DailyChallengeSurfacingContext, WatchToEarnOutcomeCode } from '../dailyWords';

interface FilmOutcome {
  readonly watchToEarnOutcomeCode: WatchToEarnOutcomeCode;
  readonly numMovesGranted?: number;
}

interface Boards {
  requestStartDailyChallenge(surfacingContext: DailyChallengeSurfacingContext): Promise<void>;
}

const kNoRequest = -1;
const { AcceptedAndWatched, Declined } = WatchToEarnOutcomeCode;

/** Offers players without ads more boards for a film, and tells the board that has asked what came of it. */
export class FilmsForBoards {
  /** The request with which a board waits to hear of a film. */
  private pendingId: number | string = kNoRequest;
  private running: Promise<void> | undefined;

  constructor(
    private readonly boards: Boards,
    private readonly dailyChallengeGameStore = inject(DomainStoreTypes.DailyChallenge),
    private readonly watchToEarnUIStore = inject(ScreenStoreTypes.WatchToEarn),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {}

  forgetPlayer(): void {
    this.pendingId = kNoRequest;
    this.running = undefined;
  }

  /** The next answer is for this board. */
  expect(callbackId: number | string): void {
    this.pendingId = callbackId;
  }

  /** One offer at a time. The board that asks hears how it ends, in whatever way that is. */
  readonly offer = (surfacingContext: DailyChallengeSurfacingContext): Promise<void> => {
    if (this.running) return this.running;
    const offer = this.offerBoards(surfacingContext).finally(() => {
      if (this.running === offer) this.running = undefined;
    });
    this.running = offer;
    return offer;
  };

  private async offerBoards(surfacingContext: DailyChallengeSurfacingContext): Promise<void> {
    const isSamePlayer = samePlayer();
    const isEarned = await this.isFilmSeen(surfacingContext);
    if (!isSamePlayer()) return undefined;
    if (isEarned) {
      const count = this.dailyChallengeGameStore.addBoardsForFilm();
      // Where no board waits for the answer, the next one opens by itself.
      return this.isAwaited ? this.complete(count) : this.boards.requestStartDailyChallenge(surfacingContext);
    }
    return this.isAwaited ? this.decline() : undefined;
  }

  private async isFilmSeen(surfacingContext: DailyChallengeSurfacingContext): Promise<boolean> {
    const { offerFilm, tellNoFilms } = await loadedWithTexts(import('../dialogs/dailyDialogs'));
    if (this.watchToEarnUIStore.validSurfacingPoints.has('DailyChallenge')) {
      const isWanted = await offerFilm(surfacingContext);
      return isWanted && this.watchToEarnUIStore.showWatchToEarn('DailyChallenge');
    }
    const isSamePlayer = samePlayer();
    await tellNoFilms();
    if (isSamePlayer()) void this.navigationService.navigate({ routeName: NavigationRouteName.GameList });
    return false;
  }

  private get isAwaited(): boolean {
    return this.pendingId !== kNoRequest;
  }

  readonly decline = (code: WatchToEarnOutcomeCode = Declined): void => this.answer({ watchToEarnOutcomeCode: code });

  readonly complete = (numMovesGranted: number): void =>
    this.answer({ numMovesGranted, watchToEarnOutcomeCode: AcceptedAndWatched });

  readonly answer = (outcome: FilmOutcome): void => {
    const id = this.pendingId;
    this.pendingId = kNoRequest;
    if (id !== kNoRequest) {
      nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(id, JSON.stringify(outcome));
      return;
    }
    const message = 'resolveGameboardCallback Invalid. Received signal, but missing callback Id';
    this.loggingService.warn('DailyChallengeUIStore', message, `Id: ${id}`);
  };
}
