/*
 * Looks up whether a lost board can be recovered, what that costs and how much it gives back. The
 * cost and the amount both go through `getStageConfigByKey`, which returns the raw setting, and
 * their getters turn anything missing or not numeric into 0. Nothing is cached, so each call reads
 * the stores afresh.
 */
import { DomainStoreTypes, inject } from '@/core/container';
import { isObject } from '@/core/utils/isObject';
import {
  kMinigameConfigBombRecoveryCostKey,
  kMinigameConfigBombRecoveryEnabled,
  kMinigameConfigBombRecoveryFuseLengthKey,
} from '../../models/minigameNames';
import type { MinigameEventsGameStore } from './MinigameEventsGameStore';

type StageKey = typeof kMinigameConfigBombRecoveryCostKey | typeof kMinigameConfigBombRecoveryFuseLengthKey;

/** What the servers have configured for single stages: the experiment of the event's kind goes before the event. */
export class StageSettings {
  constructor(
    private readonly store: MinigameEventsGameStore,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
  ) {}

  /** Whether a lost board can be gone on with for coins. */
  readonly isGameRecoveryEnabled = (challengeId: number): boolean => {
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    if (!event) return false;
    // Here the board decides, not the experiment; without a loaded board the answer is no.
    if (event.isMemoryMatch) return this.store.minigameBoardData.get(challengeId)?.isExtraTurnsEnabled ?? false;
    const experiment = this.minigameEventsStore.getEventTypeOptimization(event.eventType);
    // Unlike the cost and the amount, this switch does not fall back to the event's own
    // configuration.
    return experiment?.getVariable(kMinigameConfigBombRecoveryEnabled) ?? false;
  };

  /** Hearts that it gives back. */
  readonly getGameRecoveryAmount = (challengeId: number, stage: number): number =>
    Number(this.getStageConfigByKey(challengeId, kMinigameConfigBombRecoveryFuseLengthKey, stage)) || 0;
  /** In coins. */
  readonly getGameRecoveryCost = (challengeId: number, stage: number): number =>
    Number(this.getStageConfigByKey(challengeId, kMinigameConfigBombRecoveryCostKey, stage)) || 0;

  readonly getStageConfigByKey = (challengeId: number, key: StageKey, stage: number): unknown => {
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    if (!event) return null;
    const byStage: unknown = this.minigameEventsStore.getEventTypeOptimization(event.eventType)?.getVariable(key);
    const own = isObject(byStage) ? byStage[String(stage)] : undefined;
    // Only null and undefined fall through, so a configured 0 counts: if the experiment has 0 for
    // stage 2 and the event has 50, the result is 0.
    return own ?? event.configData?.stages?.[stage]?.[key] ?? null;
  };
}
