import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { Bubble } from '@/ui/controls/Bubble';
import { LetterTile } from '@/ui/controls/LetterTile';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { spacing } from '@/ui/theme/tokens';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import '../texts/powerUpTexts';

export interface TileBoostIntroductionProps {
  numTiles: number;
  pointsPerTile: number;
}

/** By this answer the board knows that the player has just seen it. */
const kShown = 'shown';

const kArt = 90;
const kTile = 40;

/** Shows on a word what a tile boost does. Players see it once, on any of their devices. */
export default observer(function TileBoostIntroduction({ numTiles, pointsPerTile }: TileBoostIntroductionProps) {
  const tileBoostStore = DependencyContainer.get(DomainStoreTypes.TileBoost);
  const dialogController = useDialogController();
  useMountEffect(() => {
    tileBoostStore.markIntroduced();
    dialogController?.setResult(kShown);
  });
  return (
    <StandardDialog
      title={loc('tile_boost_introduction_title')}
      message={sprintf(loc('tile_boost_introduction_message'), pointsPerTile, numTiles)}
      topOverflowContentHeight={kArt}
      topOverflowContent={
        <DynamicThumbnail assetUrl={kStoreTileBoostPowerupProductId} context="MysteryBoxRewards" style={styles.art} />
      }
      middleContent={<Sample word={loc('tile_boost_introduction_word')} {...{ numTiles, pointsPerTile }} />}
      buttonText={loc('tile_boost_introduction_button')}
    />
  );
});

const Sample = ({ word, numTiles, pointsPerTile }: TileBoostIntroductionProps & { word: string }) => (
  <View accessible role="img" aria-label={word} style={styles.word}>
    {Array.from(word, (letter, place) => (
      <View key={place}>
        <LetterTile letter={letter} side={kTile} material={place < numTiles ? 'lastPlayed' : 'own'} />
        {place < numTiles && <Bubble value={`+${pointsPerTile}`} fontSize={13} style={styles.bonus} />}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  art: { width: kArt, height: kArt },
  word: { flexDirection: 'row', justifyContent: 'center', gap: 4, paddingVertical: spacing.scale[3] },
  bonus: { position: 'absolute', top: -12, right: -8 },
});
