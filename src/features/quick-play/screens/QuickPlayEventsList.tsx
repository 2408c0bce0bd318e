import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { InGameEventsAnimatedCellContainer } from '@/ui/animation/InGameEventsAnimatedCellContainer';
import { spacing } from '@/ui/theme/tokens';
import { QPEFeatureTaxonomy } from '../QuickPlayEventsTaxonomy';
import {
  IQuickPlayEventsSectionType,
  kComingSoonGameType,
  type QuickPlayEventsSection,
} from '../stores/QuickPlayEventsUIStore';
import { QuickPlayEventListCell } from './QuickPlayEventListCell';
import { QuickPlayEventsSubHeader } from './QuickPlayEventsSubHeader';
import { useFreshLeaderboard } from './useFreshLeaderboard';
import { QuickPlayEventListGameModeComingSoonCell, QuickPlayEventListGenericComingSoonCell } from './comingSoonCells';

/** In milliseconds: when the cards have come up, and how long the list waits for the explanation at most. */
const kCardsAreUp = 1.5 * kSecondInMillis;
const kPatience = 3 * kSecondInMillis;

/** Explains tickets at the second visit: the first one begins with an introduction. True while that is on its way: the cards stand still for it. */
function useTicketExplanation(): boolean {
  const [isComing, setComing] = useState(false);
  useFocusEffect(
    useCallback(() => {
      const store = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
      const { isFirstVisit } = store;
      store.isFirstVisit = false;
      if (isFirstVisit || store.hasSeenTicketTimerFTUEOverlay || !store.includeInEventsTab) return undefined;
      setComing(true);
      const end = () => setComing(false);
      const explain = () => void store.showTicketTimerFTUEOverlay(QPEFeatureTaxonomy.eventLobby).finally(end);
      const timers = [setTimeout(explain, kCardsAreUp), setTimeout(end, kPatience)];
      return () => {
        for (const timer of timers) clearTimeout(timer);
        end();
      };
    }, []),
  );
  return isComing;
}

/** The games of quick play, and what comes next. Where there is room they stand side by side. */
export const QuickPlayEventsList = observer(function QuickPlayEventsList() {
  const { findRunningGames, sections } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  useFocusEffect(findRunningGames);
  const isLocked = useTicketExplanation();
  useFreshLeaderboard();
  return (
    <ScrollView scrollEnabled={!isLocked} contentContainerStyle={styles.list}>
      <QuickPlayEventsSubHeader />
      <View style={styles.cards}>
        {sections.map((section, index) => (
          <View key={keyOf(section)} style={styles.place}>
            <Arriving index={index}>
              <Section section={section} />
            </Arriving>
          </View>
        ))}
      </View>
    </ScrollView>
  );
});

const keyOf = (section: QuickPlayEventsSection): string =>
  section.sectionType === IQuickPlayEventsSectionType.Game ? section.quickPlayGameModel.gameType : section.sectionType;

/** A card that is drawn again does not come up again. */
const Arriving = ({ index, children }: { index: number; children: ReactNode }) => {
  const [hasArrived, setArrived] = useState(false);
  return hasArrived ? (
    children
  ) : (
    <InGameEventsAnimatedCellContainer index={index} onCompletion={() => setArrived(true)}>
      {children}
    </InGameEventsAnimatedCellContainer>
  );
};

const Section = observer(function Section({ section }: { section: QuickPlayEventsSection }) {
  const quickPlayEventsStore = DependencyContainer.get(DomainStoreTypes.QuickPlayEvents);
  if (section.sectionType === IQuickPlayEventsSectionType.Game)
    return <QuickPlayEventListCell game={section.quickPlayGameModel} />;
  const isAnnounced = quickPlayEventsStore.minigameOrder.includes(kComingSoonGameType);
  return isAnnounced && !quickPlayEventsStore.isGameTypeEnabled(kComingSoonGameType) ? (
    <QuickPlayEventListGameModeComingSoonCell />
  ) : (
    <QuickPlayEventListGenericComingSoonCell />
  );
});

const kNarrowestCard = 280;

const styles = StyleSheet.create({
  list: {
    gap: spacing.scale[3],
    padding: spacing.listSide,
    paddingTop: 16,
    paddingBottom: 24 + DeviceInfoService.safeArea().bottom,
  },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.scale[3] },
  place: { flexGrow: 1, flexBasis: kNarrowestCard },
});
