/*
 * Carries one board tile from typed letter to revealed result. Computed values derive the letter
 * and its state from the game, and the two reactions set up by begin turn changes of these into
 * animations. The stored letterState lags behind computedLetterState on purpose: while isRevealing
 * is true it keeps the old look, and nextOpacity brings in the new one. The tiles of a row share
 * no timer. Each works out its own delay from its column, and the last one tells the rest of the
 * app that the word is finished.
 */
import { computed, observable, observableRef, reaction, runInAction } from 'mobx';
import { Animated } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';
import type { GuildsDailyPuzzleGameModel } from '../models/GuildsDailyPuzzleGameModel';
import type { GuildsDailyPuzzleMoveModel } from '../models/GuildsDailyPuzzleMoveModel';
import { GuildsDailyPuzzleGameState, GuildsDailyPuzzleMoveLetterState } from '../models/puzzleNames';
import { playLetterStateSound } from './letterSounds';
import { kPulseDown, kPulseOffset, kPulseUp, kReveal, kStagger } from './revealTimes';

type LetterState = GuildsDailyPuzzleMoveLetterState | undefined;

const kTyping = { toValue: 1, friction: 6, tension: 160, useNativeDriver: true };
const kPeak = 1.2;

/**
 * Both animated values, scale and opacity, can run on the native driver. A layout property such as
 * width could not be animated through this helper.
 */
const step = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, { toValue, duration, delay, easing: easings.inOutCubic, useNativeDriver: true });
/**
 * Resolves when the animation is stopped early, too, because the finished flag is ignored. Whoever
 * awaits it therefore goes on in both cases.
 */
const run = (animation: Animated.CompositeAnimation) => new Promise<void>(resolve => animation.start(() => resolve()));

/** A place on the board: it follows what is typed and played there. Rows and columns are counted from 0. */
export class TileLife {
  /** The look of the lower layer. While the tile turns over, the new one fades in above it. */
  @observable accessor letterState: LetterState;
  @observable accessor isRevealing = false;
  @observableRef private accessor game: GuildsDailyPuzzleGameModel;
  readonly scale = new Animated.Value(1);
  readonly nextOpacity = new Animated.Value(0);

  constructor(
    game: GuildsDailyPuzzleGameModel,
    private readonly row: number,
    private readonly column: number,
  ) {
    // The game has to be set first, since computedLetterState reads it. Taking the state over
    // here, without an animation, shows guesses played earlier as already turned.
    this.game = game;
    this.letterState = this.computedLetterState;
  }

  /** Another puzzle takes the place of the last one. */
  readonly follow = (game: GuildsDailyPuzzleGameModel): void => {
    if (game !== this.game) runInAction(() => (this.game = game));
  };

  get move(): GuildsDailyPuzzleMoveModel | undefined {
    return this.game.guessMoves[this.row];
  }
  @computed private get moveLetterStates(): readonly GuildsDailyPuzzleMoveLetterState[] {
    return this.move?.letterState(this.game.board?.winningWord ?? '') ?? [];
  }
  /**
   * With two guesses played, rows 0 and 1 are taken and only row 2 can be the current one,
   * provided that the game names it as active and its state is still NotStarted.
   */
  @computed get isCurrentGuessRow(): boolean {
    const { currentActiveRowIndex, guessMoves, state } = this.game;
    const isPlayed = this.row < guessMoves.length;
    return currentActiveRowIndex === this.row && !isPlayed && state === GuildsDailyPuzzleGameState.NotStarted;
  }
  @computed get letter(): string {
    const word = this.isCurrentGuessRow ? this.game.currentGuess : this.move?.moveData;
    return word?.[this.column] ?? '';
  }
  /**
   * An empty place has no state at all, which is different from CurrentGuess. That is how
   * updateLetterState tells a deleted letter from a played one.
   */
  @computed get computedLetterState(): LetterState {
    if (!this.letter) return undefined;
    return this.isCurrentGuessRow ? GuildsDailyPuzzleMoveLetterState.CurrentGuess : this.moveLetterStates[this.column];
  }
  /**
   * For five letters this is column 4. Without a board the sum gives -1, so no tile is the last.
   */
  get isLast(): boolean {
    return this.column === (this.game.board?.letters ?? 0) - 1;
  }

  /** Answers what ends it. */
  readonly begin = (): (() => void) => {
    // Reactions do not run for the value they start with, so a tile that appears with a letter in
    // it stays still.
    const stops = [
      reaction(
        () => this.letter,
        letter => letter && this.startTypeAnimation(),
        { name: 'GuildsDailyPuzzleTile.updateLetter' },
      ),
      reaction(() => this.computedLetterState, this.updateLetterState, {
        name: 'GuildsDailyPuzzleTile.updateLetterState',
      }),
    ];
    return () => stops.forEach(stop => stop());
  };

  private startTypeAnimation(): void {
    // The letter also changes when a finished guess or another puzzle comes in. Only typing makes
    // the tile spring up.
    if (isMotionReduced() || this.computedLetterState !== GuildsDailyPuzzleMoveLetterState.CurrentGuess) return;
    this.scale.setValue(0);
    Animated.spring(this.scale, kTyping).start();
  }

  private readonly updateLetterState = async (next: LetterState): Promise<void> => {
    // A tile that turns over takes the latest state at its end.
    if (this.isRevealing) return;
    // Only a step from a typed letter to another state is played. When the letter is deleted, next
    // is undefined and the code below runs at once.
    if (this.letterState === GuildsDailyPuzzleMoveLetterState.CurrentGuess && next) await this.startPlayAnimation();
    runInAction(() => {
      // Read anew instead of taking next, because the state may have changed during the animation,
      // and those changes were turned away above.
      this.letterState = this.computedLetterState;
      this.isRevealing = false;
    });
  };

  /** The guess has been played: the tile turns over in its turn. */
  private async startPlayAnimation(): Promise<void> {
    const delay = this.column * kStagger;
    // The spring of the last typed letter may still be running and would pull at the scale during
    // the pulse.
    this.scale.stopAnimation();
    this.scale.setValue(1);
    // The last reveal left this at 1. It goes back to 0 before isRevealing is set, or the new
    // layer would show at full strength at once.
    this.nextOpacity.setValue(0);
    runInAction(() => (this.isRevealing = true));
    playLetterStateSound(this.moveLetterStates, this.column, delay);
    const isStill = isMotionReduced();
    // Column 2 waits 300 ms. Its fade runs from 300 to 600, its pulse from 340 up to 450 and down
    // to 600, so both end together. A change to one of these times needs the others to follow.
    const pulse = [step(this.scale, kPeak, kPulseUp, delay + kPulseOffset), step(this.scale, 1, kPulseDown)];
    const fade = step(this.nextOpacity, 1, isStill ? motion.reducedMotion.duration : kReveal, delay);
    await run(Animated.parallel([fade, ...(isStill ? [] : [Animated.sequence(pulse)])]));
    // The last column starts last and all take equally long, so its end is the end of the row.
    // Without this line each tile would send the event.
    if (!this.isLast) return;
    const payload = { state: this.game.state };
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(
      AppEvents.GuildsDailyPuzzleWordFinishedAnimating,
      payload,
    );
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    /**
     * Adds the event to the shared payload types. The tuple lists the arguments that go with it.
     */
    [AppEvents.GuildsDailyPuzzleWordFinishedAnimating]: [word: { readonly state: GuildsDailyPuzzleGameState }];
  }
}
