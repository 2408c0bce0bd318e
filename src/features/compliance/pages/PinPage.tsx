import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PageError } from '@/ui/errors/PageError';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { SteadyPage } from './SteadyPage';

interface PinPageProps {
  /** The name of the screen, for the log. */
  readonly name: string;
  /** Called once the PIN is there. The address stays out of route parameters and logs. */
  readonly getAddress: (pin: string) => string;
}

/** A page of the account service, which learns from a PIN who the player is. Without one the player can try again. */
export const PinPage = observer(function PinPage({ name, getAddress }: PinPageProps) {
  const complianceStore = DependencyContainer.get(DomainStoreTypes.Compliance);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const [isAsking, setAsking] = useState(true);
  useEffect(() => {
    if (isAsking) void complianceStore.fetchPin().then(() => setAsking(false));
  }, [complianceStore, isAsking]);
  const pin = loggedInUser ? complianceStore.pin : undefined;
  return (
    // Once it is there the page has an offline screen of its own, and goes on below it.
    <ScreenWithLoadingSpinner name={name} isLoading={!pin && isAsking} showOfflineOverlay={!pin}>
      {pin ? <SteadyPage getAddress={() => getAddress(pin)} /> : <PageError onRetry={() => setAsking(true)} />}
    </ScreenWithLoadingSpinner>
  );
});
