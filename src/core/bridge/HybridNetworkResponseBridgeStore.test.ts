import { runInAction } from 'mobx';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import appBridge, { raise } from '@simulator/native/RNAppBridge';
import { EventEmitterService } from '../events/EventEmitterService';
import { AppLifeCycleStore } from '../life-cycle/AppLifeCycleStore';
import { LoggingService } from '../logging/LoggingService';
import { HybridAppEvents, type HybridAppEvent } from './HybridAppEvents';
import { HybridAppStore } from './HybridAppStore';
import { createHybridEventMap } from './hybridEventMap';
import { HybridNetworkResponseBridgeStore } from './HybridNetworkResponseBridgeStore';

const loggingService = new LoggingService();
const leaveBreadcrumb = vi.spyOn(loggingService, 'leaveBreadcrumb').mockReturnValue();
const error = vi.spyOn(loggingService, 'error').mockReturnValue();

const create = () => {
  const eventEmitterService = new EventEmitterService(loggingService);
  const appLifeCycleStore = new AppLifeCycleStore(eventEmitterService);
  const hybridAppStore = new HybridAppStore();
  const bridge = new HybridNetworkResponseBridgeStore(
    appLifeCycleStore,
    loggingService,
    eventEmitterService,
    hybridAppStore,
  );
  const heard: unknown[] = [];
  for (const key of Object.values(HybridAppEvents)) {
    eventEmitterService.addListener<string>(key, (value: unknown) => heard.push([key, value]));
  }
  return { bridge, appLifeCycleStore, hybridAppStore, eventEmitterService, heard };
};

beforeEach(() => vi.clearAllMocks());

it('hears the native part when cold launch has ended, and then also what happened before', async () => {
  const onListenersRegistered = vi.spyOn(appBridge, 'onListenersRegistered');
  const { bridge, appLifeCycleStore, hybridAppStore, heard } = create();
  const registered = vi.fn();
  void hybridAppStore.whenListenersRegistered.then(registered);
  await bridge.whenInitialized;
  raise(HybridAppEvents.ShowStreaksInfoDialog, 7);
  raise(HybridAppEvents.PartyLeave);
  await new Promise(resolve => setTimeout(resolve));
  expect([onListenersRegistered, registered].flatMap(({ mock }) => mock.calls)).toEqual([]);

  runInAction(() => {
    void appLifeCycleStore.endColdLaunch();
  });
  await hybridAppStore.whenListenersRegistered;
  raise(HybridAppEvents.CoinAmountUpdated, 0);
  // What the simulator's own modules had to say came before.
  expect(heard.slice(-3)).toEqual([
    ['ShowStreaksInfoDialog', 7],
    ['PartyLeave', null],
    ['CoinAmountUpdated', 0],
  ]);
});

describe('one event', () => {
  it('is dropped silently when it is unknown or lacks its payload', () => {
    const { bridge, heard } = create();
    bridge.handleEvent({ key: 'Unknown' as HybridAppEvent, payload: 1 });
    bridge.handleEvent({ key: HybridAppEvents.TrackAssociate, payload: null });
    bridge.handleEvent({ key: HybridAppEvents.TrackAssociate });
    expect([heard, leaveBreadcrumb.mock.calls, error.mock.calls]).toEqual([[], [], []]);
  });

  it.each([
    ['with a short payload', HybridAppEvents.SetGameUIState, { gameState: 1 }, '{"gameState":1}'],
    ['with a long one', HybridAppEvents.LoadFileSync, 'x'.repeat(200), `${'x'.repeat(100)}...`],
    ['that may carry a code', HybridAppEvents.DeepLinkReceived, 'https://x.test/?code=SECRET', undefined],
  ])('%s leaves one breadcrumb', (_which, key, payload, shown) => {
    const { bridge, heard } = create();
    bridge.handleEvent({ key, payload });
    expect(heard).toEqual([[key, payload]]);
    const metadata = shown === undefined ? { key } : { key, payload: shown };
    expect(leaveBreadcrumb).toHaveBeenCalledExactlyOnceWith('HybridNetworkResponseBridge Event', metadata);
  });

  it('that comes often leaves none', () => {
    const { bridge, heard } = create();
    bridge.handleEvent({ key: HybridAppEvents.TrackCount, payload: {} });
    bridge.handleEvent({ key: HybridAppEvents.HapticTrigger });
    expect(heard).toHaveLength(2);
    expect(leaveBreadcrumb).not.toHaveBeenCalled();
  });

  it('does not stop the others when publishing it fails', () => {
    const { bridge, eventEmitterService, heard } = create();
    vi.spyOn(eventEmitterService, 'emit').mockImplementationOnce(() => {
      throw new Error('broken');
    });
    bridge.handleBatchedEvents([
      { key: HybridAppEvents.PartyShowProfileCards, payload: 1 },
      { key: HybridAppEvents.PartyShowProfileCards, payload: 2 },
    ]);
    expect(heard).toEqual([['PartyShowProfileCards', 2]]);
    const details = 'broken while emitting payload: \n        1 \n        Error: broken';
    const tag = 'HybridNetworkResponseBridge handleEvent PartyShowProfileCards';
    expect(error).toHaveBeenCalledExactlyOnceWith(tag, details);
  });
});

it('listens to changes of the language on Android only', () => {
  const [android, other] = [true, false].map(isAndroid => [...createHybridEventMap(isAndroid).keys()]);
  const extra = android?.filter(key => !other?.includes(key));
  expect(extra).toEqual(['UserDefaultLocaleChanged', 'UserLocaleChanged']);
});
