import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PinPage } from './PinPage';

const getAddress = () => DependencyContainer.get(DomainStoreTypes.Compliance).getDeleteMyAccountUrl() ?? '';

/** Where players delete their account. */
export default function DeleteMyAccountScreen() {
  return <PinPage name="DeleteMyAccountScreen" getAddress={getAddress} />;
}
