import { useFocusEffect, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PageError } from '@/shell/web/page/PageError';
import { WebViewPage } from '@/shell/web/page/WebViewPage';
import { useDependency } from '@/ui/hooks/useDependency';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { blockListAddress } from './pageAddresses';

/** Whom the player has blocked: a page of the account service, where they free them again. */
export default observer(function SettingsBlockListScreen() {
  const { unblockId } = (useRoute().params ?? {}) as { readonly unblockId?: number };
  const configStore = useDependency(DomainStoreTypes.Config);
  const { loggedInUser } = useDependency(DomainStoreTypes.User);
  const { pin, isAsking, askAgain } = usePin();
  // Whoever was freed there can be invited again at once.
  useFocusEffect(
    useCallback(() => () => void DependencyContainer.get(DomainStoreTypes.PlayerSafety).fetchBlockedUsers(), []),
  );
  const address = configStore.getLocalizedValue('BlockListWebsiteURL');
  return (
    <ScreenBackground>
      {pin ? (
        <WebViewPage uri={blockListAddress({ address, pin, playerId: loggedInUser?.id, unblockId })} />
      ) : isAsking ? (
        <LoadingPage />
      ) : (
        <PageError onRetry={askAgain} />
      )}
    </ScreenBackground>
  );
});

/** Tells the account service who the player is. */
function usePin() {
  const complianceStore = useDependency(DomainStoreTypes.Compliance);
  const { pin } = complianceStore;
  const [isAsking, setAsking] = useState(pin === undefined);
  useEffect(() => {
    if (isAsking) void complianceStore.fetchPin().then(() => setAsking(false));
  }, [complianceStore, isAsking]);
  return { pin, isAsking, askAgain: () => setAsking(true) };
}
