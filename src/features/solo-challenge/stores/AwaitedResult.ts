import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { SoloChallengeStore } from './SoloChallengeStore';

const pauses = [2, 10, 30].map(seconds => seconds * kSecondInMillis);

/**
 * The server books a game that has ended on its goal, and tells all devices. Only then can the next one begin: where its
 * word is late, the app asks for it while the player looks on.
 */
export class AwaitedResult {
  private timers: readonly ReturnType<typeof setTimeout>[] = [];

  constructor(private readonly store: SoloChallengeStore) {}

  /** Nothing while no result is missing, or nobody would see it. Observable. */
  get gameId(): number | undefined {
    const { mostRecentGame } = this.store;
    const isAwaited = mostRecentGame?.isGameOver && !this.store.isGameOverOnHubix(mostRecentGame);
    return isAwaited && this.isLookedFor ? mostRecentGame.id : undefined;
  }

  private get isLookedFor(): boolean {
    const { appState } = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const { currentRoute, isOnGameboard, isOnGameList } = navigationService;
    const isInFront = isOnGameboard || isOnGameList || currentRoute === NavigationRouteName.SoloChallengeLadder;
    return (
      isInFront &&
      appState === ApplicationState.Active &&
      DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline
    );
  }

  readonly follow = (gameId: number | undefined): void => {
    for (const timer of this.timers) clearTimeout(timer);
    const challengeId = this.store.mostRecentGame?.game_data.challenge_id;
    const ask = () => void this.store.refreshChallenge({ challengeId });
    this.timers = gameId === undefined ? [] : pauses.map(pause => setTimeout(ask, pause));
  };
}
