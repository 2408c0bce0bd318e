/*
 * Opens the case of the player named in the route and shows either their badges or the page for an
 * empty case. Each time the screen gains focus the store is told to open that player, and a
 * loading page covers the screen until this first settles. After that everything drawn comes from
 * the store, so badges that arrive later appear by themselves. The carousel of challenges is shown
 * only in the player's own case.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { type ChallengeModel, showWeeklyChallenge } from '@/features/challenges';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import '../texts/badgeTexts';
import BadgeCaseChallengeCarousel from './BadgeCaseChallengeCarousel';
import { BadgeCaseCell } from './BadgeCaseCell';
import { BadgeCaseEmptyState } from './BadgeCaseEmptyState';
import { BadgeCaseFilterSelect } from './BadgeCaseFilterSelect';
import { BadgeCaseListHeader } from './BadgeCaseListHeader';
import { kBadgeColumns } from './BadgeCaseScreenStore';
import { BadgeCaseTaxonomy } from './BadgeCaseTaxonomy';
import { CaseBottom, caseRowStyle } from './caseFrame';

/** In milliseconds. What is known already needs no loading page. */
const kDelay = 500;

/** The native part knows no other name. */
type Params = { readonly userId?: number; readonly userIdFromBridge?: number } | undefined;

/**
 * Tells whether the case has been opened once. It stays true, so coming back to the screen opens
 * the case again without a loading page.
 */
function useCaseOf(userId: number): boolean {
  const [isLoaded, setLoaded] = useState(false);
  // useFocusEffect runs anew whenever it gets another function. Without useCallback each render
  // would open the case again.
  useFocusEffect(
    useCallback(() => {
      // Leaving before the store has answered must not set the state of a screen that is out of
      // focus. The next focus opens the case again and gets its own flag.
      let isHere = true;
      const store = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
      void store.open(userId).then(() => isHere && setLoaded(true));
      return () => {
        isHere = false;
        // What has come meanwhile is seen, too.
        if (store.isLoggedInUser) store.markDialogShown();
      };
    }, [userId]),
  );
  return isLoaded;
}

/**
 * The carousel holds weekly, solo and doober challenges, so what is left for the last branch is
 * the solo one.
 */
function openChallenge({ type }: ChallengeModel): void {
  BadgeCaseTaxonomy.onBadgeCaseCarouselClicked(type);
  if (type === ChallengeType.Weekly) void showWeeklyChallenge();
  else if (type === ChallengeType.DooberEvent) {
    void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.DooberEvent });
  } else DependencyContainer.get(ScreenStoreTypes.SoloChallenge).navigateToLadder();
}

/** A player's badges. */
export default observer(function BadgeCaseScreen() {
  const { userId, userIdFromBridge } = (useRoute().params as Params) ?? {};
  const isLoaded = useCaseOf(userId ?? userIdFromBridge ?? 0);
  // showEmptyCase looks at all of the player's badges and not at the chosen filter. A filter
  // without a match therefore keeps the tabs and shows free places.
  const { isLoggedInUser, showEmptyCase } = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
  return (
    <ScreenWithLoadingSpinner name="BadgeCaseScreen" isLoading={!isLoaded} delay={kDelay}>
      {showEmptyCase ? (
        <>
          {isLoggedInUser && <BadgeCaseChallengeCarousel onPress={openChallenge} />}
          <BadgeCaseEmptyState />
        </>
      ) : (
        <>
          <BadgeCaseFilterSelect />
          <Badges />
        </>
      )}
    </ScreenWithLoadingSpinner>
  );
});

/**
 * Rows have no gaps because the store pads its list: 13 badges need 5 rows of 3, so 2 nulls are
 * added to make 15. Nulls have no id and take their key from their index.
 */
const Badges = observer(function Badges() {
  const { isLoggedInUser, selectedBadges, selectedBadgesSize } = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
  return (
    <FlatList
      data={selectedBadges}
      numColumns={kBadgeColumns}
      initialNumToRender={6}
      windowSize={6}
      keyExtractor={(item, index) => (item ? String(item.badge_id) : `null_${index}`)}
      renderItem={({ index, item }) => <BadgeCaseCell item={item} index={index} />}
      ListHeaderComponent={
        <>
          {isLoggedInUser && <BadgeCaseChallengeCarousel onPress={openChallenge} />}
          <BadgeCaseListHeader numOfBadges={selectedBadgesSize} />
        </>
      }
      ListFooterComponent={CaseBottom}
      columnWrapperStyle={caseRowStyle}
      contentContainerStyle={styles.middle}
    />
  );
});

const styles = StyleSheet.create({ middle: { width: '100%', maxWidth: 560, alignSelf: 'center' } });
