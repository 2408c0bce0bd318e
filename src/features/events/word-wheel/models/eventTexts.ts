import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import '../texts/wheelTexts';
import type { CasualGameEvent } from './CasualGameEvent';
import { CasualGameStatus, opensAt, type Puzzle } from './gameData';

/** What the event itself says, in the player's language. Most are formats. */
export interface CasualGameTexts {
  readonly title?: string;
  readonly message_intro_message?: string;
  readonly message_single_puzzle_available_in?: string;
  readonly message_multiple_puzzles_available_in?: string;
  readonly message_single_available_puzzle?: string;
  readonly message_multiple_available_puzzles?: string;
  readonly message_puzzle_in_progress?: string;
  readonly message_event_completed?: string;
  readonly action_button_new?: string;
  readonly action_button_play?: string;
  readonly action_button_unlock?: string;
  readonly action_button_bonus?: string;
  readonly message_free_bonus_available?: string;
  readonly message_bonus_puzzles?: string;
  readonly message_single_available_bonus_puzzle?: string;
  readonly message_multiple_available_bonus_puzzles?: string;
  readonly message_bonus_puzzle_in_progress?: string;
  readonly confirmation_dialog_cta_watch?: string;
  readonly confirmation_dialog_cta_confirm?: string;
  readonly confirmation_dialog_cancel_advance?: string;
  readonly confirmation_dialog_cancel_bonus?: string;
  readonly web_view?: {
    readonly cta_text?: string;
    readonly cta_text_in_progress?: string;
    readonly completed_cta_text?: string;
    readonly cta_text_bonus?: string;
    readonly cta_text_bonus_in_progress?: string;
    readonly puzzle_available_countdown?: string;
  };
}

const { Complete, InProgress, New } = CasualGameStatus;

/** In at most two units. */
const timeUntil = (event: CasualGameEvent, puzzle: Puzzle) =>
  LocUtils.getStringFromTimeInterval(event.timeUntilNextPuzzle(puzzle), '%1$s', 2);

/** How many puzzles open together with the current one. */
const phaseSize = (event: CasualGameEvent): number =>
  event.currentPuzzle ? event.numberAvailablePuzzlesAt(event.currentPuzzle.lockUntil) : 0;

function puzzleAvailableInText(event: CasualGameEvent, puzzle: Puzzle, one = '', several = ''): string {
  const [first, count, time] = [
    event.currentPuzzleNumber,
    event.numberAvailablePuzzlesAt(puzzle.lockUntil),
    timeUntil(event, puzzle),
  ];
  return count === 1 ? sprintf(one, first, time) : sprintf(several, first, first + count - 1, time);
}

function newMessage(event: CasualGameEvent, puzzle: Puzzle): string {
  const { currentPuzzleNumber: first, goal, localizedData: texts, numberAvailablePuzzles: count } = event;
  if (puzzle.number === 0) return sprintf(texts.message_intro_message ?? '', goal);
  if (!event.isPuzzleAvailable(puzzle)) {
    const { message_multiple_puzzles_available_in: several, message_single_puzzle_available_in: one } = texts;
    return puzzleAvailableInText(event, puzzle, one, several);
  }
  return count === 1
    ? sprintf(texts.message_single_available_puzzle ?? '', first)
    : sprintf(texts.message_multiple_available_puzzles ?? '', first, first + count - 1);
}

export function messageOf(event: CasualGameEvent): string {
  const { currentPuzzle, localizedData } = event;
  if (!currentPuzzle) return '';
  if (currentPuzzle.status === Complete) return localizedData.message_event_completed ?? '';
  if (currentPuzzle.status === InProgress)
    return sprintf(localizedData.message_puzzle_in_progress ?? '', currentPuzzle.number);
  return newMessage(event, currentPuzzle);
}

const isWaiting = ({ currentPuzzle, isCompleted, isNextPuzzleAvailable }: CasualGameEvent): boolean =>
  currentPuzzle !== undefined && !isCompleted && !isNextPuzzleAvailable;

/** For players who can open the next puzzles before their time. */
export const messageWithAdvancingOf = (event: CasualGameEvent): string =>
  isWaiting(event) ? loc('casual_game_open_or_wait') : messageOf(event);

export function dialogTitleOf(event: CasualGameEvent): string {
  const { challengeModel, goal, isCompleted, localizedData, numberBonusPuzzles, progress } = event;
  if (challengeModel.isExpired && !isCompleted) return loc('casual_game_over_title');
  if (numberBonusPuzzles > 0) return loc('casual_game_bonus_title');
  if (isCompleted) return loc('lrm3_casual_game_event_challenge_completed');
  return progress > 0 ? sprintf(loc('casual_game_standing'), progress, goal - progress) : (localizedData.title ?? '');
}

export function dialogMessageOf(event: CasualGameEvent, canOpenNow: boolean): string {
  const { challengeModel, currentPuzzle, isCompleted } = event;
  if (challengeModel.isExpired) return loc('casual_game_over');
  if (isCompleted) return event.numberBonusPuzzles > 0 ? '' : event.completionText;
  if (!currentPuzzle || !isWaiting(event)) return messageOf(event);
  const text = loc(canOpenNow ? 'casual_game_next_open_or_now' : 'casual_game_next_open');
  const time = event.timeUntilNextPuzzle(currentPuzzle);
  // "5 hours" also a minute after the phase before.
  const unit = time > kHourInMillis ? kHourInMillis : kMinuteInMillis;
  return sprintf(text, TimeUtils.getLocalizedLongTimeIntervalText(Math.ceil(time / unit) * unit, true));
}

export function completionTextOf({ firstGoal }: CasualGameEvent): string {
  const text = firstGoal?.localizedConfigData?.['completion_text'];
  return typeof text === 'string' ? sprintf(text, firstGoal!.goal_value) : '';
}

export function actionButtonTextOf(event: CasualGameEvent): string {
  const { currentPuzzle, localizedData, numberAvailablePuzzles, puzzles } = event;
  if (!currentPuzzle || numberAvailablePuzzles === 0) return '';
  const before = puzzles[puzzles.indexOf(currentPuzzle) - 1];
  const beginsPhase = currentPuzzle.number > 1 && before && opensAt(before) !== opensAt(currentPuzzle);
  return (beginsPhase ? localizedData.action_button_new : localizedData.action_button_play) ?? '';
}

export function introCtaTextOf({ currentPuzzle, localizedData: { web_view: texts } }: CasualGameEvent): string {
  if (!currentPuzzle) return '';
  if (currentPuzzle.status === Complete) return texts?.completed_cta_text ?? '';
  const text = currentPuzzle.status === New ? texts?.cta_text : texts?.cta_text_in_progress;
  return sprintf(text ?? '', currentPuzzle.number);
}

export function lockedCountdownTextOf(event: CasualGameEvent): string {
  const { currentPuzzle, localizedData } = event;
  if (!currentPuzzle || !isWaiting(event)) return '';
  const several = localizedData.web_view?.puzzle_available_countdown;
  return puzzleAvailableInText(
    event,
    currentPuzzle,
    loc('casual_game_puzzle_available_countdown'),
    several ?? loc('casual_game_puzzles_available_countdown', { count: phaseSize(event) }),
  );
}

/** Names the puzzles that the player is about to open. */
export function advancePurchaseTextOf(event: CasualGameEvent, part: 'message' | 'title'): string {
  const [first, count] = [event.currentPuzzleNumber, phaseSize(event)];
  return sprintf(loc(`casual_game_advance_purchase_${part}`, { count }), first, first + count - 1);
}

export const openPuzzlesText = (count: number): string => sprintf(loc('casual_game_open_puzzles', { count }), count);

export const advanceCtaOf = (event: CasualGameEvent): string => openPuzzlesText(phaseSize(event));
