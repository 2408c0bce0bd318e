import { kGuildsTrophy } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { GuildsDailyPuzzleGameModel } from '../models/GuildsDailyPuzzleGameModel';
import { GuildsDailyPuzzleBonusWordTile, GuildsDailyPuzzleGameState } from '../models/puzzleNames';
import type { PuzzleResult } from '../models/sharedResult';

const { Loss, Win } = GuildsDailyPuzzleGameState;
const puzzle = () => DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);
const bare = { blockerType: BlockerType.None };

const loadMoments = () => loadedWithTexts(import('../moments/moments'));
const loadResult = () => loadedWithTexts(import('../result/GuildsDailyPuzzleResultOverlay'));
const loadDialogs = () => loadedWithTexts(import('../dialogs/puzzleDialogs'));

/** With rows left it was the time, whatever the device's clock says. */
const hasTimeRunOut = ({ board, guessMoves, state }: GuildsDailyPuzzleGameModel): boolean =>
  state === Loss && (puzzle().hasPuzzleExpired || guessMoves.length < (board?.guesses ?? 0));

/** What opens over the puzzle, and what leads there. The code comes when it is first needed. */
export class PuzzleShows {
  /** By its end: however the end is noticed, it is shown once. */
  private shownEnd = 0;

  forgetPlayer(): void {
    this.shownEnd = 0;
  }

  readonly isEndShown = ({ ends_at }: GuildsDailyPuzzleGameModel): boolean => this.shownEnd === ends_at;

  /** The end of a puzzle that the player has before them. First the board does its part. */
  readonly showEnd = async (game: GuildsDailyPuzzleGameModel, onBoard?: () => Promise<unknown>): Promise<void> => {
    if (this.isEndShown(game)) return;
    this.shownEnd = game.ends_at;
    const isSamePlayer = samePlayer();
    const isWatched = () => isSamePlayer() && puzzle().isOpen;
    await onBoard?.();
    if (isWatched()) await this.showEOGBanner(game);
    if (isWatched()) await this.showResultDialog(game);
  };

  /** It has ended before, or on another device: the result alone. */
  readonly showOldEnd = async (game: GuildsDailyPuzzleGameModel): Promise<void> => {
    this.shownEnd = game.ends_at;
    await this.showResultDialog(game, true);
  };

  /** Settles when the moment is over. */
  readonly showEOGBanner = async (game: GuildsDailyPuzzleGameModel): Promise<void> => {
    const store = puzzle();
    const { board } = game;
    if (!store.isEnabled || !board || (game.state !== Win && game.state !== Loss)) return;
    const { GuildsDailyPuzzleLoseMomentBanner, GuildsDailyPuzzleWinMomentBanner } = await loadMoments();
    const { bonus_word_tiles, star_guess_thresholds: thresholds, winningWord: word } = board;
    if (game.state === Loss) {
      const hasExpired = hasTimeRunOut(game);
      const render = () => <GuildsDailyPuzzleLoseMomentBanner word={word} hasExpired={hasExpired} />;
      return dialogs().show(render, bare).whenDismissed;
    }
    const row = game.currentActiveRowIndex;
    const stars = store.getStarsEarnedForRow(row);
    const props = {
      score: store.getScoreForWordOnRowWithoutBonus(word, row),
      earnedStars: stars,
      maxStars: thresholds.length + 1,
      maxStarScoreTheshold: store.getScoreForWordOnRow(word, thresholds[0] ?? 0),
      bonusTile: bonus_word_tiles[row] ?? GuildsDailyPuzzleBonusWordTile.None,
      bonusScore: store.getScoreForWordOnRow(word, row),
      earnedTrophies: game.rewards_config[stars]?.[kGuildsTrophy]?.quantity ?? 0,
    };
    return dialogs().show(() => <GuildsDailyPuzzleWinMomentBanner {...props} />, bare).whenDismissed;
  };

  readonly showResultDialog = async (game: GuildsDailyPuzzleGameModel, skipStreakAnimation = false): Promise<void> => {
    const store = puzzle();
    const { board } = game;
    if (!store.isEnabled || !board) return;
    const stars = store.getStarsEarnedForRow(game.currentActiveRowIndex);
    const result = {
      stars,
      maxStars: board.star_guess_thresholds.length + 1,
      rewards: game.rewards_config[stars] ?? {},
      isWin: game.state === Win,
      moves: game.moves.map(({ record }) => record),
      word: board.winningWord,
      streak: game.streak,
      skipStreakAnimation,
    };
    await this.showResult(result, hasTimeRunOut(game));
  };

  private async showResult(result: PuzzleResult, hasExpired = false): Promise<void> {
    const { GuildsDailyPuzzleResultOverlay } = await loadResult();
    dialogs().show(() => <GuildsDailyPuzzleResultOverlay result={result} hasExpired={hasExpired} />);
  }

  readonly showOneClickJoinDialog = async (isIntroFTUE: boolean): Promise<void> => {
    if (!puzzle().isEnabled) return;
    const { GuildsDailyPuzzleOneClickJoinDialog } = await loadDialogs();
    await dialogs().show(() => <GuildsDailyPuzzleOneClickJoinDialog isIntroFTUE={isIntroFTUE} />).whenDismissed;
  };

  /** How the puzzle goes. Answers its dialog, or nothing where there is no puzzle. */
  readonly showMainIntroFTUE = async (): Promise<ContentSurfacingController | undefined> => {
    if (!puzzle().isEnabled) return undefined;
    const { GuildsDailyPuzzleTour } = await loadDialogs();
    DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle).markIntroMainFTUESeen();
    return dialogs().show(() => <GuildsDailyPuzzleTour />);
  };

  readonly showDailyPuzzleGameslistCellFTUE = async (): Promise<void> => {
    const { ClubsDailyPuzzleCellFTUEDialog } = await loadDialogs();
    await dialogs().show(() => <ClubsDailyPuzzleCellFTUEDialog />, bare).whenDismissed;
  };

  /** Sells one foresight, which is used at once. */
  readonly startForesightInstantBuyFlow = async (): Promise<void> => {
    const { ForesightInstantBuyDialog } = await loadDialogs();
    const dialog = dialogs().show<boolean>(() => <ForesightInstantBuyDialog />, { blockerType: BlockerType.Standard });
    await dialog.whenDismissed;
    if (dialog.result) void DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle).useForesightPowerup();
  };

  // For developers

  readonly debugShowResultDialog = async (isWin: boolean): Promise<void> => {
    const { currentGame, rewards } = puzzle();
    await this.showResult({
      stars: 2,
      maxStars: (currentGame?.board?.star_guess_thresholds.length ?? 2) + 1,
      rewards: rewards?.[3] ?? {},
      isWin,
      moves: currentGame?.moves.map(({ record }) => record) ?? [],
      word: currentGame?.board?.winningWord ?? '',
      streak: currentGame?.streak ?? 0,
    });
  };
  readonly debugShowWinMoment = async (): Promise<void> => {
    const { GuildsDailyPuzzleWinMomentBanner: Moment } = await loadMoments();
    const { TW } = GuildsDailyPuzzleBonusWordTile;
    const counts = { score: 18, earnedStars: 3, maxStars: 3, maxStarScoreTheshold: 50, bonusScore: 54 };
    dialogs().show(() => <Moment {...counts} bonusTile={TW} earnedTrophies={100} />, bare);
  };
  readonly debugShowWinMomentNoBonus = async (): Promise<void> => {
    const { GuildsDailyPuzzleWinMomentBanner: Moment } = await loadMoments();
    const counts = { score: 18, earnedStars: 1, maxStars: 3, maxStarScoreTheshold: 50, earnedTrophies: 20 };
    dialogs().show(() => <Moment {...counts} />, bare);
  };
  readonly debugShowLoseMoment = async (): Promise<void> => {
    const { GuildsDailyPuzzleLoseMomentBanner: Moment } = await loadMoments();
    const word = puzzle().board?.winningWord ?? '';
    dialogs().show(() => <Moment word={word} hasExpired={false} />, bare);
  };
}
