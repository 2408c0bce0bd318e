import { action, observable, runInAction } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { map, raw, serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type DueDialog, GameboardNotificationDialogType as DialogType } from '@/features/board';
import { type GameModel, MoveUtils } from '@/features/games';
import { lastOwnWord } from './lastOwnWord';
import { greatestOf, markReached, Moment } from './moments';
import { ShareableMomentsTaxonomy } from './ShareableMomentsTaxonomy';

/** The marks of a player whose figures are still unknown. */
const kUnknown = -1;

/** The device's own day, by its first moment. */
const today = (): number => new Date(TimeUtils.serverTime).setHours(0, 0, 0, 0);

const dialogs: Readonly<
  Record<Moment, (mark: number, opponentId: number | undefined) => readonly [DialogType, object]>
> = {
  [Moment.HighScoringWord]: score => [DialogType.ShareableMomentsHighScoringWord, { score }],
  [Moment.LifetimeMove]: moves => [DialogType.ShareableMomentsLifetimeMoves, { moves }],
  [Moment.DailyMove]: moves => [DialogType.ShareableMomentsDailyMoves, { moves }],
  [Moment.Streak]: (streak, opponentId) => [DialogType.ShareableMomentsStreak, { streak, opponentId }],
};

/**
 * Notices the player's great moments, one a day at most. The board asks after every move: the figures are counted along
 * here, since the games themselves would have to be searched for them.
 */
export class ShareableMomentsUIStore extends InjectableBase {
  /** In games between two. */
  @serialisable() @observable accessor lifetimeMoves = 0;
  @serialisable() @observable accessor dailyMoves = 0;
  /** The day of `dailyMoves`. */
  @serialisable() @observable accessor countedDay = 0;

  // The marks that the player has passed. They are not celebrated again.
  @serialisable() @observable accessor lifetimeMark = kUnknown;
  @serialisable() @observable accessor dailyMark = 0;
  /** By opponent. */
  @serialisable(map(raw(), Number)) readonly streakMarks = observable.map<number, number>();
  @serialisable() @observable accessor areStreaksKnown = false;

  @serialisable() @observable accessor lastDialogDay = 0;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(ScreenStoreTypes.ShareableMoments);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, MoveUtils.filterGameMoveCreateEvent(this.countMove));
    this.follow('lifetimeMoves', () => this.playerStatsStore.loggedInUserStats?.totalMoves, this.takeLifetimeMoves);
    const areStreaksThere = () => Boolean(this.playerStatsStore.loggedInUserRivalryStats?.size);
    this.follow('streaks', areStreaksThere, this.takeFirstStreaks);
  }

  // The figures

  @action private readonly countMove = (): void => {
    this.beginDay();
    this.lifetimeMoves += 1;
    this.dailyMoves += 1;
    const { attachedGame } = this.gameboardStore;
    const opponentId = attachedGame?.opponent?.id;
    // A streak that has begun anew can be celebrated anew.
    if (opponentId && this.streakMark(opponentId) < (this.streakMarks.get(opponentId) ?? 0)) {
      this.streakMarks.set(opponentId, this.streakMark(opponentId));
    }
  };

  @action private beginDay(): void {
    if (this.countedDay === today()) return;
    this.countedDay = today();
    this.dailyMoves = 0;
    this.dailyMark = 0;
  }

  /** What was there before the first start was not reached now. */
  private readonly takeLifetimeMoves = (total: number | undefined): void => {
    if (total === undefined) return;
    runInAction(() => {
      this.lifetimeMoves = Math.max(this.lifetimeMoves, total);
      if (this.lifetimeMark === kUnknown) this.lifetimeMark = markReached(Moment.LifetimeMove, this.lifetimeMoves);
    });
  };

  private readonly takeFirstStreaks = (areThere: boolean): void => {
    if (!areThere || this.areStreaksKnown) return;
    runInAction(() => {
      this.areStreaksKnown = true;
      for (const id of this.playerStatsStore.loggedInUserRivalryStats!.keys()) {
        if (this.streakMark(id) > 0) this.streakMarks.set(id, this.streakMark(id));
      }
    });
  };

  private streakMark(opponentId: number): number {
    return markReached(Moment.Streak, this.playerStatsStore.getRivalryStatForOpponent(opponentId)?.streak ?? 0);
  }

  /** The marks that the player has reached by now. The last move may still be on its way to the server. */
  private marksReached(game: GameModel | undefined): Readonly<Record<Moment, number>> {
    this.beginDay();
    const isCounted = !game?.isPvp || !game.isLastMoveByLocalPlayer || !game.lastMove?.isPending;
    const pending = isCounted ? 0 : 1;
    return {
      [Moment.HighScoringWord]: markReached(Moment.HighScoringWord, lastOwnWord()?.points ?? 0),
      [Moment.LifetimeMove]: markReached(Moment.LifetimeMove, this.lifetimeMoves + pending),
      [Moment.DailyMove]: markReached(Moment.DailyMove, this.dailyMoves + pending),
      [Moment.Streak]: game?.opponent ? this.streakMark(game.opponent.id) : 0,
    };
  }

  // The dialogs

  /** What to celebrate after the move that the player has just made. */
  getDialogInfosToShow(): readonly DueDialog[] {
    if (!this.initialized || this.lastDialogDay === today()) return [];
    // To a beginner every move is a great moment: the game goes on.
    if (DependencyContainer.get(DomainStoreTypes.Game).isBeginner) return [];
    const { attachedGame: game } = this.gameboardStore;
    const opponentId = game?.opponent?.id;
    const reached = this.marksReached(game);
    const isNew = {
      [Moment.HighScoringWord]: true,
      [Moment.LifetimeMove]: this.lifetimeMark !== kUnknown && reached.lifetime_move > this.lifetimeMark,
      [Moment.DailyMove]: reached.daily_move > this.dailyMark,
      [Moment.Streak]: this.areStreaksKnown && reached.streak > (this.streakMarks.get(opponentId ?? 0) ?? 0),
    };
    const kinds = Object.values(Moment);
    const news = Object.fromEntries(kinds.map(kind => [kind, isNew[kind] ? reached[kind] : 0]));
    const greatest = greatestOf(news as Record<Moment, number>);
    if (!greatest) return [];
    const [moment, mark] = greatest;
    const [key, data] = dialogs[moment](mark, opponentId);
    return [{ key, metaData: JSON.stringify(data) }];
  }

  /** The player has seen one: smaller ones of the same move, and all others of this day, are over too. */
  @action setHasSeenDialog(): void {
    const { attachedGame: game } = this.gameboardStore;
    const reached = this.marksReached(game);
    this.lastDialogDay = today();
    if (this.lifetimeMark !== kUnknown) this.lifetimeMark = Math.max(this.lifetimeMark, reached.lifetime_move);
    this.dailyMark = Math.max(this.dailyMark, reached.daily_move);
    if (game?.opponent && reached.streak > 0) this.streakMarks.set(game.opponent.id, reached.streak);
  }

  /** As if the player had never seen one. */
  @action debugResetHasSeenDialog(): void {
    this.lastDialogDay = 0;
    this.lifetimeMark = 0;
    this.dailyMark = 0;
    this.streakMarks.clear();
  }

  /** Asks the player where to share the moment, and does. */
  readonly onSharePress = async (moment: Moment, value: number): Promise<void> => {
    ShareableMomentsTaxonomy.trackMomentClick(moment, value);
    const played = moment === Moment.HighScoringWord ? lastOwnWord() : undefined;
    const isSamePlayer = samePlayer();
    const { shareMoment } = await loadedWithTexts(import('./shareMoment'));
    if (isSamePlayer()) await shareMoment({ moment, value, played });
  };
}

export const momentsStore = (): ShareableMomentsUIStore => DependencyContainer.get(ScreenStoreTypes.ShareableMoments);

declare module '@/core/container/Token' {
  interface Bound {
    ShareableMomentsUIStore: ShareableMomentsUIStore;
  }
}
