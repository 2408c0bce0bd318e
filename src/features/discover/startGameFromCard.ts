import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { mayLeaveForGame, practicePartnerFlows } from '@/features/games';
import type { UserModel } from '@/features/players';
import { DiscoverUtils } from './models/DiscoverUtils';

/** Begins a game with the player of a card that has gone. */
export async function startGameFromCard(user: UserModel, isMOTD: boolean): Promise<void> {
  if (!(await mayLeaveForGame.ask())) return;
  const { id: opponentId, source_set: source } = user;
  const discoverStore = DependencyContainer.get(DomainStoreTypes.Discover);
  discoverStore.setLastDiscoverMatch(source);
  const createType = isMOTD ? GameCreateType.Motd : DiscoverUtils.getDiscoverBaseCreateType(source);
  try {
    if (user.isPracticePartnerBot) {
      const language = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.defaultLocale;
      void practicePartnerFlows.get()?.startCreateGameFlow({ createType, language, opponentId });
      return;
    }
    const game = await DependencyContainer.get(ScreenStoreTypes.UserGame).startCreateGameFlow({
      createType,
      opponentId,
    });
    if (!game) return;
    if (isMOTD) DependencyContainer.find(DomainStoreTypes.MatchOfTheDay)?.recordGameCreate();
    // The opponent is no longer new to the player: another one takes their place among the suggestions.
    if (discoverStore.discoverCandidateIds.includes(opponentId)) void discoverStore.fetchDiscoverCandidates();
  } catch (error) {
    const message = `ProfileCardButtons Failed to create a game with gameType: ${GameCreateType[createType]}`;
    DependencyContainer.get(ServiceTypes.Logging).error(message, error);
  }
}
