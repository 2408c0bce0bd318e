import { computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { GuildsDailyPuzzleMoveLetterState, GuildsDailyPuzzleMoveType } from '../models/puzzleNames';
import { kReveal, kStagger } from '../tile/revealTimes';

type LetterState = GuildsDailyPuzzleMoveLetterState;
const { Correct, IncorrectPosition, NotFound } = GuildsDailyPuzzleMoveLetterState;

/** What is known for certain comes last. */
const ranks: readonly LetterState[] = [NotFound, IncorrectPosition, Correct];
/** Between two keys that a foresight sinks, in milliseconds. */
const kSinkStagger = 90;

/** What the moves have shown of each letter. Observable. */
export class KeyStates {
  private readonly store = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  private readonly uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);

  @computed private get moves() {
    return this.store.currentGame?.moves.slice(0, this.uiStore.movesOnKeys) ?? [];
  }

  @computed private get states(): ReadonlyMap<string, LetterState> {
    const word = this.store.board?.winningWord ?? '';
    const states = new Map<string, LetterState>();
    for (const move of this.moves) {
      const found = move.letterState(word);
      for (const [place, letter] of Array.from(move.moveData).entries()) {
        const known = states.get(letter);
        const state = found[place]!;
        if (!known || ranks.indexOf(state) > ranks.indexOf(known)) states.set(letter, state);
      }
    }
    return states;
  }

  readonly stateOf = (letter: string): LetterState | undefined => this.states.get(letter);

  /** Keys follow the letters on the board: how long this one waits after the latest move, in milliseconds. */
  delayOf(letter: string): number {
    const last = this.moves.at(-1);
    const place = last?.moveData.indexOf(letter) ?? -1;
    if (!last || place < 0) return 0;
    return last.type === GuildsDailyPuzzleMoveType.Foresight ? place * kSinkStagger : place * kStagger + kReveal;
  }
}
