import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PinPage } from './PinPage';

const store = () => DependencyContainer.get(DomainStoreTypes.Compliance);
const getAddress = () => store().getCCPAUrl ?? '';

/** Where players in California say whether their data may be sold. */
export default function CCPAPrivacyScreen() {
  // What they have chosen there shows in the settings as they return.
  useFocusEffect(useCallback(() => () => store().fetchCCPAOptimization(), []));
  return <PinPage name="CCPAPrivacyScreen" getAddress={getAddress} />;
}
