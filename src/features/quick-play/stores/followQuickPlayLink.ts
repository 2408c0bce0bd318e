import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { whenListed } from '@/ui/popups/whenTold';
import { QuickPlayEventsLeaderboardStatus } from '../leaderboard/QuickPlayEventsLeaderboardStatus';
import type { QuickPlayEventsUIStore } from './QuickPlayEventsUIStore';

/** For the results of an event that is over. */
const kPatience = 10 * kSecondInMillis;

/** A game never begins unasked: its rules come first, with what it costs. */
export async function followQuickPlayLink(store: QuickPlayEventsUIStore, { info }: DeepLinkInfo): Promise<void> {
  const quickPlayEventsStore = DependencyContainer.get(DomainStoreTypes.QuickPlayEvents);
  const { listed } = DependencyContainer.get(DomainStoreTypes.Challenges);
  await store.whenInitialized;
  if (!(await whenListed(listed, () => quickPlayEventsStore.isEnabled))) return;
  const game = quickPlayEventsStore.quickPlayGameModelForDeepLinkGame(info.qv_game);
  if (!quickPlayEventsStore.isEnabled) await visitAfterEvent(store);
  else if (game && quickPlayEventsStore.isGameTypeEnabled(game.gameType))
    await store.startGame(game, { isFromLink: true });
  else await store.navigateToQuickPlayEventsScreen();
}

/** The event may have ended together with its week, and the notice of that has promised results. */
async function visitAfterEvent(store: QuickPlayEventsUIStore): Promise<void> {
  const isSamePlayer = samePlayer();
  const leaderboardStore = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const leaderboardUIStore = DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);
  await promiseWithTimeout(leaderboardStore.findResults(), kPatience);
  if (!isSamePlayer()) return;
  if (leaderboardUIStore.shouldShowResults) {
    // The lobby keeps those that cannot be had now.
    if ((await store.handleRewardFlow()) && leaderboardUIStore.shouldShowResults) await store.openLobby();
  } else if (leaderboardStore.currentLeaderboardStatus === QuickPlayEventsLeaderboardStatus.EndOfWeek) {
    await store.openLeaderboard();
  } else await store.tellThatItIsOver();
}
