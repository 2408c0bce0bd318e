import { action, computed, observable, observableRef } from 'mobx';
import { InjectableBase } from '@/core/container';
import { raw, serialisable } from '@/core/model';
import type { IGameboardStore } from '@/features/board';
import { type ByMode, type GameMode, modeOf } from '../models/gameModes';

interface Prompts {
  readonly numberOfMovesSinceAutoPrompt: number;
  /** The place in the list of pauses, which are counted in moves. */
  readonly cooldownIndex: number;
}
type AutoPromptData = Readonly<Partial<Record<GameMode['name'], Prompts>>>;

/** What all of the player's devices know. */
export interface SharedPrompts {
  readonly autoPromptData?: AutoPromptData;
  readonly autoPromptSurfaceTurnDelay?: number;
}

const kNone: Prompts = { cooldownIndex: 0, numberOfMovesSinceAutoPrompt: 0 };

/**
 * A power-up with an upgrade that the app offers by itself every so many moves, counted for each kind of game. The pause
 * depends on how often the player has declined in a row.
 */
export abstract class UpgradeStore extends InjectableBase {
  @serialisable(raw()) @observableRef accessor autoPromptData: AutoPromptData = {
    classic: kNone,
    soloChallenge: kNone,
    dailyWordPlay: kNone,
  };
  /** Kept for other versions of the app, which share it with this one. */
  @serialisable() @observable accessor autoPromptSurfaceTurnDelay = 0;

  protected abstract readonly gameboardStore: IGameboardStore;
  /** Nothing until the store has started. */
  abstract get autoPromptCooldowns(): ByMode<readonly number[]> | undefined;
  protected abstract isUpgradeSoldIn(mode: GameMode): boolean;

  /** The mode of the game on the board, while the upgrade is for sale there. */
  @computed get upgradeMode(): GameMode | undefined {
    const mode = modeOf(this.gameboardStore.attachedGameType);
    return mode && this.initialized && this.isUpgradeSoldIn(mode) ? mode : undefined;
  }

  @computed get isAutoPromptDue(): boolean {
    const { upgradeMode: mode } = this;
    if (!mode) return false;
    const { cooldownIndex, numberOfMovesSinceAutoPrompt } = this.promptsIn(mode);
    const pause = this.pausesIn(mode)[cooldownIndex];
    return pause !== undefined && numberOfMovesSinceAutoPrompt >= pause;
  }

  // What takes time names the mode in which it began.

  incrementMovesPlayedSinceLastAutoPrompt(mode = this.upgradeMode): void {
    this.change(mode, ({ numberOfMovesSinceAutoPrompt: count }) => ({ numberOfMovesSinceAutoPrompt: count + 1 }));
  }

  resetMovesPlayedSinceLastAutoPrompt(mode = this.upgradeMode): void {
    this.change(mode, () => ({ numberOfMovesSinceAutoPrompt: 0 }));
  }

  /** After the longest pause comes the first one again. */
  incrementAutoPromptCooldownIndex(mode = this.upgradeMode): void {
    const count = mode ? this.pausesIn(mode).length : 0;
    this.change(mode, ({ cooldownIndex }) => ({ cooldownIndex: count > 0 ? (cooldownIndex + 1) % count : 0 }));
  }

  resetAutoPromptCooldownIndex(mode = this.upgradeMode): void {
    this.change(mode, () => ({ cooldownIndex: 0 }));
  }

  /** Other versions of the app may have sent less. */
  protected mergeAutoPrompts({ autoPromptData, autoPromptSurfaceTurnDelay }: SharedPrompts): void {
    this.autoPromptData = { ...this.autoPromptData, ...autoPromptData };
    this.autoPromptSurfaceTurnDelay = autoPromptSurfaceTurnDelay ?? this.autoPromptSurfaceTurnDelay;
  }

  @action private change(mode: GameMode | undefined, next: (prompts: Prompts) => Partial<Prompts>): void {
    if (!mode || !this.isUpgradeSoldIn(mode)) return;
    const prompts = this.promptsIn(mode);
    this.autoPromptData = { ...this.autoPromptData, [mode.name]: { ...prompts, ...next(prompts) } };
  }

  private promptsIn(mode: GameMode): Prompts {
    return this.autoPromptData[mode.name] ?? kNone;
  }

  private pausesIn(mode: GameMode): readonly number[] {
    return this.autoPromptCooldowns?.[mode.key] ?? [];
  }
}
