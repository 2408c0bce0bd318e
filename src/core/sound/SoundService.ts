import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { nativeModule } from '../native/nativeModule';
import { Sound, type SoundName } from './Sound';

/** What the native part answers when asked for a sound that was not registered. */
export const kUnregisteredSound = 'unregistered';

/** The native part's player; it keeps the sounds and follows the player's setting. */
export interface RNSoundBridge {
  registerSounds(names: readonly SoundName[]): void;
  playSound(name: SoundName): Promise<unknown>;
  /** Answers the handle that stops the loop. */
  playLoop(name: SoundName): Promise<number | typeof kUnregisteredSound>;
  stopLoop(handle: number): void;
  /** A recording from the web. */
  playSoundWithURL(address: string): void;
}

const kTag = 'SoundService';

/** Stands for the handle where no native part plays. */
const kSilentHandle = -1;

const soundModule = () => nativeModule<RNSoundBridge>('RNSoundBridge');

/** Has the native part play sounds, once or as loops. Nothing here fails, and callers need not wait. */
export class SoundService extends InjectableBase {
  /** Loops asked for whose handle has not come yet. */
  private readonly pendingLoopingSounds = new Set<SoundName>();
  private readonly loopingSounds = new Map<SoundName, number>();

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {
    super(ServiceTypes.Sound);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.registerSounds();
  }

  registerSounds(): void {
    if (this.initialized) return;
    const names = Object.values(Sound);
    this.loggingService.log(kTag, `Registering ${names.length} sounds.`);
    soundModule()?.registerSounds?.(names);
  }

  async playSound(name: SoundName): Promise<void> {
    const module = soundModule();
    if (!module?.playSound) {
      this.loggingService.log(kTag, `NonHybridApp - Playing sound ${name}`);
      return;
    }
    try {
      const answer = await module.playSound(name);
      if (answer === kUnregisteredSound) {
        this.loggingService.error(kTag, `Attempted to play unregistered sound: ${name}`);
      }
    } catch (error) {
      this.loggingService.error(kTag, error);
    }
  }

  async playLoop(name: SoundName): Promise<void> {
    if (this.loopingSounds.has(name) || this.pendingLoopingSounds.has(name)) return;
    if (!soundModule()?.playLoop) {
      this.loggingService.log(kTag, `NonHybridApp - Playing looped sound ${name}`);
      this.loopingSounds.set(name, kSilentHandle);
      return;
    }
    this.pendingLoopingSounds.add(name);
    try {
      await this.startLoop(name);
    } catch (error) {
      this.loggingService.error(kTag, error);
    } finally {
      this.pendingLoopingSounds.delete(name);
    }
  }

  /** Also stops a loop that is still starting. */
  stopLoop(name: SoundName): void {
    const handle = this.loopingSounds.get(name);
    if (handle === undefined) {
      this.pendingLoopingSounds.delete(name);
      return;
    }
    this.loopingSounds.delete(name);
    const module = soundModule();
    if (module?.stopLoop) module.stopLoop(handle);
    else this.loggingService.log(kTag, `NonHybridApp - Stopping sound ${name}with handle ${handle}`);
  }

  private async startLoop(name: SoundName): Promise<void> {
    const module = soundModule();
    const handle = await module?.playLoop?.(name);
    if (handle === undefined || handle === kUnregisteredSound) return;
    if (this.pendingLoopingSounds.has(name)) this.loopingSounds.set(name, handle);
    else module?.stopLoop?.(handle);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SoundService: SoundService;
  }
}
