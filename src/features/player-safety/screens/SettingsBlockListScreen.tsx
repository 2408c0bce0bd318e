import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PinPage } from '@/features/compliance/later';
import { blockListAddress } from './pageAddresses';

/** The players who are blocked: a page of the account service, where they can be unblocked. */
export default function SettingsBlockListScreen() {
  const { unblockId } = (useRoute().params ?? {}) as { readonly unblockId?: number };
  // Players who were freed there can be invited again at once.
  useFocusEffect(
    useCallback(() => () => void DependencyContainer.get(DomainStoreTypes.PlayerSafety).fetchBlockedUsers(), []),
  );
  const getAddress = (pin: string) => {
    const address = DependencyContainer.get(DomainStoreTypes.Config).getLocalizedValue('BlockListWebsiteURL');
    const playerId = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.id;
    return blockListAddress({ address, pin, playerId, unblockId });
  };
  return <PinPage name="SettingsBlockListScreen" getAddress={getAddress} />;
}
