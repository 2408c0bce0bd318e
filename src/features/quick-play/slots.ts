/** What quick play asks of its games. */
import type { ImageSourcePropType } from 'react-native';
import type { Picture } from '@/assets/Picture';
import { keyedRegistry } from '@/core/slots/keyedRegistry';
import type { QuickPlayGameType } from './models/quickPlayNames';

export interface QuickPlayGameRulesModel {
  readonly headerImage: ImageSourcePropType;
  readonly rules: readonly { readonly image: Picture; readonly text: string }[];
}

/** How it went when a game was to open. */
export const GameOpening = {
  /** The player is in a new game. */
  Begun: 'Begun',
  /** The player is back in one that was running: it costs nothing again. */
  Rejoined: 'Rejoined',
  /** There is none, and the player knows why. */
  Failed: 'Failed',
} as const;
export type GameOpening = (typeof GameOpening)[keyof typeof GameOpening];

export interface PlayableGame {
  /** Observable. Without it the game is there whenever quick play is. */
  readonly isEnabled?: () => boolean;
  /** One is running that the player can go on with. Observable. */
  readonly isRunning: () => boolean;
  /** Asks the server, also for one that this device does not know of. */
  readonly isStillRunning: () => Promise<boolean>;
  /** The one that the player wanted to go on with has ended meanwhile. */
  readonly tellThatItHasEnded?: () => unknown;
  /** Called when its tickets are taken. `isRematch`: the board still shows the end of the last one. Never fails. */
  readonly open: (isRematch: boolean) => Promise<GameOpening>;

  // What it looks like. Called while drawing.
  readonly title: () => string;
  readonly message: () => string;
  readonly rules: () => QuickPlayGameRulesModel;
  readonly logo: Picture;
  /** The colours of its card: the ground from corner to corner, and the back below it. */
  readonly ground: readonly string[];
  readonly back: string;
}

/** Steps on from the end of a game that the board asks for, by `table action`. What one answers, the board hears as text. */
export const boardSteps = keyedRegistry<string, (data: object | undefined) => unknown>('boardSteps');

/** A game shows once it is registered, and where the experiment names it. */
export const playableGames = keyedRegistry<QuickPlayGameType, PlayableGame>('playableGames');
