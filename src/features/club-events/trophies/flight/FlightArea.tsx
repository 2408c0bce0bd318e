import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { TrophySourcesType } from '@/features/clubs';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { tabletLayout } from '@/ui/dialog/tabletLayout';

/** A tablet's board has games beside it, and may not be what the app calls its screen. */
const ofGames: ReadonlySet<TrophySourcesType> = new Set([
  TrophySourcesType.TrophySourceClassicGameCumulativeScore,
  TrophySourcesType.TrophySourceClassicEndOfGame,
  TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot,
]);

interface FlightAreaProps {
  sourceType: TrophySourcesType;
  children: ReactNode;
}

/** What the trophies cross: the board or the whole screen. On a tablet held sideways the ladder stands in its side panel. */
export function FlightArea({ sourceType, children }: FlightAreaProps) {
  const [isOnBoard] = useState(
    () =>
      ofGames.has(sourceType) ||
      DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.Gameboard,
  );
  const isOnLadder = sourceType === TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars;
  if (tabletLayout() && !isOnBoard && !isOnLadder) return <View style={styles.screen}>{children}</View>;
  const blockerType = isOnLadder ? BlockerType.SidePanel : BlockerType.None;
  return (
    <DialogGameboardContainer blockerType={blockerType} style={styles.clipped}>
      {children}
    </DialogGameboardContainer>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  clipped: { overflow: 'hidden' },
});
