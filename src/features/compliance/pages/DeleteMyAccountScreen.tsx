import { useEffect } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PinPage } from './PinPage';

const store = () => DependencyContainer.get(DomainStoreTypes.Compliance);
const getAddress = () => store().getDeleteMyAccountUrl() ?? '';

/** Where players delete their account. */
export default function DeleteMyAccountScreen() {
  // The page tells the app nothing. If the account has gone, the next request signs the player out.
  useEffect(() => () => void store().fetchPin(), []);
  return <PinPage name="DeleteMyAccountScreen" getAddress={getAddress} />;
}
