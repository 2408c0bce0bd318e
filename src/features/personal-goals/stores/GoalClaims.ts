import { action, compareShallow, computed, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { ClaimableItemModel } from '@/features/economy';
import { PersonalGoalClaimableModel } from '../models/PersonalGoalClaimableModel';

/** Claims that follow each other within this time go to the server together. */
const kBatchDelay = kSecondInMillis;
/** By then the server has given what the points have brought: a box, or a level's reward. */
const kUntilPointsPay = 2 * kSecondInMillis;

type Claimables = readonly PersonalGoalClaimableModel[];

const keyOf = (challengeId: number, goalIndex: number) => `${challengeId}/${goalIndex}`;

/** The rewards of reached goals, from their arrival to the server's answer to the claim. */
export class GoalClaims {
  readonly claimablesMap = observable.map<number, PersonalGoalClaimableModel>([], { deep: false });
  /** The player has claimed points that the challenges known here may still lack. */
  @observable accessor hasUnconfirmedPoints = false;

  private claimableQueue: PersonalGoalClaimableModel[] = [];
  private claimableTimer: ReturnType<typeof setTimeout> | undefined;
  private inventoryTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly underWay = new Set<Promise<void>>();
  private claimCount = 0;

  constructor(
    private readonly onSettled: () => void,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {}

  // Which rewards wait

  @computed({ equals: compareShallow }) get waitingItems(): readonly ClaimableItemModel[] {
    return this.economyStore.rewards.unclaimedPersonalGoalItems;
  }

  readonly pruneAndCreateClaimables = action((items: readonly ClaimableItemModel[]): void => {
    for (const item of items) {
      const known = this.claimablesMap.get(item.id);
      if (known) known.update(item);
      else this.add(new PersonalGoalClaimableModel(item));
    }
    const waiting = new Set(items.map(({ id }) => id));
    for (const id of this.claimablesMap.keys()) if (!waiting.has(id)) this.claimablesMap.delete(id);
  });

  /** From now on the reward itself says that the goal can be claimed. It also goes when another device claims it. */
  private add(claimable: PersonalGoalClaimableModel): void {
    this.claimablesMap.set(claimable.id, claimable);
    const goals = this.challengesStore.getChallengeById(claimable.challengeId)?.progress;
    goals?.find(({ index }) => index === claimable.goalIndex)?.markGoalClaimed();
  }

  @computed get allClaimables(): Claimables {
    return [...this.claimablesMap.values()];
  }

  @computed private get byGoal(): ReadonlyMap<string, Claimables> {
    return Map.groupBy(this.allClaimables, ({ challengeId, goalIndex }) => keyOf(challengeId, goalIndex));
  }

  ofGoal(challengeId: number, goalIndex: number): Claimables {
    return this.byGoal.get(keyOf(challengeId, goalIndex)) ?? none;
  }

  // Claiming them

  claim(claimables: readonly (PersonalGoalClaimableModel | null | undefined)[]): void {
    const claimed = claimables.filter(claimable => claimable?.claimable !== undefined) as PersonalGoalClaimableModel[];
    if (claimed.length === 0) return;
    for (const claimable of claimed) claimable.markAcknowledged();
    this.claimableQueue.push(...claimed);
    this.claimCount += 1;
    runInAction(() => (this.hasUnconfirmedPoints = true));
    clearTimeout(this.claimableTimer);
    this.claimableTimer = setTimeout(this.flush, kBatchDelay);
  }

  /** Sends what is queued, or keeps it until there is a network. Settles once all that was sent is answered. */
  readonly flush = (): Promise<unknown> | undefined => {
    clearTimeout(this.claimableTimer);
    if (this.connectivityStore.isOnline) this.sendQueued();
    return this.underWay.size > 0 ? Promise.all(this.underWay) : undefined;
  };

  private sendQueued(): void {
    const claimed = [...new Set(this.claimableQueue)];
    this.claimableQueue = [];
    if (claimed.length === 0) return;
    const sent = this.send(claimed);
    this.underWay.add(sent);
    void sent.then(() => this.settle(sent));
  }

  /** What was not paid is offered again, unless it has gone: then another device was faster. Never fails. */
  private async send(claimed: Claimables): Promise<void> {
    const ids = claimed.map(({ id }) => id);
    this.loggingService.leaveBreadcrumb('PersonalGoalsStore PGL Claimable', { claimableIds: ids.join() });
    try {
      const answer = await this.economyStore.claimClaimableInventoryItems(ids);
      const unpaid = claimed.filter(({ id }) => !answer?.[id]);
      if (unpaid.length === 0) return;
      await this.economyStore.fetchCurrentUserInventory();
      for (const claimable of unpaid) claimable.offerAgain();
    } catch {
      // The economy has logged it, and asks what the player has.
      for (const claimable of claimed) claimable.offerAgain();
    }
  }

  /** After a change of players it is no longer among those under way. */
  private settle(sent: Promise<void>): void {
    if (!this.underWay.delete(sent)) return;
    this.onSettled();
    clearTimeout(this.inventoryTimer);
    this.inventoryTimer = setTimeout(() => void this.economyStore.fetchCurrentUserInventory(), kUntilPointsPay);
  }

  /** Called before the challenges are asked for. What it answers is called when they are here. */
  noteQuestion(): () => void {
    const { claimCount } = this;
    const isSettled = this.underWay.size === 0 && this.claimableQueue.length === 0;
    return action(() => {
      if (isSettled && claimCount === this.claimCount) this.hasUnconfirmedPoints = false;
    });
  }

  @action forgetPlayer(): void {
    clearTimeout(this.claimableTimer);
    clearTimeout(this.inventoryTimer);
    this.claimableQueue = [];
    this.underWay.clear();
    this.claimablesMap.clear();
    this.hasUnconfirmedPoints = false;
  }
}

const none: Claimables = [];
