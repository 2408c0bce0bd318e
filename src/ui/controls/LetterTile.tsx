import { StyleSheet, Text } from 'react-native';
import { StyleCache } from '../theme/StyleCache';
import { FontNames, MainColors, tileProportions, tiles } from '../theme/tokens';
import { Piece } from './Piece';

/** A tile of the game. Inside a touchable it sinks while it is pressed. */
export const LetterTile = ({ letter, side }: { letter: string; side: number }) => {
  const styles = styleCache.getOrCreateStyle(side);
  return (
    <Piece
      face={[tiles.own.top, tiles.own.bottom]}
      back={tiles.own.back}
      depth={side * tileProportions.back}
      radius={side * tileProportions.radius}
      light={0.9}
      style={styles.tile}
    >
      <Text allowFontScaling={false} style={styles.letter}>
        {letter}
      </Text>
    </Piece>
  );
};

const styleCache = new StyleCache((side: number) =>
  StyleSheet.create({
    tile: { width: side, height: side },
    letter: { fontFamily: FontNames.tile, fontSize: side * tileProportions.letterSize, color: MainColors.tileLetter },
  }),
);
