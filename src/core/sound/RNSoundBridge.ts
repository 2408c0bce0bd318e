import type { SoundName } from './Sound';

/** What the native part answers when asked for a sound that was not registered. */
export const kUnregisteredSound = 'unregistered';

/** The native part's player; it keeps the sounds and follows the player's setting. */
export interface RNSoundBridge {
  registerSounds(names: readonly SoundName[]): void;
  playSound(name: SoundName): Promise<unknown>;
  /** Answers the handle that stops the loop. */
  playLoop(name: SoundName): Promise<number | typeof kUnregisteredSound>;
  stopLoop(handle: number): void;
}
