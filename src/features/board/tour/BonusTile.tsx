/*
 * Draws one bonus square as a stretched picture with its short label in the middle. The type picks
 * the picture, the label's colour and its text, so a new type needs an entry for each of them.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { board, FontNames } from '@/ui/theme/tokens';
import { bonusTileLabel, BonusTileType } from './bonusTileLabels';

const pictures = {
  [BonusTileType.DoubleLetter]: Images.tile_dl,
  [BonusTileType.DoubleWord]: Images.tile_dw,
  [BonusTileType.TripleLetter]: Images.tile_tl,
  [BonusTileType.TripleWord]: Images.tile_tw,
};

interface BonusTileProps {
  tileType: BonusTileType;
  /**
   * In points and not scaled by the system's text size, so the caller must fit it to the square.
   */
  fontSize: number;
  /**
   * Carries the width and height: the tile sets none itself.
   */
  style?: StyleProp<ViewStyle>;
}

/** A bonus square as it lies on the board. */
export const BonusTile = observer(({ tileType, fontSize, style }: BonusTileProps) => (
  <ImageBackground source={pictures[tileType]} resizeMode="stretch" style={[styles.tile, style]}>
    <Text allowFontScaling={false} style={[styles.label, { fontSize, color: board[tileType].label }]}>
      {bonusTileLabel(tileType)}
    </Text>
  </ImageBackground>
));

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: FontNames.museo700 },
});
