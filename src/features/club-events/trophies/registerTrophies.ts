/*
 * Connects the trophy feature to the rest of the app through registries and slots, so that the
 * app's shell and the board need not import its screens. Experiment defaults and stores come first
 * and apply to every edition; the controls, the route, the board's data and its dialogs follow for
 * the edition with clubs. Heavier modules are given as import functions, which leaves their
 * loading to whoever asks for them.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { boardData, boardDialogs, RNDialogName } from '@/features/board';
import { GuildsTrophyRewardCapsuleWithTooltip } from '@/features/solo-challenge';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { GuildsTrophySourcesButton, GuildsWatchToEarnButton, LeaderboardTrophyBoostWidget } from '../leagues/slots';
import { clubOnBoard } from './board/GameboardGuildsDataModel';
import type { GuildsTrophyMomentProps } from './board/GuildsTrophyMoment';
import { experimentDefaults } from './experimentDefaults';
import { GuildsTrophyStore } from './stores/GuildsTrophyStore';
import { GuildsTrophyUIStore } from './stores/GuildsTrophyUIStore';

export function registerTrophies(): void {
  // Stays above the early return, as do the two bindings, so that code asking for the trophy
  // stores finds them in every edition.
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.GuildsTrophy, GuildsTrophyStore).bind(
    ScreenStoreTypes.GuildsTrophy,
    GuildsTrophyUIStore,
  );
  // The other editions have no clubs.
  if (!AppInfoService.isLorimo3()) return;
  // Calling register imports nothing by itself. A static import of the control at the top would
  // undo that.
  GuildsTrophySourcesButton.register(() => import('./controls/TrophySourcesButton'));
  GuildsWatchToEarnButton.register(() => import('./controls/WatchToEarnButton'));
  LeaderboardTrophyBoostWidget.register(() => import('./boost/LeaderboardTrophyBoostWidget'));
  GuildsTrophyRewardCapsuleWithTooltip.register(() => import('./controls/BotTrophies'));
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.GuildTrophySources]: {
      // The screen is the module's default export, as a dynamic import hands over the whole
      // module.
      load: () => import('./sources/GuildTrophySources'),
      options: { headerShown: false },
    },
  });
  boardData.register({
    guildsDataModel: {
      value: clubOnBoard,
      // Looks the store up when asked, not at registration, so the answer follows the board's
      // present state.
      isWanted: () => DependencyContainer.get(ScreenStoreTypes.Gameboard).isAttachedToGameboard,
    },
  });
  boardDialogs.register<GuildsTrophyMomentProps>({
    name: RNDialogName.RNGuildsTrophyMoment,
    // The props of this dialog come in through a type import, which is erased, so the module
    // itself still loads on demand.
    load: () => import('./board/GuildsTrophyMoment'),
    takes: ['sourceType', 'trophyInfo'],
    blockerType: BlockerType.None,
  });
  boardDialogs.register({
    name: RNDialogName.RNGuildsTrophyMomentFTUE,
    group: PopupGroup.News,
    // Declares no props to take, unlike the moment above, and belongs to a popup group instead of
    // naming a blocker type.
    load: () => import('./firstUse/GuildsTrophyMomentFTUE'),
  });
}
