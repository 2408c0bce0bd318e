import { action, observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { tokenOf } from '@/core/container/Token';
import { AppEvents } from '@/core/events/AppEvents';
import { serialisable } from '@/core/model';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { RewardDrawerState } from './RewardDrawerState';

declare module '@/core/container/Token' {
  interface Bound {
    DrawerTips: DrawerTips;
  }
}
export const kDrawerTips = tokenOf('DrawerTips');

const kNewFor = 30 * kDayInMillis;

/** Explains the drawer once something waits in it: first where it is, and on another day how to claim. */
export class DrawerTips extends InjectableBase {
  @serialisable() @observable accessor seenCount = 0;
  /** On the server's clock, in milliseconds. */
  @serialisable() @observable accessor lastSeenAt = 0;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly drawerStore = inject(ScreenStoreTypes.RewardDrawer),
    private readonly calendarStore = inject(DomainStoreTypes.DailyLoginBonus),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(kDrawerTips);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('drawer', this.isDrawerNew, isNew => isNew && this.explainDrawer());
    this.follow(
      'claim',
      this.isClaimNew,
      isNew => isNew && this.explain(AppEvents.ShowRewardDrawerDailyLoginClaimTooltip),
    );
  }

  /** Players of long standing know the drawer, also on a device that is new to them. */
  private get isNewPlayer(): boolean {
    const joined = this.userStore.loggedInUser?.startDate.getTime() ?? 0;
    return TimeUtils.serverNow(kHourInMillis) - joined < kNewFor;
  }

  private readonly isDrawerNew = (): boolean => {
    const { drawerState, isMounted, shouldShowBadge } = this.drawerStore;
    return (
      this.seenCount === 0 &&
      this.isNewPlayer &&
      isMounted &&
      shouldShowBadge &&
      drawerState === RewardDrawerState.Closed
    );
  };

  private readonly isClaimNew = (): boolean => {
    const hasRested = TimeUtils.serverTime - this.lastSeenAt >= kDayInMillis;
    const isOpen = this.drawerStore.drawerState === RewardDrawerState.Open;
    return this.seenCount === 1 && hasRested && isOpen && this.calendarStore.isBadgeDue;
  };

  private explainDrawer(): void {
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      uniqueKey: 'RewardDrawerTip',
      group: PopupGroup.News,
      endsWithShow: true,
      show: async () => {
        if (!this.isDrawerNew()) return;
        this.eventEmitterService.emit(AppEvents.PulsingAnimationRewardsDrawer, { shouldStartAnimation: true });
        await this.explain(AppEvents.ShowRewardDrawerTooltip);
      },
    });
  }

  /** Settles when the player has read it. */
  private explain(event: string): Promise<void> {
    return new Promise(resolve =>
      this.eventEmitterService.emitWithType(event, {
        bypassPopupStore: true,
        onDismiss: (wasShown: boolean) => {
          if (wasShown) this.noteSeen();
          resolve();
        },
      }),
    );
  }

  @action private noteSeen(): void {
    this.seenCount += 1;
    this.lastSeenAt = TimeUtils.serverTime;
  }
}
