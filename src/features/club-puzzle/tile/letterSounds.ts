/*
 * Chooses the sound for one letter of a played guess and plays it when its tile turns. The caller
 * passes the states of the whole row, because the choice depends on how many equal states stand
 * further left. Each letter sets its own timer, and the start that is passed in keeps the sounds
 * in step with the tiles.
 */
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { Sound, type SoundName } from '@/core/sound/Sound';
import { GuildsDailyPuzzleMoveLetterState } from '../models/puzzleNames';

const { Correct, IncorrectPosition, NotFound } = GuildsDailyPuzzleMoveLetterState;

/** Right letters climb, and the last sound goes on. */
const correctSounds = [Sound.GuildsDailyPuzzleStar1, Sound.GuildsDailyPuzzleStar2, Sound.GuildsDailyPuzzleStar3];
const otherSounds: Partial<Record<GuildsDailyPuzzleMoveLetterState, readonly SoundName[]>> = {
  [IncorrectPosition]: [Sound.MinigameEventsFlipLetter],
  [NotFound]: [Sound.MinigameEventsFlipEmpty],
};
/** After the letter has begun to turn, in milliseconds. */
const delays: Partial<Record<GuildsDailyPuzzleMoveLetterState, number>> = {
  [Correct]: 110,
  [IncorrectPosition]: 90,
  [NotFound]: 90,
};

/** That of one letter of a guess: it depends on those before it. */
export function soundForLetterState(
  states: readonly GuildsDailyPuzzleMoveLetterState[],
  column: number,
): SoundName | undefined {
  const state = states[column];
  if (!state) return undefined;
  // Five right letters give Star1, Star2, Star3, Star3, Star3. The other states go round their
  // lists instead, which hold one sound each at present.
  const before = states.slice(0, column).filter(other => other === state).length;
  if (state === Correct) return correctSounds[Math.min(before, correctSounds.length - 1)];
  const sounds = otherSounds[state];
  return sounds?.[before % sounds.length];
}

export function playLetterStateSound(
  states: readonly GuildsDailyPuzzleMoveLetterState[],
  column: number,
  start: number,
): void {
  const sound = soundForLetterState(states, column);
  const delay = delays[states[column] ?? GuildsDailyPuzzleMoveLetterState.CurrentGuess];
  // CurrentGuess has neither a sound nor a delay, so a letter that is only typed ends here.
  if (!sound || !delay) return;
  // A right letter in a tile that starts at 300 ms sounds at 410.
  setTimeout(() => DependencyContainer.get(ServiceTypes.Sound).playSound(sound), start + delay);
}
