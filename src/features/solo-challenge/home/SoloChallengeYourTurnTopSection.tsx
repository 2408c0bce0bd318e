import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { botInGame, type GameProps } from '@/features/games-list';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, GameListColors } from '@/ui/theme/tokens';
import { SoloBotDifficultyImage } from '../controls/difficulty';
import { configOf } from '../models/goals';
import { findSoloGame } from '../stores/findSoloGame';

/** Against which bot a ladder's game is played, and how strong it is. */
export default observer(function SoloChallengeYourTurnTopSection({ game }: GameProps) {
  return (
    <View style={styles.row}>
      <FittingText numberOfLines={1} style={styles.name}>
        {botInGame.get()(game)?.displayName}
      </FittingText>
      <SoloBotDifficultyImage difficulty={configOf(findSoloGame(game.id)?.goal).difficulty} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  name: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 19,
    lineHeight: 23,
    color: GameListColors.playerName,
  },
});
