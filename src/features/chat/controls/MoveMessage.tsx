import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { MoveModel } from '@/features/games';
import { TileWord } from '@/ui/controls/TileWord';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { chatColours } from './chatColours';

const kTile = 24;
const kWidest = 268;

/** The tiles with which the mover plays this game. */
function useTilesetId({ game_id, user_id }: MoveModel, isOwn: boolean): string {
  const game = DependencyContainer.get(DomainStoreTypes.Game).getGame(game_id);
  const user = DependencyContainer.get(DomainStoreTypes.User).getUser(user_id);
  const equipped = isOwn && DependencyContainer.find(DomainStoreTypes.CustomTiles)?.equippedTilesetId;
  return String(
    (isOwn ? game?.localPlayerTileset : game?.opponentTileset) || equipped || user?.custom_tileset_id || '',
  );
}

/** The words of a move, as they lay on the board. The points belong to all of them and stand on the first. */
export const MoveMessage = observer(function MoveMessage({ move, isOwn }: { move: MoveModel; isOwn: boolean }) {
  const name = DependencyContainer.get(DomainStoreTypes.User).getUser(move.user_id)?.displayName ?? '';
  const title = isOwn ? loc('chat_view_own_move_message_text') : sprintf(loc('chat_view_move_message_text'), name);
  const tilesetId = useTilesetId(move, isOwn);
  return (
    <View style={[styles.row, isOwn && styles.ownRow]}>
      <Text style={[styles.name, isOwn && styles.ownName]}>{title}</Text>
      <View style={styles.words}>
        {move.words?.map((word, place) => (
          <View key={place} style={styles.word}>
            <TileWord
              word={word}
              tileSize={kTile}
              maxWidth={kWidest}
              score={place === 0 ? move.points : undefined}
              scoreFontSize={10}
              tilesetId={tilesetId}
            />
          </View>
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 9,
    rowGap: 8,
    marginTop: 14,
    marginBottom: 4,
  },
  ownRow: { justifyContent: 'flex-end', paddingRight: 10 },
  name: { fontFamily: FontNames.museo500, fontSize: 15, color: chatColours.name },
  ownName: { color: NeutralColors.quillInk },
  words: { gap: 7 },
  word: { flexDirection: 'row' },
});
