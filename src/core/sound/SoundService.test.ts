import { NativeModules } from 'react-native';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { LoggingService } from '../logging/LoggingService';
import { Sound } from './Sound';
import { kUnregisteredSound, SoundService, type RNSoundBridge } from './SoundService';

const { MysteryBoxAmbient } = Sound;

const loggingService = new LoggingService();
const log = vi.spyOn(loggingService, 'log').mockReturnValue();
const error = vi.spyOn(loggingService, 'error').mockReturnValue();

const install = (module?: Partial<RNSoundBridge>) => {
  (NativeModules as Record<string, unknown>)['RNSoundBridge'] = module;
  return new SoundService(loggingService);
};

/** A native part that starts a loop when the test says so. */
const slowPlayer = () => {
  const starts: ((handle: number | typeof kUnregisteredSound) => void)[] = [];
  const playLoop = vi.fn(() => new Promise<number | typeof kUnregisteredSound>(resolve => starts.push(resolve)));
  const stopLoop = vi.fn();
  return { playLoop, stopLoop, start: (handle: number | typeof kUnregisteredSound) => starts.shift()?.(handle) };
};

afterEach(() => vi.clearAllMocks());

describe('loops', () => {
  it('asks once for a loop that is starting and stops it by its handle', async () => {
    const player = slowPlayer();
    const service = install(player);
    const started = service.playLoop(MysteryBoxAmbient);
    void service.playLoop(MysteryBoxAmbient);
    player.start(7);
    await started;
    await service.playLoop(MysteryBoxAmbient);
    service.stopLoop(MysteryBoxAmbient);
    service.stopLoop(MysteryBoxAmbient);
    expect(player.playLoop).toHaveBeenCalledOnce();
    expect(player.stopLoop.mock.calls).toEqual([[7]]);
  });

  it('stops a loop as soon as it has started when nobody wants it any more', async () => {
    const player = slowPlayer();
    const service = install(player);
    const started = service.playLoop(MysteryBoxAmbient);
    service.stopLoop(MysteryBoxAmbient);
    player.start(7);
    await started;
    expect(player.stopLoop).toHaveBeenCalledExactlyOnceWith(7);
    void service.playLoop(MysteryBoxAmbient);
    expect(player.playLoop).toHaveBeenCalledTimes(2);
  });

  it('keeps no record of an unregistered loop', async () => {
    const player = slowPlayer();
    const service = install(player);
    const started = service.playLoop(MysteryBoxAmbient);
    player.start(kUnregisteredSound);
    await started;
    service.stopLoop(MysteryBoxAmbient);
    expect([player.stopLoop, error].flatMap(({ mock }) => mock.calls)).toEqual([]);
  });

  it('tells the log what a build without sounds would play', async () => {
    const service = install();
    await service.whenInitialized;
    log.mockClear();
    await service.playLoop(MysteryBoxAmbient);
    service.stopLoop(MysteryBoxAmbient);
    expect(log.mock.calls.map(([, message]) => message)).toEqual([
      'NonHybridApp - Playing looped sound MysteryBoxAmbient',
      'NonHybridApp - Stopping sound MysteryBoxAmbientwith handle -1',
    ]);
  });
});

it('registers every sound once, and reports those that the native part lacks or fails to play', async () => {
  const registerSounds = vi.fn();
  const playSound = vi.fn().mockResolvedValueOnce(kUnregisteredSound).mockRejectedValueOnce(new Error('busy'));
  const service = install({ registerSounds, playSound });
  await service.whenInitialized;
  service.registerSounds();
  expect(registerSounds).toHaveBeenCalledExactlyOnceWith(Object.values(Sound));
  await service.playSound(Sound.WinGame);
  await service.playSound(Sound.WinGame);
  const expected = ['Attempted to play unregistered sound: WinGame', new Error('busy')];
  expect(error.mock.calls.map(([, detail]) => detail)).toEqual(expected);
});
