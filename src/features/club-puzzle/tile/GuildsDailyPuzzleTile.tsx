import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { StyleCache } from '@/ui/theme/StyleCache';
import type { GuildsDailyPuzzleGameModel } from '../models/GuildsDailyPuzzleGameModel';
import { type GuildsDailyPuzzleMoveLetterState, WordValidityState } from '../models/puzzleNames';
import { GuildsDailyPuzzleWordStateWidget, type WordStateWidgetHandle } from './GuildsDailyPuzzleWordStateWidget';
import { TileLife } from './TileLife';
import { TileLook } from './TileLook';

export { kOriginalTileSize } from './TileLook';

interface LookProps {
  readonly size: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly hideBackgroundImage?: boolean;
  readonly hideLetterScore?: boolean;
  readonly renderGradientBackground?: boolean;
}

interface FixedTileProps extends LookProps {
  readonly letter: string;
  readonly letterState: GuildsDailyPuzzleMoveLetterState | undefined;
}

interface BoardTileProps extends LookProps {
  readonly game: GuildsDailyPuzzleGameModel;
  /** The row, and the place in it. */
  readonly guessIndex: number;
  readonly letterIndex: number;
}

/** A letter of the puzzle: one that is given, or a place on the board with all that happens there. */
export const GuildsDailyPuzzleTile = (props: FixedTileProps | BoardTileProps) =>
  'game' in props ? <BoardTile {...props} /> : <FixedTile {...props} />;

const FixedTile = observer(function FixedTile({
  hideLetterScore,
  letter,
  letterState,
  style,
  ...look
}: FixedTileProps) {
  const { getScoreForLetter } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const { root } = styleCache.getOrCreateStyle(look.size);
  return (
    <View style={[root, style]}>
      <TileLook {...look} letter={letter} state={letterState} score={hideLetterScore ? 0 : getScoreForLetter(letter)} />
    </View>
  );
});

const BoardTile = observer(function BoardTile(props: BoardTileProps) {
  const { game, guessIndex, hideLetterScore, letterIndex, style, ...look } = props;
  const { getScoreForLetter } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const [life] = useState(() => new TileLife(game, guessIndex, letterIndex));
  const widget = useRef<WordStateWidgetHandle>(null);
  useLayoutEffect(() => life.follow(game), [life, game]);
  useEffect(() => life.begin(), [life]);
  const { computedLetterState, isCurrentGuessRow, isLast, isRevealing, letter, letterState } = life;
  useEffect(() => {
    if (isRevealing) widget.current?.startFadeOutAnimation();
  }, [isRevealing]);
  if (!letter) return null;
  const { root, sign } = styleCache.getOrCreateStyle(look.size);
  const shown = { ...look, letter, score: hideLetterScore ? 0 : getScoreForLetter(letter) };
  return (
    <Animated.View style={[root, style, { transform: [{ scale: life.scale }] }]}>
      <TileLook {...shown} state={letterState ?? computedLetterState} />
      {isRevealing && (
        <Animated.View style={[root, { opacity: life.nextOpacity }]}>
          <TileLook {...shown} state={computedLetterState} />
        </Animated.View>
      )}
      {isLast && (isCurrentGuessRow || isRevealing) && (
        <GuildsDailyPuzzleWordStateWidget
          ref={widget}
          size={look.size * kSignShare}
          style={sign}
          validityState={isRevealing ? WordValidityState.Valid : undefined}
        />
      )}
    </Animated.View>
  );
});

/** As a share of the tile. */
const kSignShare = 0.52;

const styleCache = new StyleCache((size: number) =>
  StyleSheet.create({
    root: { width: size, height: size, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
    sign: { position: 'absolute', top: -size * 0.18, right: -size * 0.16, zIndex: 1 },
  }),
);
