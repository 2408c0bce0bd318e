import { identifier, Model, raw, serialisable } from '@/core/model';
import { action, observable, observableRef } from 'mobx';
import type { ClaimableItemModel } from '@/features/economy';

/** Where the box comes from, as the player reads it. */
export interface MysteryBoxContextualData {
  /** The granting feature's word in the analytics. */
  readonly feature: string;
  readonly title: string;
  readonly subtitle: string;
}

/** What the app remembers of a box, by the id of its reward. */
export class BoxMark extends Model {
  @serialisable(identifier()) id = 0;
  @serialisable() @observable accessor isAcknowledged = false;
  @serialisable(raw()) @observableRef accessor contextualData: MysteryBoxContextualData | undefined;

  constructor(id = 0) {
    super();
    this.id = id;
  }
}

/** A box that waits to be opened. It stays the same object as long as it waits. */
export class MysteryBoxModel {
  @observableRef accessor claimable: ClaimableItemModel;

  constructor(
    claimable: ClaimableItemModel,
    private readonly mark: BoxMark,
  ) {
    this.claimable = claimable;
  }

  get id(): number {
    return this.mark.id;
  }

  get packageId(): string {
    return this.claimable.data.package_identifier ?? '';
  }

  /** The player has seen it come. */
  get isAcknowledged(): boolean {
    return this.mark.isAcknowledged;
  }

  get contextualData(): MysteryBoxContextualData | undefined {
    return this.mark.contextualData;
  }

  @action update(claimable: ClaimableItemModel): void {
    this.claimable = claimable;
  }

  @action markAcknowledged(): void {
    this.mark.isAcknowledged = true;
  }

  @action setContextualData(data: MysteryBoxContextualData | undefined): void {
    this.mark.contextualData = data;
  }
}
