import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import type { GuildModel } from '../models/GuildModel';

/**
 * Brings names and pictures of all members, also of those who come later, and asks for them until they are here as long as the
 * screen is in front. Answers whether a first attempt is over.
 */
export function useMembers(guild: GuildModel | undefined): boolean {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const [isTried, setTried] = useState(false);
  const ids = guild?.memberUserPlids.join();
  useFocusEffect(
    useCallback(() => {
      if (!isOnline || !guild || !ids) return undefined;
      let isInFront = true;
      const find = () => guildsStore.fetchPlayersInGuild(guild).finally(() => setTried(true));
      void insist(find, { isWanted: () => isInFront });
      return () => void (isInFront = false);
    }, [guild, guildsStore, ids, isOnline]),
  );
  return isTried;
}
