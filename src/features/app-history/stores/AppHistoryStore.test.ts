import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { phone, signInAs } from '../../../../tools/test/player';
import { launchWithPopups, settled } from '../../../../tools/test/popups';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Maya, whom nobody samples, and what is written of her. */
async function start() {
  const popups = await launchWithPopups();
  if (!popups.loginStore.isLoggedInToHubix) await signInAs(popups, 'Maya', AuthenticationMethod.Facebook);
  const { app } = popups;
  const store = app.get(ScreenStoreTypes.AppHistory);
  await Promise.all([store.whenInitialized, app.get(DomainStoreTypes.Config).fetch()]);
  const logged = vi.spyOn(app.get(DomainStoreTypes.Log), 'logInfo');
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  const written = () => logged.mock.calls.map(([, record]) => record as Readonly<Record<string, unknown>>);
  return { ...popups, store, written, setForeground: (foreground: boolean) => simulatedDevice.change({ foreground }) };
}

it('follows a player on a device in debug mode, also after a restart, and nobody else', async () => {
  const fields = { Value: { AppHistory: 0 } };
  await phone.turn('Configuration', 'Key', { name: 'LogServiceSampleRates', fields });
  const first = await start();
  await first.goTo('Social');
  expect(first.written()).toEqual([]);
  first.store.setDebugModeEnabled(true);
  await first.goTo('GameList');
  expect(first.written()).toMatchObject([{ category: 'Navigation', route: 'GameList', totalBackgrounded: 0 }]);

  const { goTo, show, close, written, setForeground, app } = await start();
  await goTo('Social');
  show('A');
  await settled();
  show('');
  await close();
  const emit = (payload: object) => app.get(ServiceTypes.EventEmitter).emitWithType(HybridAppEvents.AdEvent, payload);
  for (const adType of ['BANNER', 'NATIVE']) emit({ adType, adStatus: 'SHOWN' });
  emit({ adType: 'NATIVE' });
  setForeground(false);
  await new Promise(resolve => setTimeout(resolve, 30));
  setForeground(true);
  await settled();
  const records = written().map(({ category, name, adType }) => [category, name ?? adType].filter(Boolean).join(' '));
  expect(records).toEqual(['Navigation', 'Dialog A', 'Dialog', 'Ad NATIVE', 'Background', 'WarmLaunch']);
  expect(written().at(-1)!.totalBackgrounded).toBeGreaterThanOrEqual(0.03);
});
