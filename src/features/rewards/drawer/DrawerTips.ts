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
import { isDrawerReplaced } from './isDrawerReplaced';
import { RewardDrawerState } from './RewardDrawerState';

declare module '@/core/container/Token' {
  interface Bound {
    DrawerTips: DrawerTips;
  }
}
export const kDrawerTips = tokenOf('DrawerTips');

const kNewFor = 30 * kDayInMillis;

/** Explains the drawer once something waits in it, and the calendar's reward in the store. Never both on one day. */
export class DrawerTips extends InjectableBase {
  /** How often the drawer was explained. */
  @serialisable() @observable accessor seenCount = 0;
  /** The calendar's button was explained. */
  @serialisable() @observable accessor isClaimKnown = false;
  /** When the last of these was, on the server's clock, in milliseconds. */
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
  }

  /** The player sees the button. */
  explainClaim(): void {
    if (!this.isClaimNew()) return;
    this.eventEmitterService.emitWithType(AppEvents.ShowRewardDrawerDailyLoginClaimTooltip, {
      canShowTooltip: this.isClaimNew,
      onShow: action(() => {
        this.isClaimKnown = true;
        this.lastSeenAt = TimeUtils.serverTime;
      }),
    });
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
    // The drawer comes first, where home has one.
    const isNext = this.seenCount > 0 || isDrawerReplaced();
    return !this.isClaimKnown && this.isNewPlayer && hasRested && isNext && this.calendarStore.isBadgeDue;
  };

  private explainDrawer(): void {
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      uniqueKey: 'RewardDrawerTip',
      group: PopupGroup.News,
      endsWithShow: true,
      show: async () => {
        if (!this.isDrawerNew()) return;
        this.eventEmitterService.emit(AppEvents.PulsingAnimationRewardsDrawer, { shouldStartAnimation: true });
        await this.showDrawerTip();
      },
    });
  }

  /** Settles when the player has read it. */
  private showDrawerTip(): Promise<void> {
    return new Promise(resolve =>
      this.eventEmitterService.emitWithType(AppEvents.ShowRewardDrawerTooltip, {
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
