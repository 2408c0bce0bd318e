import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { kUnregisteredSound, type RNSoundBridge } from '@/core/sound/RNSoundBridge';
import type { SoundName } from '@/core/sound/Sound';
import { noteOnDevice } from '../device/DeviceChannel';
import appBridge from './RNAppBridge';

const registered = new Set<SoundName>();
const loops = new Map<number, SoundName>();
let lastHandle = 0;

const note = async (title: string) => {
  const isEnabled = await appBridge.getObservable(BridgeObservableNames.SettingsSoundEnabled);
  if (isEnabled !== false) noteOnDevice(title);
};

/** Tells the console what a phone would play. */
const soundBridge: RNSoundBridge = {
  registerSounds(names) {
    for (const name of names) registered.add(name);
  },
  async playSound(name) {
    if (!registered.has(name)) return kUnregisteredSound;
    await note(`sound ${name}`);
    return null;
  },
  async playLoop(name) {
    if (!registered.has(name)) return kUnregisteredSound;
    loops.set(++lastHandle, name);
    await note(`sound ${name}, over and over`);
    return lastHandle;
  },
  stopLoop(handle) {
    const name = loops.get(handle);
    if (!loops.delete(handle)) throw new Error(`No loop has the handle ${handle}`);
    void note(`sound ${name} ends`);
  },
};

export default soundBridge;
