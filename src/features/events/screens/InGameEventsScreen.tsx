import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DeepLinkable } from '@/shell/links/DeepLinkable';
import { PageError } from '@/ui/errors/PageError';
import { OttoPage } from '@/ui/layout/OttoPage';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { followEventLink } from '../models/followEventLink';
import { ShownSections } from '../stores/ShownSections';
import '../texts/eventTexts';
import { InGameEventsHeader } from './InGameEventsHeader';
import { InGameEventsList } from './InGameEventsList';
import { InGameEventsScreenTooltip, tooltipRoom } from './InGameEventsScreenTooltip';

const links = { executeDeepLink: followEventLink };

/** All that runs for a while. */
export default observer(function InGameEventsScreen() {
  const store = DependencyContainer.get(ScreenStoreTypes.InGameEvents);
  const { listed } = DependencyContainer.get(DomainStoreTypes.Challenges);
  const [shown] = useState(() => new ShownSections(() => store.sections));
  const [isFirstVisit, setFirstVisit] = useState(store.lastViewedTimeMs === 0);
  // It stays until the player leaves: otherwise the list would jump up under their finger.
  const [topRoom, setTopRoom] = useState(isFirstVisit ? tooltipRoom : 0);
  useEffect(() => shown.follow(), [shown]);
  useFocusEffect(
    useCallback(() => {
      shown.setVisible(true);
      store.inGameEventsOpened();
      return () => {
        shown.setVisible(false);
        store.inGameEventsClosed();
        setTopRoom(0);
      };
    }, [shown, store]),
  );
  const hasEvents = shown.sections.length > 0;
  const isKnown = hasEvents || listed.isKnown;
  return (
    <ScreenBackground>
      <StatusBar barStyle="light-content" />
      <InGameEventsHeader />
      <DeepLinkable deepLinkableRef={links} />
      <View style={styles.page}>
        <ScreenWithLoadingSpinner
          name="InGameEventsScreen"
          isLoading={!hasEvents && listed.isAwaited}
          includeOfflineGamelist
        >
          {hasEvents && <InGameEventsList sections={shown.sections} topRoom={topRoom} />}
          {!hasEvents && isKnown && <NoEvents />}
          {!isKnown && <PageError onRetry={() => void listed.findNow()} />}
          {isFirstVisit && isKnown && <InGameEventsScreenTooltip onCompletion={() => setFirstVisit(false)} />}
        </ScreenWithLoadingSpinner>
      </View>
    </ScreenBackground>
  );
});

const NoEvents = () => (
  <OttoPage picture={Images.image_no_events} word={loc('events_none_word')} text={loc('events_none')} />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
