/*
 * Draws one hidden word as a row of letter places that fill as their tiles are pressed, and lays a
 * band with a check over them once none is missing. The component derives completion from the game
 * on each render, and `useCompletion` reacts when it changes. `WordMotion` holds the opacities and
 * positions that both share. A celebration runs once, holds ads back meanwhile and announces at
 * its end what may come next, a tooltip in a first use or a chance for an ad.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { Sound } from '@/core/sound/Sound';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { MinigameEventsWordHuntColors } from '../../featureColours';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventTheme } from '../../models/minigameNames';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardColors } from '../featureColours';
import { MinigameEventsAdSurfacingPointEvent } from '../stores/MinigameEventsGameUIStore';
import { kLetterGap, kLetterHeight } from './foundWordRows';
import { WordMotion } from './WordMotion';

interface MinigameUIFoundWordProps {
  /**
   * Its letters and `indices` run in parallel: the letter at a place belongs to the tile at the
   * same place.
   */
  word: string;
  /** The tiles of its letters. */
  indices: readonly number[];
  game: MinigameEventsGameModel;
  minigameEvent: MinigameEvent;
  inFtue: boolean;
  /**
   * Read at the first render only, when the motion is made.
   */
  ignoreFade: boolean;
  /** The size of a letter's place. */
  size: number;
}

/** One hidden word. Once complete it becomes a band with a check, before the player's eyes or from the start. */
export const MinigameUIFoundWord = observer(function MinigameUIFoundWord(props: MinigameUIFoundWordProps) {
  const { game, indices, minigameEvent: event, size, word } = props;
  // `hasPressed` is handed over without its game, so it has to work detached from it.
  const isCompleted = indices.every(game.hasPressed);
  // Made once with the state at mounting, so a word that is complete by then can start in its
  // final look. Later changes reach the motion through `celebrate`.
  const [motion] = useState(() => new WordMotion(isCompleted, props.ignoreFade));
  useCompletion(props, isCompleted, motion);
  const isLight = event.themeConfig.theme === MinigameEventTheme.Light;
  // Everything the sizes and colours depend on is passed here, because the cache can tell styles
  // apart only by these values.
  const styles = styleCache.getOrCreateStyle(size, word.length, isLight, event.themeConfig.tileContainerColor);
  const letters = word.toUpperCase();
  // Letters not yet found are read out as dots: REEF with its first and third tile pressed is
  // labelled R·E·. The band lies in a clipped window above the letter places, and the check is
  // outside that window so that it can stick out over the edge.
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={indices.map((tile, place) => (game.hasPressed(tile) ? letters[place] : '·')).join('')}
    >
      <Animated.View style={[styles.letters, { opacity: motion.incompleteOpacity }]}>
        {indices.map((tile, place) => (
          <View key={place} style={styles.letter}>
            {game.hasPressed(tile) && (
              <Gradient colors={MinigameEventsWordHuntColors.completedWordGradient} style={styles.found}>
                <Text allowFontScaling={false} style={styles.text}>
                  {letters[place]}
                </Text>
              </Gradient>
            )}
          </View>
        ))}
      </Animated.View>
      {isCompleted && (
        <>
          <View style={styles.window}>
            <Animated.View style={[styles.band, motion.bandStyle(styles.band.width)]}>
              <Gradient colors={BoardColors.word} style={StyleSheet.absoluteFill} />
            </Animated.View>
            <Animated.View style={[styles.letters, styles.besideCheck, { opacity: motion.completedTextOpacity }]}>
              {indices.map((_, place) => (
                <View key={place} style={styles.plain}>
                  <Text allowFontScaling={false} style={[styles.text, styles.onBand]}>
                    {letters[place]}
                  </Text>
                </View>
              ))}
            </Animated.View>
          </View>
          <Animated.View style={[styles.check, motion.checkStyle]}>
            <Image source={Images.icon_checkmark_without_container} style={styles.tick} />
          </Animated.View>
        </>
      )}
    </View>
  );
});

/** Celebrates a word once: one that was complete from the start has been celebrated before. */
function useCompletion(props: MinigameUIFoundWordProps, isCompleted: boolean, motion: WordMotion): void {
  const { game, inFtue, minigameEvent: event, word } = props;
  const around = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  // Starts as true for a word that is complete at mounting, which keeps tracking, sound and motion
  // from running again when a board is reopened.
  const shownAnimation = useRef(isCompleted);
  // Set while a word is celebrated, so that unmounting can finish what is still going on.
  const end = useRef<() => void>(undefined);
  // An effect event sees the latest props when it runs, so the effect below needs to depend on
  // completion alone and does not fire with every change of the game.
  const celebrate = useEffectEvent(() => {
    if (!isCompleted || shownAnimation.current) return;
    // Set before anything is sent, so that a repeated effect cannot track the word twice.
    shownAnimation.current = true;
    const stage = event.eventIdAndStageForTaxonomy;
    MinigameEventsTaxonomy.trackWordComplete(game, game.totalWordsFound, word, event.resourceAmount, stage);
    if (inFtue) MinigameEventsTaxonomy.trackMinigameFtueFullWord(game, stage);
    // Ads stay away until the returned function is called, so each way out has to reach it: the
    // end of the motion or unmounting. A word that is unmounted after its celebration calls it a
    // second time.
    const endCelebration = around.celebrate();
    const timer = setTimeout(() => void soundService.playSound(Sound.MinigameEventsFoundWord), kUntilSound);
    // If the word goes away within the first 400 milliseconds, its sound is not played any more.
    end.current = () => {
      clearTimeout(timer);
      endCelebration();
    };
    // The celebration is ended before the events go out, since an ad asked for while it lasts
    // would be held back.
    motion.celebrate(word.length, () => {
      endCelebration();
      if (inFtue) {
        eventEmitterService.emitWithType(AppEvents.ShowMinigameEventsBoardFtueWordListTooltip, undefined);
      } else if (game.config.number_of_words !== game.totalWordsFound) {
        eventEmitterService.emit(MinigameEventsAdSurfacingPointEvent.WordCompletionFlip, game, event);
      }
    });
  });
  // Runs after mounting and whenever completion changes. The checks inside decide whether there is
  // anything to celebrate.
  useEffect(() => celebrate(), [isCompleted]);
  // Stopping the motion cannot be relied on to call back, so the celebration is ended here first.
  useMountEffect(() => () => {
    end.current?.();
    motion.stop();
  });
}

/**
 * In milliseconds from the start of the celebration.
 */
const kUntilSound = 400;

const styleCache = new StyleCache((size: number, length: number, isLight: boolean, container: string) => {
  const height = size * kLetterHeight;
  // The gap after the last letter is counted too, so the band reaches a little beyond it.
  const width = length * (size + kLetterGap);
  // For a size of 20 the check is 17 wide. It sticks out by a third of that, and the letters on
  // the band leave 10.2 free for it, so they stand closer together than their places did.
  const check = Math.round(size * 0.85);
  const letter = { width: size, height, marginRight: kLetterGap, borderRadius: size * 0.27 } as const;
  return StyleSheet.create({
    letters: { flexDirection: 'row', width, height },
    letter: {
      ...letter,
      overflow: 'hidden',
      backgroundColor: isLight ? container + HexOpacity(0.25) : BoardColors.letterPlace,
    },
    besideCheck: { paddingRight: check * 0.6 },
    plain: { flex: 1, height },
    found: { flex: 1 },
    text: {
      fontFamily: FontNames.tile,
      fontSize: size * 0.72,
      lineHeight: height,
      textAlign: 'center',
      color: MainColors.tileLetter,
    },
    onBand: { color: BoardColors.wordText },
    window: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: size * 0.35 },
    band: { position: 'absolute', top: 0, left: 0, width, height },
    check: {
      position: 'absolute',
      top: (height - check) / 2,
      right: -check / 3,
      alignItems: 'center',
      justifyContent: 'center',
      width: check,
      height: check,
      borderRadius: check / 2,
      borderWidth: 1.5,
      borderColor: NeutralColors.white,
      backgroundColor: BoardColors.check,
    },
    tick: { width: check * 0.55, height: check * 0.55, resizeMode: 'contain', tintColor: NeutralColors.white },
  });
});
