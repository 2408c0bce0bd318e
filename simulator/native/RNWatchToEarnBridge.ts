/*
 * Plays the part of a rewarded film service: it starts up, loads a film and shows it. Requests are
 * answered with a boolean straight away, while the real progress follows as raised events. A
 * successful load sets isLoaded and a show uses it up, so each show needs a load before it. The
 * device's films setting chooses how things go wrong.
 */
import type { RNWatchToEarnBridge } from '@/features/ads/videos/RNWatchToEarnBridge';
import { noteOnDevice } from '../device/DeviceChannel';
import { simulatedDevice } from '../device/simulatedDevice';
import { adService } from './ads/adService';
import { filmScreen } from './ads/filmScreen';
import { raise } from './RNAppBridge';

const kLoadTime = 600;
/** The script has given up by then. */
const kLateLoadTime = 25_000;

let isReady = false;
let isLoaded = false;

function initialise(): void {
  // Android starts up when the module loads, and the script may ask as well; the flag keeps the
  // completed event to one.
  if (isReady) return;
  isReady = true;
  setTimeout(() => raise('W2ETavoMediatorInitCompleted'), kLoadTime);
}
if (simulatedDevice.settings.platform === 'android') initialise();

function load(): void {
  // The outcome is fixed at the time of the request: going offline while the film loads does not
  // make it fail.
  const { films, online } = simulatedDevice.settings;
  const succeeds = online && films !== 'none';
  const settle = () => {
    // A failed load does not take away a film that was loaded earlier.
    isLoaded ||= succeeds;
    raise(succeeds ? 'RewardedAdDidLoad' : 'RewardedAdDidFailToLoad');
  };
  setTimeout(settle, films === 'late' ? kLateLoadTime : kLoadTime);
}

async function play(point: string): Promise<void> {
  raise('RewardedAdDidDisplay');
  const isSeen = await filmScreen.play();
  // The film has run, but neither the finish nor the dismissal is raised, so the script is left
  // waiting.
  if (simulatedDevice.settings.films === 'endless') return noteOnDevice('The end of the film got lost');
  // The reward is not awaited: the finish is raised even if the report fails later. A film closed
  // early skips both and only raises the dismissal, with false.
  if (isSeen) {
    // The coins are there a little later, as they are with a real service.
    void adService.report('films', { point }).catch((error: unknown) => noteOnDevice('No reward', String(error)));
    raise('RewardedAdDidFinish');
  }
  raise('RewardedAdDidDismiss', isSeen);
}

const watchToEarnBridge: RNWatchToEarnBridge = {
  async initMobileAdsIfNecessary() {
    initialise();
    return true;
  },
  async requestLoadWatchToEarnAd() {
    if (simulatedDevice.settings.films === 'refused') return false;
    load();
    return true;
  },
  async requestShowWatchToEarnAd(_slot, point) {
    if (!isLoaded || simulatedDevice.settings.films === 'none') return false;
    // Cleared before the film starts, so a second request during the film is refused unless
    // another load has succeeded.
    isLoaded = false;
    void play(point);
    return true;
  },
  reportSurfaceClick: point => noteOnDevice(`A film is wanted: ${point}`),
};

export default watchToEarnBridge;
