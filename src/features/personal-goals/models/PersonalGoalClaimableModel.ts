import { action, observable, observableRef } from 'mobx';
import type { ClaimableItemModel } from '@/features/economy';

/** The reward of a reached goal, as long as it waits. */
export class PersonalGoalClaimableModel {
  @observableRef accessor claimable: ClaimableItemModel;
  /** The player has claimed it. */
  @observable accessor isAcknowledged = false;

  constructor(claimable: ClaimableItemModel) {
    this.claimable = claimable;
  }

  get id(): number {
    return this.claimable.id;
  }

  get challengeId(): number {
    return Number(this.claimable.data.granted_from_challenge_id);
  }

  get goalIndex(): number {
    return Number(this.claimable.data.granted_from_goal_index);
  }

  /** Until when it can be claimed, on the server's clock; 0 where that is not known. */
  get goalDeadline(): number {
    return Date.parse(this.claimable.data.expires_at ?? '') || 0;
  }

  @action update(claimable: ClaimableItemModel): void {
    this.claimable = claimable;
  }

  @action markAcknowledged(): void {
    this.isAcknowledged = true;
  }

  /** The claim has failed: the player may try again. */
  @action offerAgain(): void {
    this.isAcknowledged = false;
  }
}
