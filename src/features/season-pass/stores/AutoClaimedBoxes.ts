import { action, computed, observable, reaction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { findGrantedBoxes, type MysteryBoxModel } from '@/features/rewards';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';

/** Boxes from elsewhere: while a season runs, home has no drawer for them, and they open there by themselves. */
export class AutoClaimedBoxes {
  /** What could not be opened waits for the next launch. */
  private readonly attemptedAutoClaimMysteryBoxIds = observable.set<string>();

  constructor(
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  @computed private get mysteryBoxForAutoClaim(): readonly MysteryBoxModel[] {
    return this.mysteryBoxStore.unclaimedMysteryBoxes.filter(
      ({ claimable, id }) =>
        findGrantedBoxes(claimable.data.claim_type) && !this.attemptedAutoClaimMysteryBoxIds.has(String(id)),
    );
  }

  @computed get canAutoClaimMysteryBoxes(): boolean {
    const isServed = Boolean(this.seasonPassStore.runningSeason) && !this.seasonPassMockStore.isEnabled;
    // The calendar first says which day has brought the box.
    const calendar = DependencyContainer.find(ScreenStoreTypes.DailyLoginBonus);
    const isAnnounced = calendar?.isCollectionSequenceInProgress !== true;
    return isServed && isAnnounced && this.mysteryBoxForAutoClaim.length > 0;
  }

  private readonly markAttemptedAutoClaimMysteryBox = action((boxes: readonly MysteryBoxModel[]): void => {
    for (const { id } of boxes) this.attemptedAutoClaimMysteryBoxIds.add(String(id));
  });

  /** Once a launch for each box. Settles when the player has seen what was inside. */
  readonly showScheduledAutoClaimMysteryBox = async (): Promise<void> => {
    const boxes = this.mysteryBoxForAutoClaim;
    if (boxes.length === 0) return;
    this.markAttemptedAutoClaimMysteryBox(boxes);
    const { showAutoClaimedBoxes } = await loadedWithTexts(import('../claims/showAutoClaimedBoxes'));
    await showAutoClaimedBoxes(boxes).whenDismissed;
  };

  /** Popups surface when the player comes home. A box may also come while they are there, or while popups are held. */
  follow(): void {
    reaction(
      () =>
        this.canAutoClaimMysteryBoxes &&
        this.popupStore.isWayFree &&
        this.navigationService.currentRoute === NavigationRouteName.GameList,
      isDue => isDue && this.popupStore.triggerPopupSurfacingEvent(PopupSurfacingEvent.NavigateToGameList),
      { name: 'SeasonPassUIStore.init_autoClaimMB' },
    );
  }

  @action forgetPlayer(): void {
    this.attemptedAutoClaimMysteryBoxIds.clear();
  }
}
