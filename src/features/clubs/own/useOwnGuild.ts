import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { GuildModel } from '../models/GuildModel';

/** The player's club, for a screen about it. Without one the screen leads back as soon as the player looks at it. */
export function useOwnGuild(): GuildModel | null | undefined {
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const navigation = useNavigation();
  const isToLeave = useIsFocused() && !currentGuild;
  useEffect(() => {
    if (isToLeave) navigation.goBack();
  }, [isToLeave, navigation]);
  return currentGuild;
}
