/*
 * Plays sounds once or in loops, and speaks the word that an address names, all subject to the
 * sound setting. A name must have gone through registerSounds first, or it is answered with
 * kUnregisteredSound. Running loops are kept under number handles until stopLoop takes them out.
 */
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import type { SoundName } from '@/core/sound/Sound';
import { kUnregisteredSound, type RNSoundBridge } from '@/core/sound/SoundService';
import { noteOnDevice } from '../device/DeviceChannel';
import { startSound } from '../device/soundPlayer';
import appBridge from './RNAppBridge';

const registered = new Set<SoundName>();
const loops = new Map<number, { name: SoundName; stop: () => void }>();
let lastHandle = 0;

/**
 * Only an explicit false mutes; a setting that has no value yet counts as on.
 */
const isSoundOn = async () => (await appBridge.getObservable(BridgeObservableNames.SettingsSoundEnabled)) !== false;

/** Also tells the console what a phone would play. */
async function start(name: SoundName, loop: boolean): Promise<() => void> {
  // A muted loop gets an empty stop function, so it still has a handle and stopLoop works on it as
  // on a sounding one.
  if (!(await isSoundOn())) return () => {};
  noteOnDevice(`sound ${name}${loop ? ', over and over' : ''}`);
  return startSound(name, loop);
}

const soundBridge: RNSoundBridge = {
  registerSounds(names) {
    for (const name of names) registered.add(name);
  },
  async playSound(name) {
    if (!registered.has(name)) return kUnregisteredSound;
    await start(name, false);
    return null;
  },
  async playLoop(name) {
    if (!registered.has(name)) return kUnregisteredSound;
    loops.set(++lastHandle, { name, stop: await start(name, true) });
    return lastHandle;
  },
  stopLoop(handle) {
    const loop = loops.get(handle);
    // A handle is good for one stop: the entry is deleted below, so stopping it again throws.
    if (!loop) throw new Error(`No loop has the handle ${handle}`);
    loops.delete(handle);
    loop.stop();
    noteOnDevice(`sound ${loop.name} ends`);
  },
  async playSoundWithURL(address) {
    // Takes the last part of the path without its extension: /en/house.mp3 gives "house". An
    // address without an extension gives no word, and nothing is spoken.
    const word = /([^/]+)\.\w+$/.exec(new URL(address).pathname)?.[1];
    if (!word || !(await isSoundOn())) return;
    noteOnDevice(`sound ${address}`);
    // No browser in a test can speak.
    globalThis.speechSynthesis?.speak(new SpeechSynthesisUtterance(decodeURIComponent(word)));
  },
};

export default soundBridge;
