import { compareShallow, when } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { HudWithRewardDrawerEvent } from '@/core/events/HudWithRewardDrawerEvent';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { MysteryBoxModel } from '../models/MysteryBoxModel';
import type { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { findGrantedBoxes, opensGrantedBoxes } from '../slots';
import { BoxesWithoutDrawer } from './BoxesWithoutDrawer';

interface FlowRequest {
  readonly flow: 'default' | 'claimAll';
  readonly mysteryBoxes: readonly MysteryBoxModel[];
  readonly title?: string | undefined;
  readonly rewardsData?: MysteryBoxRewardsData | undefined;
  readonly shouldHideErrorDialog?: boolean | undefined;
  readonly onClaimResult?: ((rewards: MysteryBoxRewardsData) => unknown) | undefined;
  /** Asked just before the boxes show: what opens by itself follows nobody into a game. */
  readonly mayShow?: (() => boolean) | undefined;
}

/** One for every flow, so that there is one at a time. */
const kMysteryBoxRewardsDialogKey = 'kMysteryBoxRewardsDialogKey';
const kMysteryBoxGrantingDialogKey = 'kMysteryBoxGrantingDialogKey';

/** How long a flow may wait for a drawer that opened by itself, and after what time a missing flow is reported. */
const kDrawerTime = 3 * kSecondInMillis;
const kWatchdogTime = 5 * kSecondInMillis;

/** A feature that opens its own boxes goes first. */
const kCalm = 2 * kSecondInMillis;

const loadOpening = () => loadedWithTexts(import('../boxes/MysteryBoxRewardsDialog'));
const loadGranting = () => loadedWithTexts(import('../boxes/MysteryBoxGrantingDialog'));

function flowFor(mysteryBoxes: readonly MysteryBoxModel[]): FlowRequest {
  const isSeveral = mysteryBoxes.length > 1;
  return {
    flow: isSeveral ? 'claimAll' : 'default',
    mysteryBoxes,
    title: isSeveral ? loc('mystery_box_claim_all_title') : undefined,
  };
}

/** Opens boxes, and shows the player those that have just come. */
export class MysteryBoxUIStore extends InjectableBase {
  /** Each player gets a new one. */
  private openFlow: object | undefined;
  private readonly announced = new Set<number>();
  private debugHasLoggedFailedClaim = false;
  private readonly withoutDrawer = new BoxesWithoutDrawer();

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.MysteryBox);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(AppEvents.ShowMysteryBoxGrantingDialog, this.showMysteryBoxGrantingDialog);
    this.follow(
      'announce',
      () =>
        opensGrantedBoxes.get()()
          ? []
          : this.mysteryBoxStore.unclaimedMysteryBoxes.filter(box => !box.isAcknowledged && box.contextualData),
      boxes => boxes.forEach(this.announce),
    );
    this.follow(
      'openWithoutDrawer',
      () => this.withoutDrawer.due,
      () => void this.openWithoutDrawer(),
      { delay: kCalm, equals: compareShallow },
    );
  }

  override forgetPlayer(): void {
    this.openFlow = undefined;
    this.announced.clear();
    this.withoutDrawer.forgetPlayer();
  }

  /** While another flow is open nothing happens: its end is the next occasion. */
  private async openWithoutDrawer(): Promise<void> {
    await this.whenInitialized;
    const { due } = this.withoutDrawer;
    const mayShow = () => {
      const { isAtHome } = this.withoutDrawer;
      if (isAtHome) this.withoutDrawer.noteTried(due);
      return isAtHome;
    };
    if (due.length > 0) this.displayRewardsFlowPopup({ ...flowFor(due), mayShow });
  }

  private readonly announce = (box: MysteryBoxModel): void => {
    if (this.announced.has(box.id)) return;
    this.announced.add(box.id);
    this.eventEmitterService.emit(AppEvents.ShowMysteryBoxGrantingDialog, box);
  };

  // Opening. Each answers false, and opens nothing, while another flow is open or about to be.

  async claim(box: MysteryBoxModel): Promise<boolean> {
    return this.claimList([box]);
  }

  /** The newest first. */
  async claimAll(): Promise<boolean> {
    await this.whenInitialized;
    return this.claimList(this.mysteryBoxStore.unclaimedMysteryBoxes.toReversed());
  }

  async claimList(
    mysteryBoxes: readonly MysteryBoxModel[],
    shouldHideErrorDialog?: boolean,
    onClaimResult?: FlowRequest['onClaimResult'],
  ): Promise<boolean> {
    await this.whenInitialized;
    if (mysteryBoxes.length === 0) return false;
    return this.displayRewardsFlowPopup({ ...flowFor(mysteryBoxes), shouldHideErrorDialog, onClaimResult });
  }

  displayRewardsFlowPopup(request: FlowRequest): boolean {
    if (this.openFlow || this.popupStore.currentDismissUniqueKey === kMysteryBoxRewardsDialogKey) return false;
    const flow = {};
    this.openFlow = flow;
    void this.showRewardsFlowPopup(request, flow, this.startWatchdog());
    return true;
  }

  private async showRewardsFlowPopup(request: FlowRequest, flow: object, watchdog: Watchdog): Promise<void> {
    this.eventEmitterService.emit(HudWithRewardDrawerEvent.CloseDrawer);
    await this.whenDrawerIsClosed();
    if (this.openFlow !== flow) return clearTimeout(watchdog);
    this.queuePopup(PopupGroup.Answer, kMysteryBoxRewardsDialogKey, async () => {
      clearTimeout(watchdog);
      try {
        if (this.openFlow === flow) await this.showOpening(request);
      } finally {
        if (this.openFlow === flow) this.openFlow = undefined;
      }
    });
  }

  /** It is over when it has shown what it had, which may be nothing, and no dialog is left that it has opened. */
  private queuePopup(group: PopupGroup, uniqueKey: string, showAll: () => Promise<unknown>): void {
    const show = async () => {
      await showAll();
      await when(() => !this.dialogUIStore.isShowingDialog);
    };
    this.popupStore.queueDynamicPopup({ group, uniqueKey, force: true, endsWithShow: true, show });
  }

  private async showOpening({ flow, mayShow, ...request }: FlowRequest): Promise<void> {
    const { MysteryBoxRewardsDialog } = await loadOpening();
    if (mayShow?.() === false) return;
    const dialog = this.dialogUIStore.show(() => <MysteryBoxRewardsDialog {...request} flowType={flow} />);
    await dialog.whenDismissed;
  }

  /** A drawer that the app has opened by itself counts as a popup of its own. */
  private async whenDrawerIsClosed(): Promise<void> {
    const isOpen = () => DependencyContainer.find(ScreenStoreTypes.RewardDrawer)?.isDrawerCurrentlyAutoPopped === true;
    if (!isOpen()) return;
    if (await comesTrue(() => !isOpen() && !this.popupStore.currentDismissUniqueKey, kDrawerTime)) return;
    const tag = 'MysteryBoxUIStore displayRewardsFlowPopup whenReadyToShow onError';
    this.loggingService.error(tag, `isDrawerCurrentlyAutoPopped: ${isOpen()}`);
  }

  /** The first flow of a launch that does not show is reported, with what holds it back. */
  private startWatchdog(): Watchdog {
    if (this.debugHasLoggedFailedClaim) return undefined;
    this.debugHasLoggedFailedClaim = true;
    const { currentDismissUniqueKey = '' } = this.popupStore;
    return setTimeout(() => {
      const state = this.popupStore.debugGetPopupState();
      const message = `Failed to show ${currentDismissUniqueKey}, PopupStore:\n${state}`;
      this.loggingService.error('MysteryBoxUIStore.displayRewardsFlowPopup', message);
    }, kWatchdogTime);
  }

  // Coming

  readonly showMysteryBoxGrantingDialog = async (box: MysteryBoxModel): Promise<void> => {
    await when(() => !this.isBusy, { name: 'MysteryBoxUIStore.whenPlayerIsFree' });
    this.queuePopup(PopupGroup.Owed, `${kMysteryBoxGrantingDialogKey}${box.id}`, () => this.showGranting(box));
  };

  /** The player is in a game, or reads something else, such as the day of the calendar that has brought the box. */
  private get isBusy(): boolean {
    const calendar = DependencyContainer.find(ScreenStoreTypes.DailyLoginBonus);
    const isElsewhere = this.isOnGameboard || calendar?.isCollectionSequenceInProgress === true;
    return this.dialogUIStore.isShowingDialog || isElsewhere;
  }
  private get isOnGameboard(): boolean {
    return DependencyContainer.get(ServiceTypes.Navigation).isOnGameboard;
  }

  private async showGranting(box: MysteryBoxModel): Promise<void> {
    const { contextualData, packageId } = box;
    // Opened meanwhile, here or on another device, or about to be.
    const isOpened = this.mysteryBoxStore.getMysteryBoxFromClaimableId(box.id) !== box;
    if (!contextualData || isOpened || opensGrantedBoxes.get()()) return;
    const { MysteryBoxGrantingDialog } = await loadGranting();
    // The player has opened a game meanwhile: it comes when they are back.
    if (this.isOnGameboard) return void this.showMysteryBoxGrantingDialog(box);
    const { onAnnounced, renderBrand } = findGrantedBoxes(box.claimable.data.claim_type) ?? {};
    const dialog = this.dialogUIStore.show(() => (
      <MysteryBoxGrantingDialog
        mysteryBoxPackageId={packageId}
        contextualData={contextualData}
        renderBrand={renderBrand}
      />
    ));
    onAnnounced?.(box);
    await dialog.whenDismissed;
    this.mysteryBoxStore.markMysteryBoxAsAcknowledged(box.id);
  }
}

type Watchdog = ReturnType<typeof setTimeout> | undefined;

declare module '@/core/container/Token' {
  interface Bound {
    MysteryBoxUIStore: MysteryBoxUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.ShowMysteryBoxGrantingDialog]: [box: MysteryBoxModel];
  }
}
