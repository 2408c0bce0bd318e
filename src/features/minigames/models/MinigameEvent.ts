import { action } from 'mobx';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import type { ChallengeModel } from '@/features/challenges';
import { bannerNamed } from '@/ui/overlay/lottie/bannerNamed';
import { getDeviceScaleFactor } from '@/ui/pictures/pictureSizes';
import { eventThemeFrom, type MinigameEventThemeConfig } from './eventTheme';
import { MinigameEventType } from './minigameNames';

interface EventTexts {
  /** The event's name. */
  readonly theme_name?: string;
}

/** What is configured for one stage. */
interface MinigameStageConfig {
  /** A package's id, or products with their amounts. */
  readonly stage_rewards?: string | Readonly<Record<string, number>>;
  readonly [setting: string]: unknown;
}

/** What the server has configured for an event. */
export interface MinigameEventConfigData {
  readonly event_doober_id?: string;
  readonly resource_id?: string;
  readonly collections_id?: string;
  readonly ending_soon_days?: number;
  readonly end_of_event_reminder_hours?: readonly number[];
  readonly collection_ending_reminder_hours?: readonly number[];
  readonly early_access_duration_hours?: number;
  readonly localizations?: Readonly<Record<string, EventTexts>>;
  readonly stage_reward_variants?: Readonly<Record<string, string>>;
  readonly asset_base_url?: string;
  readonly styles?: object;
  readonly stages?: readonly MinigameStageConfig[];
}

/** Where a player stands in an event, for analytics. */
const EventState = {
  eventComplete: 'event_complete',
  expiringSoon: 'expiring_soon',
  newEvent: 'new_event',
  readyToPlay: 'ready_to_play',
} as const;
export type MinigameEventState = (typeof EventState)[keyof typeof EventState];

/** Among the variants of a stage's reward, the one for stages that have none of their own. */
const kDefaultVariant = 'default';
/** What one full meter gives. */
const kMemoryMatchStageEntryCost = 5;

const none: readonly never[] = [];

/** Amounts come from outside. */
export const amountOf = (amounts: Readonly<Record<string, unknown>>, id: string | undefined): number =>
  Math.max(0, (id !== undefined && Number(amounts[id])) || 0);

/**
 * One minigame event: a view of its challenge, which keeps everything. Views are made anew each time. Compare them by
 * `challengeId`. Stages are counted from 0.
 */
export class MinigameEvent {
  constructor(public challengeModel: ChallengeModel) {}

  update(challengeModel: ChallengeModel): void {
    this.challengeModel = challengeModel;
  }

  get challengeId(): number {
    return this.challengeModel.id;
  }
  get eventType(): MinigameEventType {
    return this.challengeModel.minigame_type as MinigameEventType;
  }
  get isWordFlip(): boolean {
    return this.eventType === MinigameEventType.WordHunt;
  }
  get isMemoryMatch(): boolean {
    return this.eventType === MinigameEventType.MemoryMatch;
  }

  // When it runs. In milliseconds, and following the clock

  get endTime(): number {
    return this.challengeModel.endTime;
  }
  get timeSinceStart(): number {
    return this.challengeModel.timeSinceStart;
  }
  get timeLeft(): number {
    return this.challengeModel.timeLeft;
  }
  get isExpired(): boolean {
    return this.challengeModel.isExpired;
  }
  get isEndingSoon(): boolean {
    return this.timeLeft / kDayInMillis < (this.endingSoonDays ?? 0);
  }
  get isNewEvent(): boolean {
    return this.challengeModel.isNew;
  }
  /** It does not show yet. */
  get isInEarlyAccess(): boolean {
    return !this.isExpired && this.timeSinceStart < (this.configData?.early_access_duration_hours ?? 0) * kHourInMillis;
  }

  // What the server has configured

  get configData(): MinigameEventConfigData | null {
    return (this.challengeModel.configData as MinigameEventConfigData | undefined) ?? null;
  }
  /** The points on tiles that fill its meter. */
  get eventDooberId(): string | undefined {
    return this.configData?.event_doober_id;
  }
  /** What its boards cost. */
  get resourceId(): string | undefined {
    return this.configData?.resource_id;
  }
  get collectionsId(): string | undefined {
    return this.configData?.collections_id;
  }
  get endingSoonDays(): number | undefined {
    return this.configData?.ending_soon_days;
  }
  get endOfEventReminderHours(): readonly number[] {
    return this.configData?.end_of_event_reminder_hours ?? none;
  }
  get collectionEndingReminderHours(): readonly number[] {
    return this.configData?.collection_ending_reminder_hours ?? none;
  }
  get localizedConfigData(): EventTexts | null {
    return LocUtils.chooseFromLocaleMap(this.configData?.localizations) ?? null;
  }
  get localizedThemeName(): string {
    return this.localizedConfigData?.theme_name ?? '';
  }
  stageRewardVariant(stage: number): string | undefined {
    const variants = this.configData?.stage_reward_variants;
    return variants?.[stage] ?? variants?.[kDefaultVariant];
  }

  // How far the player is

  get currentStage(): number {
    return this.challengeModel.minigame_active_stage ?? 0;
  }
  get stageGameIds(): readonly unknown[] {
    return this.challengeModel.minigame_stages ?? none;
  }
  /** Nobody knows yet whether it is complete. */
  get hasUnknownStages(): boolean {
    return this.stageGameIds.length === 0;
  }
  get isComplete(): boolean {
    if (this.challengeModel.minigame_completed) return true;
    return !this.hasUnknownStages && this.currentStage >= this.stageGameIds.length;
  }
  /** Without flips that the server does not know of yet. */
  get resourceAmount(): number {
    const unbooked = DependencyContainer.find(DomainStoreTypes.MinigameEventsGame)?.unbookedFlips(this.challengeId);
    return Math.max(0, this.bookedAmount - (unbooked ?? 0));
  }
  /** As the server has told it. */
  private get bookedAmount(): number {
    return amountOf(this.challengeModel.minigame_inventory_resources, this.resourceId);
  }
  get hasResource(): boolean {
    return this.resourceAmount > 0;
  }
  @action addResourceAmount(amount: number): void {
    this.setResourceAmount(this.bookedAmount + amount);
  }
  @action setResourceAmount(amount: number): void {
    const { challengeModel, resourceId } = this;
    if (resourceId === undefined) return;
    const amounts = challengeModel.minigame_inventory_resources;
    challengeModel.minigame_inventory_resources = { ...amounts, [resourceId]: Math.max(0, amount) };
  }

  // Boards that cost something before they begin

  get memoryMatchStageEntryCost(): number {
    return kMemoryMatchStageEntryCost;
  }
  get isPayToPlay(): boolean {
    return this.isMemoryMatch;
  }
  get hasActiveKey(): boolean {
    return Boolean(this.challengeModel.minigame_active_key);
  }
  get hasPayToPlayMinigameInProgress(): boolean {
    return this.isPayToPlay && this.hasActiveKey;
  }
  get hasEnoughResourcesToPlay(): boolean {
    return this.resourceAmount >= this.memoryMatchStageEntryCost;
  }

  // For analytics

  get eventStateForTaxonomy(): MinigameEventState {
    if (this.isComplete) return EventState.eventComplete;
    if (this.isEndingSoon) return EventState.expiringSoon;
    return this.isNewEvent ? EventState.newEvent : EventState.readyToPlay;
  }
  get eventIdAndStageForTaxonomy(): string {
    return `${this.challengeId}-${this.currentStage}`;
  }

  // How it looks

  get themeConfig(): MinigameEventThemeConfig {
    return eventThemeFrom(this.configData?.styles);
  }
  get bannerLottie() {
    return bannerNamed(this.themeConfig.claimRewardBannerAnimation) ?? bannerNamed('default');
  }
  getAssetSourceByKey(imageName: string): { uri: string } | null {
    const base = this.configData?.asset_base_url;
    return isSecureAddress(base) ? { uri: `${base}${imageName}@${getDeviceScaleFactor()}x.webp` } : null;
  }
}
