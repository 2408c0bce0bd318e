import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { AchievementTaxonomy } from '../AchievementTaxonomy';

interface BackfillCompletion {
  readonly claimable_items?: readonly (number | string)[];
}

interface Owner {
  readonly playerLevel: number;
  /** Called once the player has what they were owed. */
  noteBackfill(): void;
}

const kTag = 'AchievementsStore.handleAchievementBackfillComplete';

/** Claims by itself what players are owed for games of old. The server tells of it by a message, and with the inventory. */
export class BackfillClaims {
  /** Under way, done or refused. Nothing of it is tried again in this launch, or a refusal would have the app ask on and on. */
  private readonly achievementBackfillClaimIds = new Set<number>();

  constructor(
    private readonly owner: Owner,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {}

  listen(): void {
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixAchievementBackfillCompletion,
      onResponse: this.handleAchievementBackfillComplete,
      afterGap: this.economyStore.refreshInventory,
    });
  }

  forgetPlayer(): void {
    this.achievementBackfillClaimIds.clear();
  }

  private readonly handleAchievementBackfillComplete = (message?: BackfillCompletion | null): void => {
    this.loggingService.leaveBreadcrumb('Handling Achievement Backfill Complete');
    if (!message) return;
    const ids = Array.isArray(message.claimable_items) ? message.claimable_items.map(Number) : [];
    const [id] = ids;
    if (id === undefined || ids.length !== 1)
      return this.loggingService.error(kTag, `Found ${ids.length} claimable items. It should be only one`);
    // What the inventory has told of already is claimed by now.
    if (this.economyStore.claimableItemMap.has(id)) this.loggingService.leaveBreadcrumb('Already parsed claimable');
    else void this.claimAchievementBackfill(id);
  };

  readonly claimAchievementBackfill = async (id: number): Promise<void> => {
    const claimIds = this.achievementBackfillClaimIds;
    if (claimIds.has(id)) return;
    claimIds.add(id);
    const isSamePlayer = samePlayer();
    let isRefused = false;
    const onFailure = (error: unknown) => {
      isRefused = isLastingRefusal(error);
      if (!isSamePlayer()) return;
      AchievementTaxonomy.trackBackfillErrorWithClaimIds([id], this.owner.playerLevel, String(error));
      this.loggingService.leaveBreadcrumb('Failed to Claim Achievement Backfill', { claimIds: String(id) });
    };
    const isWanted = () => isSamePlayer() && !isRefused;
    await insist(() => this.economyStore.extendedClaimClaimableInventoryItems([id]), { isWanted, onFailure });
    if (!isWanted()) return;
    this.owner.noteBackfill();
    this.loggingService.leaveBreadcrumb('Achievement Backfill Claimed', { claimIds: String(id) });
  };
}
