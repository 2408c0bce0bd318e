import { DomainStoreTypes, inject } from '@/core/container';
import type { ExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import type { OptimizationModel } from '@/core/experiments/OptimizationModel';
import type { BasePracticePartnersStore } from './BasePracticePartnersStore';

type Variables = ExperimentDefaults['PracticePartners'];

/** How the experiment has the bots of one kind play. Times are seconds. */
export class PartnerSettings {
  constructor(
    private readonly store: BasePracticePartnersStore,
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {}

  /** Nothing until the servers have put the player into a group. */
  get optimizationVariant(): string | undefined {
    return this.optimization.variant;
  }

  /** Where the servers have no group for the player, the app's own values hold. */
  get isOptimizationKnown(): boolean {
    return this.optimizationVariant !== undefined || this.optimizationStore.isAvailableFromNetwork;
  }

  get isEnabled(): boolean {
    return this.variable('enabled');
  }
  get botIds(): readonly number[] {
    return this.variable('bot_ids').map(Number);
  }
  get activeGameLimit(): number {
    return this.variable('active_game_limit');
  }
  get playbackTimer(): number {
    return this.variable('playback_seconds');
  }
  get autostartCooldown(): number {
    return this.variable('autostart_cooldown');
  }
  get autostartCooldownArray(): readonly number[] {
    return this.variable('autostart_cooldown_array');
  }
  get autostartGameCap(): number {
    return this.variable('autostart_game_cap');
  }
  get pvpMoveThreshold(): number {
    return this.variable('pvp_moves_minimum');
  }
  get firstAutostartDelaySeconds(): number {
    return this.variable('first_autostart_delay');
  }
  get allowOptOut(): boolean {
    return this.variable('allow_opt_out');
  }

  private variable<Name extends keyof Variables>(name: Name): Variables[Name] {
    return this.optimization.getVariable(name);
  }

  /** Both experiments have these variables. */
  private get optimization(): OptimizationModel<Variables> {
    return this.optimizationStore.getOptimization(this.store.experiment) as OptimizationModel<Variables>;
  }
}
