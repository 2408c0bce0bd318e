// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { simulatedDevice } from '../device/simulatedDevice';
import { BackHandler } from './BackHandler';

it('leaves the app only from the page that the app runs on', () => {
  const press = () => document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true }));
  simulatedDevice.change({ platform: 'android' });
  // Nothing has added a listener yet, so the key is not heard at all.
  press();
  expect(simulatedDevice.settings.foreground).toBe(true);

  const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
  press();
  expect(simulatedDevice.settings.foreground).toBe(true);
  // The key is still heard after this, so a later press can reach `exitApp`.
  listener.remove();

  const shop = document.body.appendChild(document.createElement('dialog'));
  // Taking the dialog off the page lets the second press find none and leave the app.
  shop.close = vi.fn(() => shop.remove());
  shop.open = true;
  const isLeftToBrowser = press();
  // `dispatchEvent` answers false once `preventDefault` was called.
  expect(isLeftToBrowser).toBe(false);
  expect(shop.isConnected).toBe(false);
  expect(simulatedDevice.settings.foreground).toBe(true);
  press();
  expect(simulatedDevice.settings.foreground).toBe(false);
});
