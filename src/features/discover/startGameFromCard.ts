import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { mayLeaveForGame, practicePartnerFlows } from '@/features/games';
import type { UserModel } from '@/features/players';
import { DiscoverUtils } from './models/DiscoverUtils';

/** Begins a game with the player of a card that has gone. */
export async function startGameFromCard(user: UserModel, isMOTD: boolean): Promise<void> {
  if (!(await mayLeaveForGame.get()())) return;
  const { id: opponentId, source_set: source } = user;
  DependencyContainer.get(DomainStoreTypes.Discover).setLastDiscoverMatch(source);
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
    if (game && isMOTD) DependencyContainer.find(DomainStoreTypes.MatchOfTheDay)?.recordGameCreate();
  } catch (error) {
    const message = `ProfileCardButtons Failed to create a game with gameType: ${GameCreateType[createType]}`;
    DependencyContainer.get(ServiceTypes.Logging).error(message, error);
  }
}
