import { computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { nativeModule } from '@/core/native/nativeModule';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { unreadChatCount } from '@/features/games-list';
import { AppBadgeTaxonomy } from '../AppBadgeTaxonomy';
import { appBadgeAddends } from '../slots';

/** The number on the app's icon, in the native part's app module. */
export interface IconBadge {
  setAppBadgeCount(count: number): void;
  getAppBadgeCount(): Promise<number>;
}

const bridge = () => nativeModule<IconBadge>('RNAppBridge');

/** Changes that follow one another more closely are one write. */
const kBurst = 250;
/** For the first news, in milliseconds. */
const kPatience = 10 * kSecondInMillis;

/** Keeps the number on the app's icon equal to what waits for the player. */
export class AppBadgeUIStore extends InjectableBase {
  constructor(
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly gameListStore = inject(ScreenStoreTypes.GameList),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.AppBadge);
    this.awaitDependenciesAndInit();
  }

  /** The icon's number is read before the first one is written: notifications may have changed it meanwhile. */
  override async init(): Promise<void> {
    this.follow(
      'appState',
      () => this.appLifeCycleStore.appState === ApplicationState.Active,
      isActive => isActive && void this.trackStartupBadgeCount(),
    );
    void this.keepUpToDate();
  }

  /** A notification has raised the number before the app knows of its news. Until the app does, the number stays. */
  private async keepUpToDate(): Promise<void> {
    const isUpToDate = () =>
      this.gameStore.hasFetchedGamesSinceColdLaunch &&
      DependencyContainer.find(DomainStoreTypes.Conversation)?.initialized === true &&
      appBadgeAddends.all().every(count => count() !== undefined);
    await comesTrue(isUpToDate, kPatience);
    const write = () => bridge()?.setAppBadgeCount?.(this.badgeCount);
    this.follow('badgeCount updated', () => this.badgeCount, write, { delay: kBurst });
    // A notification may have raised the number for a move that the player has answered on another device.
    this.follow(
      'isAway',
      () => this.appLifeCycleStore.appState !== ApplicationState.Active,
      isAway => isAway && write(),
    );
  }

  get badgeCount(): number {
    const addends = appBadgeAddends.all().map(count => count() ?? 0);
    return [this.gameCount, this.unreadConversationsCount, ...addends].reduce((sum, count) => sum + count, 0);
  }

  /** Games that wait for the player, and those that have ended since. */
  @computed get gameCount(): number {
    const { gameListStore } = this;
    return gameListStore.getNumberOfGamesInSection('YourTurn') + gameListStore.getNumberOfGamesInSection('Results');
  }

  /** Opponents who have written, each of them once. */
  @computed get unreadConversationsCount(): number {
    const opponents = this.userStore.getUsers().filter(user => user.isCurrentOpponent && user.vantrel_account_id);
    return opponents.filter(user => unreadChatCount.get()(user.vantrel_account_id) > 0).length;
  }

  private async trackStartupBadgeCount(): Promise<void> {
    try {
      AppBadgeTaxonomy.trackStartupCount(await bridge()?.getAppBadgeCount?.());
    } catch {
      // An icon that cannot be read counts nothing.
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AppBadgeUIStore: AppBadgeUIStore;
  }
}
