import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { GameProps } from '@/features/games-list';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { findSoloGame } from '../stores/findSoloGame';
import { SoloChallengeTierProgressBar } from './SoloChallengeTierProgressBar';

/** What a ladder's running game is for. Bots that are beaten bring no box any more. */
export default observer(function TierOfGame({ game }: GameProps) {
  const isNarrow = useIsNarrow();
  const played = findSoloGame(game.id);
  // What it says there of one more move needs the room.
  const isTight = isNarrow && game.isWaitingForDesperateBuyDecision;
  if (!played || played.goal.completed || isTight) return null;
  return (
    <SoloChallengeTierProgressBar
      abbreviated
      goal={played.goal}
      ladder={played.ladder}
      style={isNarrow ? styles.narrow : styles.bar}
    />
  );
});

const styles = StyleSheet.create({ bar: { width: 98 }, narrow: { width: 76 } });
