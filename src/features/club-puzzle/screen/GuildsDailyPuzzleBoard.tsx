/*
 * Draws the grid of guesses from the game model. The root view is measured first; boardGeometry
 * turns that height and the width into sizes, and these feed both style caches and all the parts.
 * Row bonuses stand to the left of the squares, the letter tiles lie in a second layer over them,
 * and a won game gets the found word on top. A parent starts the celebration through the ref,
 * which useWinningWord connects to that word and to the bonus of its row.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { loc } from '@/core/text/loc';
import { easings } from '@/ui/animation/easings';
import { AnimatedImageBackground } from '@/ui/pictures/animatedComponents';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames } from '@/ui/theme/tokens';
import { PuzzleSurfaceColors as colours } from '../featureColours';
import type { GuildsDailyPuzzleGameModel } from '../models/GuildsDailyPuzzleGameModel';
import { GuildsDailyPuzzleGameState } from '../models/puzzleNames';
import { GuildsDailyPuzzleUtils } from '../models/GuildsDailyPuzzleUtils';
import { GuildsDailyPuzzleTile } from '../tile/GuildsDailyPuzzleTile';
import { RowBonusLabel } from '../tile/RowBonusLabel';
import { spokenRow } from '../tile/spokenGuess';
import { boardGeometry, kBonusWidth } from './boardGeometry';
import { GuildsDailyPuzzleBonusSpace } from './GuildsDailyPuzzleBonusSpace';
import { GuildsDailyPuzzleWinningWord, type WinningWordHandle } from './GuildsDailyPuzzleWinningWord';

export interface PuzzleBoardHandle {
  /** The found word glows. Settles when it has been seen. */
  startWinningWordAnimation(): Promise<void>;
}

interface BoardProps {
  /**
   * Without a game, or while the game has no board, nothing is drawn.
   */
  readonly game: GuildsDailyPuzzleGameModel | undefined;
  /** What the board may take of the screen, in points. */
  readonly width?: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly ref?: Ref<PuzzleBoardHandle>;
}

/**
 * The bonus grows for 250 ms, rests for 500 and shrinks for 250, one second in all. The rest is
 * the delay of the second step.
 */
const kPulse = { peak: 1.3, up: 250, pause: 500, down: 250 };
/** Until the word is drawn. */
const kLook = 50;
/**
 * How long to wait for the word to be drawn: a second, looked at in steps of 50 ms, makes about
 * twenty looks.
 */
const kPatience = kSecondInMillis;

const range = (count: number) => Array.from({ length: count }, (_, index) => index);

/** Once the word is found it glows, while its row's bonus hops. */
function useWinningWord(ref: BoardProps['ref']) {
  // Kept in state so that each render hands the same value to the row's bonus, and an animation
  // under way is not lost.
  const [bonusScale] = useState(() => new Animated.Value(1));
  const winningWord = useRef<WinningWordHandle>(null);
  const step = (toValue: number, duration: number, delay = 0) =>
    Animated.timing(bonusScale, { toValue, duration, delay, easing: easings.inOutCubic, useNativeDriver: true });
  const startWinningWordAnimation = async () => {
    const start = Date.now();
    // The word is mounted by a render that follows the win, so its ref can still be empty when the
    // parent calls. Once patience runs out, the wait ends without it.
    while (!winningWord.current && TimeUtils.isRecent(start, kPatience)) await TimeUtils.sleep(kLook);
    // Started but not awaited, so the bonus moves alongside the word and not before it.
    Animated.sequence([step(kPulse.peak, kPulse.up), step(1, kPulse.down, kPulse.pause)]).start();
    // The promise settles with the word's own animation. If the word never came, there is nothing
    // to wait for and the caller still goes on.
    await winningWord.current?.startAnimation();
  };
  // Set from a hook that runs before the board can return null, so the parent has its handle even
  // while there is no board.
  useImperativeHandle(ref, () => ({ startWinningWordAnimation }));
  return { bonusScale, winningWord };
}

/** What a player has guessed, and the rows that are left. */
export const GuildsDailyPuzzleBoard = observer(function GuildsDailyPuzzleBoard({
  game,
  ref,
  style,
  width,
}: BoardProps) {
  const store = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const { puzzleLayout: layout } = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  const window = useWindowDimensions();
  // Stays 0 until the first layout, and nothing inside the root is drawn before that.
  const [height, setHeight] = useState(0);
  const { bonusScale, winningWord } = useWinningWord(ref);
  const board = game?.board;
  // All hooks have to stay above this return, as a board may be missing in one render and there in
  // the next.
  if (!board) return null;
  const { guesses, letters } = board;
  const sizes = boardGeometry({ width: width ?? window.width, height, letters, guesses, layout });
  const { tileSize, tileSpacing } = sizes;
  // Cached by the sizes passed in, so renders with the same measures share one style sheet.
  const styles = styleCache.getOrCreateStyle(tileSize, tileSpacing, sizes.titleHeaderHeight, sizes.titleFontSize);
  const frame = frames.getOrCreateStyle(sizes.adjustedHeight, sizes.adjustedWidth, sizes.verticalMargin);
  // Once the game is won, this is taken as the row of the found word, for its place and for its
  // score.
  const row = game.currentActiveRowIndex;
  // Puts the word exactly over its row. From the left come the bonus column, its two half margins
  // and the half margin of the first square, hence 1.5 spacings. With tiles of 50 and a spacing of
  // 4, row 2 starts at 2 * 54 + 2 = 110 from the top.
  const place = {
    left: tileSize * kBonusWidth + tileSpacing * 1.5,
    top: row * (tileSize + tileSpacing) + tileSpacing / 2,
  };
  // The root is there from the start, because its layout gives the height that everything inside
  // waits for. The ground comes before the frame, so it is painted beneath it.
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={[styles.root, style]}>
      {height > 0 && (
        <View>
          <View style={frame.ground} />
          <View style={frame.frame}>
            <View style={styles.header}>
              <FittingText numberOfLines={1} minimumFontScale={0.5} style={[styles.title, styles.bonusTitle]}>
                {loc('guilds_daily_puzzle_board_header_bonus')}
              </FittingText>
              <FittingText numberOfLines={1} minimumFontScale={0.5} style={[styles.title, styles.guessTitle]}>
                {loc('guilds_daily_puzzle_board_header_your_guess')}
              </FittingText>
            </View>
            <View style={styles.container}>
              <RowBonuses game={game} styles={styles} tileSize={tileSize} currentScale={bonusScale} />
              <Squares game={game} styles={styles} tileSize={tileSize} />
              {isWon(game) && (
                <GuildsDailyPuzzleWinningWord
                  ref={winningWord}
                  word={board.winningWord}
                  tileSize={tileSize}
                  tileSpacing={tileSpacing}
                  width={sizes.winningWordWidth}
                  score={store.getScoreForWordOnRowWithoutBonus(board.winningWord, row)}
                  style={place}
                />
              )}
            </View>
          </View>
        </View>
      )}
    </View>
  );
});

const isWon = ({ state }: GuildsDailyPuzzleGameModel): boolean => state === GuildsDailyPuzzleGameState.Win;

interface PartProps {
  readonly game: GuildsDailyPuzzleGameModel;
  readonly styles: ReturnType<typeof styleCache.getOrCreateStyle>;
  readonly tileSize: number;
}

/** What a word in each row is worth beyond its letters. Rows that are over are pale. */
const RowBonuses = observer(function RowBonuses({
  currentScale,
  game,
  styles,
  tileSize,
}: PartProps & { readonly currentScale: Animated.Value }) {
  // The defaults stand in for a missing board: no guesses means that no rows are drawn.
  const { bonus_word_tiles: bonuses = [], guesses = 0 } = game.board ?? {};
  const row = game.currentActiveRowIndex;
  return (
    <View aria-hidden>
      {range(guesses).map(index => {
        const source = GuildsDailyPuzzleUtils.bonusWordTileImageSource(bonuses[index]);
        // While playing, just the rows above the current one are over. After a win the later ones
        // are too: won in row 2 of 6, rows 0, 1, 3, 4 and 5 are pale.
        const isOver = index < row || (index > row && isWon(game));
        // The other rows get a plain 1, so the hop moves only the bonus of the current row.
        const scale = index === row ? currentScale : 1;
        // A row without a bonus keeps its place, or all below would move up.
        return source ? (
          <AnimatedImageBackground
            key={index}
            source={source}
            resizeMode="contain"
            style={[styles.bonus, { opacity: isOver ? 0.5 : 1, transform: [{ scale }] }]}
          >
            <RowBonusLabel tile={bonuses[index]} width={tileSize * kBonusWidth} />
          </AnimatedImageBackground>
        ) : (
          <View key={index} style={styles.bonus} />
        );
      })}
    </View>
  );
});

/** The squares, and over them the letters that were guessed. */
const Squares = observer(function Squares({ game, styles, tileSize }: PartProps) {
  const { bonus_letter_tiles: bonuses = [], guesses = 0, letters = 0 } = game.board ?? {};
  // Both layers are built by this one function, which gives them the same rows and margins;
  // otherwise the letters would not lie on their squares. Tiles get their size from the style,
  // while the squares bring their own.
  const draw = (row: number, style: ViewStyle | undefined, square: (column: number) => ReactNode) => (
    <View key={row} aria-hidden style={styles.row}>
      {range(letters).map(column => (
        <View key={column} style={[styles.space, style]}>
          {square(column)}
        </View>
      ))}
    </View>
  );
  // A square with no bonus entry is drawn as 'None'. The tile layer fills the same area as the
  // squares, and only there is each row wrapped for speech.
  return (
    <View>
      {range(guesses).map(row =>
        draw(row, undefined, column => (
          <GuildsDailyPuzzleBonusSpace size={tileSize} bonusTile={bonuses[row]?.[column] ?? 'None'} />
        )),
      )}
      <View style={StyleSheet.absoluteFill}>
        {range(guesses).map(row => (
          <SpokenRow key={row} game={game} row={row}>
            {draw(row, styles.tile, column => (
              <GuildsDailyPuzzleTile size={tileSize} game={game} guessIndex={row} letterIndex={column} />
            ))}
          </SpokenRow>
        ))}
      </View>
    </View>
  );
});

interface SpokenRowProps extends Pick<PartProps, 'game'> {
  readonly row: number;
  readonly children: ReactNode;
}

/** Colours and letters are one thing to those who hear them. */
const SpokenRow = observer(function SpokenRow({ children, game, row }: SpokenRowProps) {
  // The row inside is hidden from screen readers, so this label speaks for all its tiles at once.
  return (
    <View accessible role="img" aria-label={spokenRow(game, row)}>
      {children}
    </View>
  );
});

/** How far the ground goes on beside the frame. */
const kGround = 6;

/**
 * The ground reaches 6 points beyond the frame at each side and 3 above and below. A frame of 300
 * by 400 with a margin of 10 gets a ground of 312 by 406, starting at 7.
 */
const frames = new StyleCache((height: number, width: number, marginVertical: number) =>
  StyleSheet.create({
    frame: { height, width, marginVertical },
    ground: {
      position: 'absolute',
      top: marginVertical - kGround / 2,
      left: -kGround,
      width: width + 2 * kGround,
      height: height + kGround,
      borderRadius: 20,
      backgroundColor: colours.frame,
      boxShadow: `inset 0 2px 0 ${colours.frameShade}`,
    },
  }),
);

/**
 * Squares and bonuses carry half a spacing on each side, so neighbours are one full spacing apart.
 * Bonuses are also as tall as tiles, which keeps both columns level. The place of the found word
 * is worked out from these margins and has to change with them.
 */
const styleCache = new StyleCache((size: number, spacing: number, titleHeight: number, fontSize: number) =>
  StyleSheet.create({
    root: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    header: { flexDirection: 'row', alignItems: 'center', height: titleHeight },
    title: { fontFamily: FontNames.museo500, fontSize, color: colours.frameText, textAlign: 'center' },
    bonusTitle: { marginLeft: spacing, width: size * kBonusWidth },
    guessTitle: { flex: 1, marginLeft: spacing },
    container: { flexDirection: 'row', margin: spacing / 2 },
    bonus: { width: size * kBonusWidth, height: size, margin: spacing / 2 },
    row: { flexDirection: 'row' },
    space: { margin: spacing / 2 },
    tile: { width: size, height: size },
  }),
);
