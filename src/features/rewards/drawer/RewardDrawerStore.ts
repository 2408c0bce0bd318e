import { action, computed, observable, when } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { isFlagSet } from '@/features/players';
import { drawerSections, type DrawerSection } from '../slots';
import { RewardDrawerState } from './RewardDrawerState';

const { Closed, Open } = RewardDrawerState;

/** Where the drawer of rewards is, and what is in it. */
export class RewardDrawerStore extends InjectableBase {
  @observable accessor drawerState = Closed;
  /** How far the player is dragging it, in points. */
  @observable accessor panOffset = 0;
  /** The drawer has opened by itself since the player came to the app. */
  @observable accessor hasDrawerAutoPopped = false;
  /** It is open because it opened by itself. */
  @observable accessor isDrawerCurrentlyAutoPopped = false;
  @observable accessor isBadgeVisible = false;
  /** There is a drawer on home. */
  @observable accessor isMounted = false;
  /** On a tablet the games beside the board have a drawer of their own, and home below keeps its one. */
  private mountedCount = 0;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.RewardDrawer);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(AppLifeCycleEvent.Background, this.handleBackground);
  }

  override forgetPlayer(): void {
    this.setHasDrawerAutoPoppedThisSession(false);
    this.setDrawerState(Closed);
    this.panOffset = 0;
  }

  /** Animations stand still in the background: a drawer that was opening by itself would never be over. */
  private readonly handleBackground = action((): void => {
    this.hasDrawerAutoPopped = false;
    if (this.isDrawerCurrentlyAutoPopped) this.setDrawerState(Closed);
  });

  /** Any of it can be seen. */
  @computed get isOut(): boolean {
    return this.drawerState !== Closed || this.panOffset > 0;
  }

  /** Each begins and leaves closed. */
  @action setMounted(isMounted: boolean): void {
    this.mountedCount += isMounted ? 1 : -1;
    this.isMounted = this.mountedCount > 0;
    this.setDrawerState(Closed);
  }

  @action setDrawerState(state: RewardDrawerState): void {
    this.drawerState = state;
    if (state === Closed) this.isDrawerCurrentlyAutoPopped = false;
    if (state === Open) this.setDailyGoalsSeenFlagIfNeeded();
  }

  setDailyGoalsSeenFlagIfNeeded(): void {
    const player = this.userStore.loggedInUser;
    const hasGoals = this.sections.some(({ kind }) => kind === 'dailyGoals');
    if (!player || !hasGoals || isFlagSet(player.daily_goals_milestone1_seen)) return;
    void this.userStore.setAndPersistUserDataBool('daily_goals_milestone1_seen', true);
  }

  @action setPanOffset(offset: number): void {
    this.panOffset = offset;
  }
  @action setHasDrawerAutoPoppedThisSession(hasPopped: boolean): void {
    this.hasDrawerAutoPopped = hasPopped;
  }
  @action setIsDrawerCurrentlyAutoPopped(isPopped: boolean): void {
    this.isDrawerCurrentlyAutoPopped = isPopped;
  }
  @action setBadgeVisible(isVisible: boolean): void {
    this.isBadgeVisible = isVisible;
  }

  /** Settles when the drawer that has just opened by itself is closed again; at once where none has. */
  async getDrawerAutopoppedAndClosedPromise(): Promise<void> {
    await when(() => !this.isDrawerCurrentlyAutoPopped, { name: 'RewardDrawerStore.whenDrawerClosed' });
  }

  /** In how many of its sections something waits. */
  @computed get badgeCount(): number {
    return drawerSections.all().filter(({ hasBadge }) => hasBadge?.()).length;
  }
  get shouldShowBadge(): boolean {
    return this.badgeCount > 0;
  }

  @computed get sections(): readonly DrawerSection[] {
    return drawerSections
      .all()
      .flatMap(section => {
        const rank = section.rank();
        return rank === undefined ? [] : { section, rank };
      })
      .sort((one, other) => one.rank - other.rank)
      .map(({ section }) => section);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    RewardDrawerStore: RewardDrawerStore;
  }
}
