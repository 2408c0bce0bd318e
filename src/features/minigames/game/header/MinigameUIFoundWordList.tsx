import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { foundWordRows, kRowGap, kWordGap, kWordsSide, letterSizeOf } from './foundWordRows';
import { MinigameUIFoundWord } from './MinigameUIFoundWord';

interface MinigameUIFoundWordListProps {
  game: MinigameEventsGameModel;
  minigameEvent: MinigameEvent;
  /** A tour is at its last step: found words belong to it. */
  inFtue: boolean;
  ignoreFade?: boolean;
}

/** The hidden words: letters take their places as they are found. */
export const MinigameUIFoundWordList = observer(function MinigameUIFoundWordList({
  game,
  ignoreFade = false,
  inFtue,
  minigameEvent,
}: MinigameUIFoundWordListProps) {
  const size = letterSizeOf(game, useWindowDimensions().width);
  return (
    <View style={styles.rows}>
      {foundWordRows(Object.keys(game.words)).map(row => (
        <View key={row.join()} style={styles.row}>
          {row.map(word => (
            <MinigameUIFoundWord
              key={`${game.id} ${word}`}
              word={word}
              indices={game.words[word]!}
              game={game}
              minigameEvent={minigameEvent}
              inFtue={inFtue}
              ignoreFade={ignoreFade}
              size={size}
            />
          ))}
        </View>
      ))}
    </View>
  );
});

export const MinigameUIFoundWordListWithTooltip = withTooltip(MinigameUIFoundWordList);

const styles = StyleSheet.create({
  rows: { gap: kRowGap, paddingHorizontal: kWordsSide },
  row: { flexDirection: 'row', justifyContent: 'center', gap: kWordGap },
});
