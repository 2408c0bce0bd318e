import { action, compareStructural, computed } from 'mobx';
import type { ImageURISource } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type ChallengeModel, eventStylesFrom } from '@/features/challenges';
import {
  CasualGameStatus,
  type GameData,
  isGameData,
  mergeGameData,
  opensAt,
  type Puzzle,
  withPhaseOpened,
} from './gameData';
import * as texts from './eventTexts';

/** Which game the event's page plays, as the event's settings name it. */
export const CasualGameEventType = { WordWheelEvent: 'word_wheel', Unknown: 'unknown' } as const;
export type CasualGameEventType = (typeof CasualGameEventType)[keyof typeof CasualGameEventType];

interface EventSettings {
  readonly type?: string;
  readonly web_url?: unknown;
  readonly assets?: { readonly base_url?: unknown } & Readonly<Record<string, unknown>>;
  readonly styles?: unknown;
}

const log = (message: string) => DependencyContainer.get(ServiceTypes.Logging).error('CasualGameEvent', message);

/**
 * A challenge whose puzzles are played on a web page. Each challenge has one of these as long as the server lists it. The
 * puzzles themselves stay in the challenge.
 */
export class CasualGameEvent {
  constructor(readonly challengeModel: ChallengeModel) {}

  get id(): number {
    return this.challengeModel.id;
  }

  private get settings(): EventSettings {
    return (this.challengeModel.configData ?? {}) as EventSettings;
  }

  @computed get config() {
    const { assets, styles, web_url } = this.settings;
    return { assets, web_url: isSecureAddress(web_url) ? web_url : undefined, styles: eventStylesFrom(styles) };
  }

  get localizedData(): texts.CasualGameTexts {
    return (this.challengeModel.localizedConfigData ?? {}) as texts.CasualGameTexts;
  }

  get eventType(): CasualGameEventType {
    const { WordWheelEvent, Unknown } = CasualGameEventType;
    return this.settings.type === WordWheelEvent ? WordWheelEvent : Unknown;
  }

  // What it says

  get message(): string {
    return texts.messageOf(this);
  }
  get messageWithAdvancing(): string {
    return texts.messageWithAdvancingOf(this);
  }
  get dialogTitle(): string {
    return texts.dialogTitleOf(this);
  }
  get dialogMessage(): string {
    return texts.dialogMessageOf(this, false);
  }
  get dialogMessageWithAdvancing(): string {
    return texts.dialogMessageOf(this, true);
  }
  get completionText(): string {
    return texts.completionTextOf(this);
  }
  get completionBannerText(): string {
    return sprintf(loc('casual_game_completion_banner'), this.goal);
  }
  get actionButtonText(): string {
    return texts.actionButtonTextOf(this);
  }
  get introCtaText(): string {
    return texts.introCtaTextOf(this);
  }
  get lockedCountdownText(): string {
    return texts.lockedCountdownTextOf(this);
  }
  get advancePurchaseTitleText(): string {
    return texts.advancePurchaseTextOf(this, 'title');
  }
  get advancePurchaseMessageText(): string {
    return texts.advancePurchaseTextOf(this, 'message');
  }
  get eventCompletedButtonText(): string {
    return this.localizedData.web_view?.completed_cta_text ?? loc('dialog_ok');
  }
  get lockedPuzzleButtonText(): string {
    return loc('dialog_ok');
  }
  bonusDialogSecondaryText(count: number): string {
    return sprintf(loc('casual_game_bonus_for_free', { count }), count);
  }
  bonusPurchaseTitleText(count: number): string {
    return sprintf(loc('casual_game_bonus_purchase_title', { count }), count);
  }
  bonusPurchaseMessageText(count: number): string {
    return sprintf(loc('casual_game_bonus_purchase_message', { count }), count);
  }

  // Its pictures

  pictureOf(name: string): ImageURISource | undefined {
    const { assets } = this.settings;
    const file = assets?.[name];
    const uri = `${String(assets?.base_url)}${String(file)}@3x.png`;
    return typeof file === 'string' && isSecureAddress(uri) ? { uri } : undefined;
  }
  get logoImageSource() {
    return this.pictureOf('logo');
  }
  /** Lies over the logo, in a frame of the same size. */
  get tileStandImageSource() {
    return this.pictureOf('tile_stand');
  }
  get dialogBackgroundImageSource() {
    return this.pictureOf('dialog_background_image');
  }
  get dialogBackgroundBonusImageSource() {
    return this.pictureOf('dialog_background_bonus_image') ?? this.dialogBackgroundImageSource;
  }
  get dialogBackgroundBonusIntroImageSource() {
    return this.pictureOf('dialog_background_bonus_intro_image') ?? this.dialogBackgroundBonusImageSource;
  }
  get bannerCompletedImageSource() {
    return this.pictureOf('banner_completed');
  }
  get bannerCompletedBonusImageSource() {
    return this.pictureOf('banner_completed_bonus') ?? this.bannerCompletedImageSource;
  }
  get cellBackgroundImageSource() {
    return this.pictureOf('cell_background_image');
  }
  get cellBonusBackgroundImageSource() {
    return this.pictureOf('cell_bonus_background_image') ?? this.cellBackgroundImageSource;
  }

  // How far the player is

  get firstGoal() {
    return this.challengeModel.progress[0];
  }
  get gameData(): GameData | undefined {
    const data = this.firstGoal?.game_data;
    return isGameData(data) ? data : undefined;
  }
  get puzzles(): readonly Puzzle[] {
    return this.gameData?.puzzles ?? [];
  }

  /** Puzzles that are solved, those of bonus sets too. The server may hear of the latest ones only later. */
  @computed get progress(): number {
    const firstOpen = this.puzzles.findIndex(({ status }) => status !== CasualGameStatus.Complete);
    return Math.max(this.challengeModel.totalProgress, firstOpen < 0 ? this.puzzles.length : firstOpen);
  }
  get goal(): number {
    return this.challengeModel.progress.reduce((sum, { goal_value }) => sum + goal_value, 0);
  }
  /** All but the bonus puzzles are solved. */
  get isCompleted(): boolean {
    return this.challengeModel.isCompleted || (this.goal > 0 && this.progress >= this.goal);
  }

  get currentPuzzle(): Puzzle | undefined {
    const data = this.firstGoal?.game_data;
    if (!data) log('CasualGameEvent missing gameData');
    else if (!this.gameData) log('CasualGameEvent missing gameData puzzles');
    return this.puzzles[this.progress] ?? this.puzzles.at(-1);
  }
  get currentPuzzleNumber(): number {
    return this.currentPuzzle?.number ?? 0;
  }
  /** From 1; 0 before the first one. */
  get currentBonusPuzzleNumber(): number {
    const place = this.currentPuzzle ? this.puzzles.indexOf(this.currentPuzzle) : -1;
    return Math.max(place + 1 - this.goal, 0);
  }
  get numberBonusPuzzles(): number {
    return Math.max(this.puzzles.length - this.goal, 0);
  }

  // When puzzles open

  isPuzzleAvailable(puzzle: Puzzle): boolean {
    return this.timeUntilNextPuzzle(puzzle) === 0;
  }

  /** Milliseconds. Follows the clock: each minute, in the last hour each second. */
  timeUntilNextPuzzle(puzzle: Puzzle): number {
    const time = opensAt(puzzle);
    const isLong = time - TimeUtils.serverTime > kHourInMillis;
    return TimeUtils.timeUntil(time, isLong ? kMinuteInMillis : kSecondInMillis);
  }

  @computed get isNextPuzzleAvailable(): boolean {
    const puzzle = this.currentPuzzle;
    return puzzle !== undefined && puzzle.status !== CasualGameStatus.Complete && this.isPuzzleAvailable(puzzle);
  }

  /** The size of the phase that opens then. */
  numberAvailablePuzzlesAt(lockUntil: string): number {
    const time = Date.parse(lockUntil);
    return this.puzzles.filter(puzzle => opensAt(puzzle) === time).length;
  }

  @computed get numberAvailablePuzzles(): number {
    return this.puzzles.filter(puzzle => puzzle.status !== CasualGameStatus.Complete && this.isPuzzleAvailable(puzzle))
      .length;
  }

  // Changes

  /** What was solved or opened here before stays so. */
  @action updateGameData(gameData: GameData): void {
    const merged = this.gameData ? mergeGameData(this.gameData, gameData) : gameData;
    if (this.firstGoal && !compareStructural(merged, this.gameData)) this.firstGoal.game_data = merged;
  }

  appendBonusPuzzles(puzzles: readonly Puzzle[]): void {
    this.updateGameData({ puzzles });
  }

  /** The puzzles as they are once the next phase is open. */
  get gameDataWithNextPhase(): GameData | undefined {
    return this.gameData && withPhaseOpened(this.gameData, this.currentPuzzleNumber - 1, TimeUtils.serverTime);
  }

  /** The next phase opens with the one before it. */
  unlockPuzzles(): void {
    if (this.gameDataWithNextPhase) this.updateGameData(this.gameDataWithNextPhase);
  }
}
