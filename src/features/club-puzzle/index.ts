import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { type ConversationMessageModel, MessageType } from '@/features/chat';
import { guildBadges, GuildsDailyPuzzleFab, guildMessageViews } from '@/features/clubs';
import { featureSections } from '@/features/games-list';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { kCellHeight } from './elsewhere/kCellHeight';
import { experimentDefaults } from './experimentDefaults';
import { GuildsDailyPuzzleStore } from './stores/GuildsDailyPuzzleStore';
import { GuildsDailyPuzzleUIStore } from './stores/GuildsDailyPuzzleUIStore';

const ClubsDailyPuzzleCell = featurePart<object>(
  'ClubsDailyPuzzleCell',
  () => import('./elsewhere/ClubsDailyPuzzleCell'),
);
const SharedResult = featurePart<{ readonly message: ConversationMessageModel }>(
  'GuildsDailyPuzzleSharedResult',
  () => import('./elsewhere/GuildsDailyPuzzleSharedResult'),
);

/** A word to find each day, for members of clubs. */
export function registerClubPuzzle(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.GuildsDailyPuzzle, GuildsDailyPuzzleStore).bind(
    ScreenStoreTypes.GuildsDailyPuzzle,
    GuildsDailyPuzzleUIStore,
  );
  debugSections.register(() => import('./debug'));
  // The other editions have no clubs.
  if (!AppInfoService.isLorimo3()) return;
  routes.register(NavigationRouteName.Modals, {
    [NavigationRouteName.GuildsDailyPuzzle]: { load: () => import('./screen/GuildsDailyPuzzleScreen') },
  });
  featureSections.register({
    type: 'ClubsDailyPuzzle',
    isShown: () =>
      DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle).isEnabled &&
      !DependencyContainer.get(DomainStoreTypes.Game).isBeginner,
    Cell: ClubsDailyPuzzleCell,
    height: kCellHeight,
    viewRequest: AppEvents.GuildsDailyPuzzleGameslistCellRef,
  });
  GuildsDailyPuzzleFab.register(() => import('./elsewhere/GuildsDailyPuzzleFab'));
  guildMessageViews.register({ [MessageType.guildDailyPuzzleResult]: SharedResult });
  guildBadges.register({
    explanation: 'daily puzzle badge count',
    count: () => DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle).dailyPuzzleTabBadgeCount,
  });
}
