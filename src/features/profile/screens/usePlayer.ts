import { useEffect, useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { UserModel } from '@/features/players';

/** Asks for the player, and for the results between them and the signed-in one. */
async function fetchPlayer(userId: number): Promise<void> {
  if (!(userId > 0)) return;
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const statsStore = DependencyContainer.get(DomainStoreTypes.Stats);
  const user = userStore.getUser(userId) ?? (await userStore.findUserByHubixId(userId));
  if (!user) return;
  const { currentUserId } = userStore;
  await Promise.all([
    userStore.fetchUserProfiles([user.vantrel_account_id].filter(Boolean)),
    statsStore.fetchUserStats([userId, ...(currentUserId ? [currentUserId] : [])]),
    statsStore.fetchUserRivalriesStats([user]),
  ]);
}

interface AskedPlayer {
  /** What is held of them shows at once. */
  readonly user: UserModel | undefined;
  readonly isLoading: boolean;
  /** The server has not answered: there may be such a player or not. */
  readonly hasFailed: boolean;
  readonly tryAgain: () => void;
}

/** A player by their user id, asked for anew whenever the network comes back. */
export function usePlayer(userId: number): AskedPlayer {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const [attempt, setAttempt] = useState(0);
  const question = [userId, isOnline, attempt].join();
  const [answer, setAnswer] = useState({ question: '', hasFailed: false });
  useEffect(() => {
    // An older question that ends late must not take the place of the newer answer.
    let isCurrent = true;
    const settle = (hasFailed: boolean) => isCurrent && setAnswer({ question, hasFailed });
    fetchPlayer(userId)
      .then(() => settle(false))
      .catch(error => {
        loggingService.warn('PlayerProfileScreen fetchPlayer', error);
        settle(true);
      });
    return () => void (isCurrent = false);
  }, [loggingService, question, userId]);
  return {
    user: userStore.getUser(userId) ?? undefined,
    isLoading: answer.question !== question,
    hasFailed: answer.hasFailed,
    tryAgain: () => setAttempt(attempt + 1),
  };
}
