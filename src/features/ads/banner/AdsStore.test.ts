import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, playInMemory } from '../../../../tools/test/playInMemory';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('hides the ads under dialogs, also from one to the next, but not under a tooltip', async () => {
  const { app } = await playInMemory();
  const { NativeModules } = await import('react-native');
  await pass(1000);
  const told: string[] = [];
  const tell = (what: string) => (reason: string) => told.push(`${what} ${reason}`);
  NativeModules.RNAdsBridge = { hideAdsWithReason: tell('hide'), unhideAdsWithReason: tell('show') };
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  dialogs.show(() => null).forceDismiss();
  await pass(40);
  const next = dialogs.show(() => null);
  await pass(100);
  expect(told).not.toContain('show RNShowingDialogs');
  next.forceDismiss();
  await pass(60);
  expect(told.at(-1)).toBe('show RNShowingDialogs');
  told.length = 0;
  app.get(ScreenStoreTypes.Tooltip).showTooltip({
    debugName: 'test',
    tooltipProps: { tooltipText: 'Here' },
    tooltipEventProps: { bypassPopupStore: true },
  });
  expect(dialogs.isShowingDialog).toBe(true);
  expect(told).toEqual([]);
});

it('knows the height of the banner as the native part tells it, and asks for no ad where there is no native part', async () => {
  const { app } = await playInMemory();
  const [{ NativeModules }, { sendEvent }] = await Promise.all([
    import('react-native'),
    import('@simulator/native/sendEvent'),
  ]);
  const ads = app.get(ScreenStoreTypes.Ads);
  expect([ads.bannerAdHeight, ads.bannerAdLoaded]).toEqual([0, false]);
  sendEvent('ObservableChanged', { name: 'BannerAdHeight', value: 50 });
  sendEvent('BannerAdLoaded');
  expect([ads.bannerAdHeight, ads.bannerAdLoaded]).toEqual([50, true]);
  NativeModules.RNAdsBridge = undefined;
  expect(await ads.shouldShowPrestitial()).toBe(false);
  vi.useRealTimers();
});

it('goes on after an ad whose end nobody tells', async () => {
  const { app } = await playInMemory();
  const { NativeModules } = await import('react-native');
  NativeModules.RNAdsBridge = { showPrestitial: () => new Promise(() => undefined) };
  const gone = vi.fn();
  void app.get(ScreenStoreTypes.Ads).showPrestitial().then(gone);
  await pass(kMinuteInMillis);
  expect(gone).not.toHaveBeenCalled();
  await pass(2 * kMinuteInMillis);
  expect(gone).toHaveBeenCalled();
});
