import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { QuickPlayEnergyMeter } from '@/features/energy';
import { HeroStrip } from '@/ui/headers/HeroStrip';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import '../texts/quickPlayTexts';
import { QuickPlayEventsList } from './QuickPlayEventsList';

/** In milliseconds. A leaderboard that is there at once needs no loading page. */
const kDelay = 500;

/** The lobby: the games of quick play, and the tickets that they cost. */
export default observer(function QuickPlayEventsScreen() {
  useMountEffect(QuickPlayEventsTaxonomy.trackQuickPlayLobbyViewed);
  const leaderboard = DependencyContainer.find(DomainStoreTypes.QuickPlayEventsLeaderboard);
  return (
    <ScreenBackground>
      <QuickPlayEventsHeader />
      <ScreenWithLoadingSpinner
        name="QuickPlayEventsScreen"
        isLoading={leaderboard !== undefined && !leaderboard.initialized}
        delay={kDelay}
        includeOfflineGamelist
      >
        <QuickPlayEventsList />
      </ScreenWithLoadingSpinner>
    </ScreenBackground>
  );
});

/** The tickets, with the time to the next one and the way to more. After the event there is nothing to spend them on. */
const QuickPlayEventsHeader = observer(function QuickPlayEventsHeader() {
  const { isEnabled } = DependencyContainer.get(DomainStoreTypes.QuickPlayEvents);
  return (
    <HeroStrip>
      {isEnabled && (
        <View style={{ minHeight: 56 }}>
          <QuickPlayEnergyMeter />
        </View>
      )}
    </HeroStrip>
  );
});
