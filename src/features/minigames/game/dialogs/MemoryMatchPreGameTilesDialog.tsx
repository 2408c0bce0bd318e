/*
 * Draws one picture for each distinct letter on a memory board, with a checkmark and a paler look
 * for those already found, above the number of flips that remain. The letters, the found words and
 * the flips are read from the game model while rendering, so the observer follows them. The number
 * of letters sets the columns and so the width of the grid. The dialog changes nothing itself and
 * hands the button press to its caller.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventImageName } from '../../models/minigameNames';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { pairTileNameOf } from '../board/pairTileNameOf';
import { kTileBottomPaddingPercentage } from '../board/tileTimings';

export interface MemoryMatchPreGameTilesDialogProps {
  event: MinigameEvent;
  game: MinigameEventsGameModel;
  onContinuePressed: () => unknown;
}

const kTile = 58;
const kMargin = 2;

/**
 * Counts that fill rows of three; the next set holds those laid out in fours, and the rest get
 * five columns.
 */
const ofThree = new Set([3, 6, 9]);
const ofFour = new Set([4, 7, 8, 11, 12, 13, 14, 16]);

/**
 * Seven letters give 4 columns, so rows of 4 and 3, in a grid 4 * (58 + 2 * 2) = 248 wide. Ten
 * give 5 columns and two full rows.
 */
function columnsFor(count: number): number {
  if (ofThree.has(count)) return 3;
  return ofFour.has(count) ? 4 : 5;
}

/** Shows which pairs lie on a board, and which of them are found. */
export const MemoryMatchPreGameTilesDialog = observer(function MemoryMatchPreGameTilesDialog({
  event,
  game,
  onContinuePressed,
}: MemoryMatchPreGameTilesDialogProps) {
  const { getTilesetImageURL } = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  // In the order of their first tiles.
  const letters = [...new Set(Object.values(game.letterTiles))];
  // One string of all found words, so that includes() below finds a letter in whichever word it
  // belongs to.
  const found = Object.keys(game.wordsFound).join('');
  const count = game.memoryMatchRemainingFlips;
  const empty = event.getAssetSourceByKey(MinigameEventImageName.minigame_empty_tile);
  return (
    <StandardDialog
      debugBreadcrumbName="MemoryMatchPreGameTilesDialog"
      forceFlow
      title={sprintf(loc('minigame_events_memory_match_pre_game_dialog_title', { count }), count)}
      message={loc('minigame_events_memory_match_pre_game_dialog_subtitle')}
      middleContent={
        <View style={[styles.grid, { width: columnsFor(letters.length) * (kTile + 2 * kMargin) }]}>
          {letters.map(letter => {
            const isFound = found.includes(letter);
            return (
              <View key={letter} style={styles.tile}>
                <View style={isFound && styles.found}>
                  {empty && <RemoteImage uri={empty.uri} style={styles.empty} />}
                  <RemoteImage
                    uri={getTilesetImageURL(pairTileNameOf(game, { letter }))}
                    resizeMode="contain"
                    style={styles.pair}
                  />
                </View>
                {isFound && <Image source={Images.icon_checkmark_extra_small} style={styles.check} />}
              </View>
            );
          })}
        </View>
      }
      buttonText={loc('minigame_events_memory_match_pre_game_dialog_cta')}
      onPress={onContinuePressed}
    />
  );
});

/**
 * The picture takes this share of the tile: 46.4 of 58, with 5.8 left free on either side. It has
 * to stand above the styles, which read it as soon as the module loads.
 */
const kShare = 0.8;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center', justifyContent: 'center' },
  tile: { width: kTile, height: kTile, margin: kMargin },
  found: { opacity: 0.5 },
  empty: { width: kTile, height: kTile },
  pair: {
    position: 'absolute',
    left: (kTile * (1 - kShare)) / 2,
    bottom: kTile * kTileBottomPaddingPercentage + 4,
    width: kTile * kShare,
    height: kTile * kShare,
  },
  check: { position: 'absolute', top: -3, left: -3, width: 16, height: 16 },
});
