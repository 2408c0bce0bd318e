import { action, observable } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';

/**
 * When the milestone was reached that the player has claimed last, in seconds. It covers all before it, and never moves
 * back by itself: an answer may have been on its way since before the claim.
 */
export class ClaimMark {
  @observable private accessor known = 0;
  /** A claim's answer has got lost, so the server may be further. */
  isUnsure = false;

  constructor(private readonly userStore = inject(DomainStoreTypes.User)) {}

  @action forgetPlayer(): void {
    this.known = 0;
    this.isUnsure = false;
  }

  get value(): number {
    return Math.max(this.known, this.told);
  }
  private get told(): number {
    return this.userStore.loggedInUser?.guild_shared_goal_data?.last_claimed_milestone_completion_timestamp ?? 0;
  }

  @action move(time: number): void {
    this.set(Math.max(time, this.value));
  }
  /** Developers also move it back. */
  @action set(time: number): void {
    this.known = time;
    const data = { last_claimed_milestone_completion_timestamp: time };
    this.userStore.updateCurrentUserFieldLocally('guild_shared_goal_data', data);
  }

  /** The player may claim on another device. */
  listen(isClaimPossible: () => boolean): void {
    const learn = async () => {
      if (isClaimPossible()) await this.learn();
    };
    DependencyContainer.get(ServiceTypes.Whirra).registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixInventoryUpdate,
      onResponse: () => void learn().catch(() => {}),
      afterGap: learn,
    });
  }

  /** Asks the server. Fails where it doesn't answer. */
  async learn(): Promise<void> {
    this.isUnsure = true;
    const data = await this.userStore.fetchUserData({ force: true, fields: ['guild_shared_goal_data'] });
    if (!data) throw new Error('Nobody knows what has been claimed');
    this.isUnsure = false;
  }
}
