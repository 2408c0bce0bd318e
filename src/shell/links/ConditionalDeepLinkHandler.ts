import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeepLinkAction } from './vocabulary/deepLinkNames';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkScreen, SupportedConditionalScreens } from './vocabulary/DeepLinkScreen';
import { DeepLinkGamesListSection } from './vocabulary/deepLinkSections';

/** Decides where links lead that go to a game in which the player has to move, or to a new game when there is none. */
export class ConditionalDeepLinkHandler {
  static async processConditionalRoute(parameters: DeepLinkParameters): Promise<DeepLinkParameters | null | undefined> {
    if (parameters.qv_action !== DeepLinkAction.Navigate) return null;
    return this.processNavigateConditionalRoute(parameters);
  }

  /** Answers new parameters, or nothing for a screen that is always the same. */
  static async processNavigateConditionalRoute(
    parameters: DeepLinkParameters,
  ): Promise<DeepLinkParameters | undefined> {
    const { qv_screen } = parameters;
    if (!SupportedConditionalScreens.includes(qv_screen)) return undefined;
    const [game] = await this.getYourTurnGames();
    if (!game) return { ...parameters, qv_screen: DeepLinkScreen.CreateGame };
    if (qv_screen === DeepLinkScreen.GameboardOrCreateGame) {
      return { ...parameters, qv_action: DeepLinkAction.Game, qv_game_id: game.id };
    }
    const qv_section = DeepLinkGamesListSection.YourTurn;
    return { ...parameters, qv_screen: DeepLinkScreen.GameList, qv_section };
  }

  static async getYourTurnGames(): Promise<readonly { readonly id: number }[]> {
    const gameListStore = DependencyContainer.get(ScreenStoreTypes.GameList);
    await gameListStore.whenInitialized;
    return gameListStore.getGamesInSection('YourTurn');
  }
}
