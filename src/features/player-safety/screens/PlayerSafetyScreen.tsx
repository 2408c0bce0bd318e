/*
 * Shows one player's avatar and name above the cards with safety actions and chat. The player's id
 * comes from the route or, failing that, from the board as it was when the screen first rendered;
 * `usePlayer` turns it into a user. Until there is a user the screen shows a loading page or a
 * note that there is no player, and afterwards `AboutPlayer` takes over and waits for the
 * conversation store.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { NoPlayer, usePlayer } from '@/features/profile';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { HeroStrip } from '@/ui/headers/HeroStrip';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, ElevationStyles, FontNames, NeutralColors, spacing } from '@/ui/theme/tokens';
import { ChatCard } from './ChatCard';
import { SafetyActions } from './SafetyActions';
import { useHiddenBanner } from './useHiddenBanner';

/**
 * Uses `find` and optional steps throughout, since there may be no board, no game on it or no
 * opponent yet; the answer is then undefined.
 */
const opponentOnBoard = () => DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame?.opponent?.id;

/** All that a player can do about one opponent: whom the route names, or who is on the board. */
export default observer(function PlayerSafetyScreen() {
  const { userId } = (useRoute().params ?? {}) as { readonly userId?: number };
  // Beside a tablet's board another game may open meanwhile.
  const [onBoard] = useState(opponentOnBoard);
  // The route wins over the board: with 5 in the route and 9 on the board, player 5 is shown. With
  // neither, the id is 0. `Number` also accepts an id that arrives as text.
  const { user, isLoading, hasFailed, tryAgain } = usePlayer(Number(userId ?? onBoard ?? 0));
  useHiddenBanner(NavigationRouteName.PlayerSafety);
  // A user who is already there is shown even while loading goes on or after it failed. Only
  // without one do the two flags matter, and trying again is offered only after a failure.
  if (user) return <AboutPlayer user={user} />;
  return (
    <ScreenBackground>
      {isLoading ? <LoadingPage animateSpinner={false} /> : <NoPlayer onTryAgain={hasFailed ? tryAgain : undefined} />}
    </ScreenBackground>
  );
});

/**
 * Apart from the screen so that the conversation store is asked only once there is a user. The
 * cards wait for `initialized`, as mute state and message count both come from that store.
 */
const AboutPlayer = observer(function AboutPlayer({ user }: { readonly user: UserModel }) {
  const { initialized } = DependencyContainer.get(DomainStoreTypes.Conversation);
  return (
    <ScreenWithLoadingSpinner name="PlayerSafetyScreen" isLoading={!initialized} delay={500}>
      <ScrollView>
        <HeroStrip style={styles.head}>
          <Avatar user={user} size={AvatarSize.Large} />
          <FittingText role="heading" numberOfLines={1} minimumFontScale={0.5} style={styles.name}>
            {user.displayName}
          </FittingText>
        </HeroStrip>
        <View style={styles.cards}>
          <SafetyActions user={user} />
          <ChatCard user={user} />
        </View>
        <BottomSafeAreaSpacerView />
      </ScrollView>
    </ScreenWithLoadingSpinner>
  );
});

/** How far the first card reaches up into the head. */
const kOverlap = 16;

/**
 * The margins work together: the cards move up by 16 + 14 = 30, and the first card's own top
 * margin of 14 brings it down again, so it reaches 16 into the head. The head's bottom padding of
 * 30 leaves 14 between its contents and that card.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingTop: 8,
    paddingBottom: 14 + kOverlap,
  },
  name: { flexShrink: 1, fontFamily: FontNames.museo900, fontSize: 27, lineHeight: 34, color: NeutralColors.white },
  /** Over the head and its shadow. */
  cards: {
    ...ElevationStyles.overlay,
    marginTop: -kOverlap - 14,
    paddingHorizontal: spacing.listSide,
    paddingBottom: 24,
  },
});
