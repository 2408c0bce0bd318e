import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { SharedGoalData } from '../models/sharedGoal';

const {
  guildsSharedGoalMilestoneUpdate: update,
  guildsSharedGoalProgress: progress,
  guildsSharedGoalRollover: rollover,
} = WhirraCommandiPubType;

/** By then the messages of the last club have come. They don't say whose they are. */
const kUntilQuiet = 5 * kSecondInMillis;

/** Hears at once how far the club is. */
export class GoalNews {
  private guildId: number | null = null;
  /** The player was in another club since their arrival. */
  private hasMoved = false;
  private isDeaf = false;

  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {}

  forgetPlayer(): void {
    this.guildId = null;
    this.hasMoved = false;
    this.isDeaf = false;
  }

  readonly listen = (guildId: number | null): void => {
    this.hasMoved ||= this.guildId !== null && this.guildId !== guildId;
    this.guildId = guildId;
    if (guildId === null) {
      for (const type of [progress, rollover, update]) this.whirraService.unregisteriPubListenerObject(this, type);
      return;
    }
    const afterGap = this.guildsStore.catchUp;
    const onResponse = this.handleSharedGoalsDataUpdate;
    for (const type of [progress, rollover]) {
      this.whirraService.registeriPubListener({ object: this, type, onResponse, afterGap });
    }
    this.whirraService.registeriPubListener({
      object: this,
      type: update,
      onResponse: this.handleSharedGoalMilestoneUpdate,
      afterGap,
    });
    if (this.hasMoved) void this.letOldNewsPass(guildId);
  };

  private async letOldNewsPass(guildId: number): Promise<void> {
    this.isDeaf = true;
    await TimeUtils.sleep(kUntilQuiet);
    if (this.guildId !== guildId) return;
    this.isDeaf = false;
    await this.guildsStore.fetchGuildFull(guildId).catch(() => {});
  }

  readonly handleSharedGoalsDataUpdate = (message: SharedGoalData): void => {
    if (isObject(message)) this.change(message);
  };

  readonly handleSharedGoalMilestoneUpdate = (milestoneConfig: SharedGoalData['milestoneConfig']): void => {
    if (isObject(milestoneConfig) && this.held) this.change({ milestoneConfig });
  };

  private get held() {
    return this.guildsStore.currentGuild?.meta?.guildSharedGoalData;
  }
  private change(fields: SharedGoalData): void {
    if (!this.isDeaf)
      this.guildsStore.currentGuild?.updateFromGuildMeta({ guildSharedGoalData: { ...this.held, ...fields } });
  }
}
