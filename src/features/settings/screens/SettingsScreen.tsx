import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import type { SettingsRows } from '../settingsRows';
import { SettingsList } from './SettingsList';

/** What players can choose, a card a section. */
export const SettingsScreen = observer(function SettingsScreen({ rows }: { readonly rows: SettingsRows }) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const settingsStore = DependencyContainer.get(DomainStoreTypes.Settings);
  useMountEffect(() => {
    void settingsStore.updateNotifAlertsEnabled();
    DependencyContainer.find(DomainStoreTypes.Compliance)?.fetchCCPAOptimization();
  });
  if (!loggedInUser) return <LoadingPage />;
  return (
    <ScreenWithLoadingSpinner name="SettingsScreen" isLoading={!settingsStore.initialized}>
      <SettingsList rows={rows} />
    </ScreenWithLoadingSpinner>
  );
});
