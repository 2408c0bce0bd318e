import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { slot } from '@/core/slots/slot';
import { getFastImageSourceWithWebCacheControl } from '../pictures/remoteSources';
import { StyleCache } from '../theme/StyleCache';
import { FontNames, MainColors, tileProportions, tiles } from '../theme/tokens';
import { Piece } from './Piece';

/** How the tiles of a style look: a picture with its back in it, and the colour of the letter. */
export interface TileStyle {
  readonly picture: string;
  readonly letterColour: string;
  /** The colour of the tile until its picture is there. */
  readonly plainColour?: string | undefined;
}

/** The look of a tile style by its id: nothing for the usual tiles. Tile styles register it. */
export const tileStyleOf = slot<(id: string) => TileStyle | undefined>('tileStyleOf', () => undefined);

interface LetterTileProps {
  letter: string;
  side: number;
  /** What a tile without a style is made of. */
  material?: keyof typeof tiles;
  tileStyle?: TileStyle | undefined;
}

/** A tile of the game. Inside a touchable it sinks while it is pressed, unless it has a style of its own. */
export const LetterTile = memo(function LetterTile({ letter, side, material = 'own', tileStyle }: LetterTileProps) {
  const styles = styleCache.getOrCreateStyle(side);
  if (tileStyle) {
    return (
      <View style={[styles.tile, styles.styled, { backgroundColor: tileStyle.plainColour }]}>
        <Image source={getFastImageSourceWithWebCacheControl({ uri: tileStyle.picture })} style={styles.picture} />
        <Text allowFontScaling={false} style={[styles.letter, { color: tileStyle.letterColour }]}>
          {letter}
        </Text>
      </View>
    );
  }
  const { top, bottom, back, letter: color } = tiles[material];
  return (
    <Piece
      face={[top, bottom]}
      back={back}
      depth={side * tileProportions.back}
      radius={side * tileProportions.radius}
      light={0.9}
      style={styles.tile}
    >
      <Text allowFontScaling={false} style={[styles.letter, { color }]}>
        {letter}
      </Text>
    </Piece>
  );
});

const styleCache = new StyleCache((side: number) =>
  StyleSheet.create({
    tile: { width: side, height: side },
    styled: { alignItems: 'center', justifyContent: 'center', borderRadius: side * tileProportions.radius },
    picture: { position: 'absolute', top: 0, left: 0, width: side, height: side * (1 + tileProportions.back) },
    letter: { fontFamily: FontNames.tile, fontSize: side * tileProportions.letterSize, color: MainColors.tileLetter },
  }),
);
