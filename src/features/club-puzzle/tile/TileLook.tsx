/*
 * Draws a single layer of a tile: background, letter, sign and score. The state picks a look,
 * which gives the ink for all texts and the sign as well as the picture or the gradient behind
 * them. All measures grow with the size, so one set of proportions serves every board. The
 * component keeps no state and animates nothing. Layers are placed absolutely, so that two of them
 * can lie on top of each other while a tile turns over.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { Gradient } from '@/ui/layout/Gradient';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors, tileProportions } from '@/ui/theme/tokens';
import { GuildsDailyPuzzleColors as colours, PuzzleSurfaceColors } from '../featureColours';
import { GuildsDailyPuzzleMoveLetterState } from '../models/puzzleNames';
import { LetterSign } from './LetterSign';

/** At this size a tile's texts have their own. */
export const kOriginalTileSize = 42;

const { Correct, CurrentGuess, IncorrectPosition, NotFound } = GuildsDailyPuzzleMoveLetterState;

/** As a share of the tile. */
const kSignShare = 0.27;

/**
 * Goes with three colours of which the last two are the same: the shade changes within the first
 * fifth and is even from there on.
 */
const kGradientStops = [0, 0.2, 1];

/**
 * Shared by the looks without a fill of their own, so an empty, a typed and a missing letter look
 * the same behind the letter when gradients are drawn.
 */
const faint = { fill: PuzzleSurfaceColors.notFoundFill, gradient: PuzzleSurfaceColors.notFoundGradient };
const nothing = { picture: undefined, ink: NeutralColors.quillInk, ...faint };
const looks = {
  [CurrentGuess]: {
    picture: Images.image_purple_tile_clubsdailypuzzle,
    ink: colours.currentGuessFontColor,
    ...faint,
  },
  [NotFound]: {
    picture: Images.image_light_purple_tile_clubsdailypuzzle,
    ink: colours.incorrectGuessFontColor,
    ...faint,
  },
  [IncorrectPosition]: {
    picture: Images.image_yellow_tile_clubsdailypuzzle,
    ink: NeutralColors.quillInk,
    fill: colours.tileIncorrectPositionColorBackground,
    gradient: colours.tileIncorrectPositionColorGradient,
  },
  [Correct]: {
    picture: Images.image_green_tile_clubsdailypuzzle,
    ink: NeutralColors.white,
    fill: colours.tileCorrectColorBackground,
    gradient: colours.tileCorrectColorGradient,
  },
};

interface TileLookProps {
  letter: string;
  size: number;
  state: GuildsDailyPuzzleMoveLetterState | undefined;
  /** 0 for none. */
  score: number;
  /**
   * Affects the picture only. With renderGradientBackground the gradient is drawn all the same.
   */
  hideBackgroundImage?: boolean | undefined;
  /** For devices on which many pictures are slow. */
  renderGradientBackground?: boolean | undefined;
}

/** One layer of a tile: what is known of its letter. */
export function TileLook({ hideBackgroundImage, letter, renderGradientBackground, score, size, state }: TileLookProps) {
  // An empty tile has no picture, but it still gets the faint fill in the gradient version.
  const look = state ? looks[state] : nothing;
  // The styles depend on whether there is a score, not on its value, so a size needs two sets at
  // most.
  const styles = styleCache.getOrCreateStyle(size, score > 0);
  const color = { color: look.ink };
  return (
    <View style={styles.layer}>
      {renderGradientBackground ? (
        <View style={[styles.fill, { backgroundColor: look.fill }]}>
          <Gradient
            colors={[look.gradient[0]!, look.gradient[1]!, look.gradient[1]!]}
            locations={kGradientStops}
            style={styles.gradient}
          />
        </View>
      ) : (
        look.picture && !hideBackgroundImage && <Image source={look.picture} style={styles.picture} />
      )}
      <Text allowFontScaling={false} style={[styles.letter, color]}>
        {letter}
      </Text>
      <LetterSign state={state} size={size * kSignShare} colour={look.ink} style={styles.sign} />
      {score > 0 && (
        <Text allowFontScaling={false} style={[styles.score, color]}>
          {score}
        </Text>
      )}
    </View>
  );
}

/**
 * At size 63 the scale is 1.5: the letter is set in 45 and the score in 13.5. With a score the
 * letter gets a right margin of 6, which moves it 3 to the left, since it is centred together with
 * its margin.
 */
const styleCache = new StyleCache((size: number, hasScore: boolean) => {
  const scale = size / kOriginalTileSize;
  return StyleSheet.create({
    layer: { position: 'absolute', width: size, height: size, alignItems: 'center', justifyContent: 'center' },
    /** Its back hangs below the square. */
    picture: { position: 'absolute', top: 0, left: 0, width: size, height: size * (1 + tileProportions.back) },
    fill: {
      ...StyleSheet.absoluteFill,
      borderRadius: size * tileProportions.radius,
      overflow: 'hidden',
    },
    gradient: { width: size, height: size * 1.1 },
    letter: {
      fontFamily: FontNames.tile,
      fontSize: 30 * scale,
      lineHeight: 36 * scale,
      marginRight: hasScore ? 4 * scale : 0,
      textAlign: 'center',
    },
    sign: { position: 'absolute', top: 3 * scale, right: 4 * scale },
    score: {
      position: 'absolute',
      right: 4 * scale,
      bottom: 2 * scale,
      fontFamily: FontNames.tile,
      fontSize: 9 * scale,
      lineHeight: 11 * scale,
    },
  });
});
