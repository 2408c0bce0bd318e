import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ClaimType } from '@/features/economy';
import { isDrawerReplaced } from '../drawer/isDrawerReplaced';
import type { MysteryBoxModel } from '../models/MysteryBoxModel';
import { opensGrantedBoxes } from '../slots';

/** These wait where the player has earned them. */
const ownPlaces: readonly unknown[] = [ClaimType.PersonalDooberEventChallenge, ClaimType.SeasonPass];

/** While home has no drawer, its boxes open by themselves. */
export class BoxesWithoutDrawer {
  /** Each is tried once a launch: a box that the server holds back must not open on every return to home. */
  private readonly tried = new Set<number>();

  constructor(
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {}

  get isAtHome(): boolean {
    const { isOnGameboard, isOnGameList } = this.navigationService;
    return isOnGameList && !isOnGameboard;
  }

  /** All that wait, once the player is at the games list and free. Observable. */
  get due(): readonly MysteryBoxModel[] {
    if (!isDrawerReplaced() || !this.isAtHome || this.dialogUIStore.isShowingDialog) return [];
    const isOpenedElsewhere = opensGrantedBoxes.get()();
    return this.mysteryBoxStore.unclaimedMysteryBoxes.filter(
      ({ claimable, contextualData, id, isAcknowledged }) =>
        !this.tried.has(id) &&
        // The player first sees where a box comes from, unless a feature opens such boxes itself.
        (contextualData ? isAcknowledged && !isOpenedElsewhere : true) &&
        !ownPlaces.includes(claimable.data.claim_type),
    );
  }

  noteTried(boxes: readonly MysteryBoxModel[]): void {
    for (const { id } of boxes) this.tried.add(id);
  }

  forgetPlayer(): void {
    this.tried.clear();
  }
}
