/*
 * Sends players to where points can be earned, a solo challenge ladder or a classic game. The same
 * choice of ladder serves those who ask which one to show and the function that opens it. No state
 * is kept here: stores and services are looked up on each call, and navigation is started without
 * being awaited.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { GameType } from '@/core/bridge/GameType';
import { SoloChallengeMultiType } from '@/features/solo-challenge';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { DeepLinkGamesListSection } from '@/shell/links/vocabulary/deepLinkSections';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** The ladder on which points can be earned now: one of a few days goes first. Observable. */
export function soloChallengeTypeToShow(): SoloChallengeMultiType | undefined {
  const ladders = DependencyContainer.find(DomainStoreTypes.SoloChallengeCommon);
  if (!ladders?.isAnySoloChallengeEnabled) return undefined;
  const { FLASH, MAIN } = SoloChallengeMultiType;
  // Order decides: with a sequence in both, FLASH wins; with one only in MAIN, MAIN; with none,
  // undefined.
  return [FLASH, MAIN].find(type => ladders.getStoreByMultiType(type).currentChallengeSequence);
}

export function showSoloChallengeLadder(): void {
  const type = soloChallengeTypeToShow();
  // Checked before any navigation, so without a ladder the player stays where they are.
  if (!type) return;
  DependencyContainer.get(ServiceTypes.Navigation).navigateToRoot();
  DependencyContainer.find(ScreenStoreTypes.SoloChallengeCommon)?.getStoreByMultiType(type).navigateToLadder();
}

/** Opens a game that waits for the player, or else the list to begin one. Answers whether there was a game. */
export function openClassicGame(): boolean {
  // Takes the first match only; an empty list leaves `game` undefined.
  const [game] = DependencyContainer.get(DomainStoreTypes.Game).getActiveGames(
    ({ gameType, isLocalPlayersTurn }) => gameType === GameType.Classic && isLocalPlayersTurn,
  );
  if (game) {
    void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
      qv_action: DeepLinkAction.Game,
      qv_game_id: game.id,
      qv_screen: DeepLinkScreen.GameList,
      qv_section: DeepLinkGamesListSection.YourTurn,
      qv_user_authentication_not_required: false,
      qv_wait_for_optimizations: true,
    });
  } else {
    const routeName = NavigationRouteName.CreateGameFabList;
    void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName });
  }
  // True means a game was found, not that its screen is already open.
  return game !== undefined;
}
