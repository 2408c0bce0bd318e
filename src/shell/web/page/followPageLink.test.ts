/*
 * Checks which way `followPageLink` sends an address. Spies on the browser and the deep link store
 * note their way in a shared list, and a `true` result counts as staying in the view. An empty
 * answer means that no way was taken.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { launch, phone } from '../../../../tools/test/player';

afterAll(phone.server.close);

const kHere = 'stays in the view';
const kApp = 'goes on in the app';
const kBrowser = 'opens the browser';

it('follows a page’s links in the view, in the app, in the browser or not at all', async () => {
  const { app } = await launch();
  const { Linking } = await import('react-native');
  const { followPageLink } = await import('./followPageLink');
  const ways: string[] = [];
  vi.spyOn(Linking, 'openURL').mockImplementation(async () => void ways.push(kBrowser));
  const deepLinkStore = app.get(ScreenStoreTypes.DeepLink);
  vi.spyOn(deepLinkStore, 'handleLink').mockImplementation(async () => void ways.push(kApp));
  const follow = async (url: string, opensOutside = false, isTopFrame = true) => {
    // Emptied for each link, since the spies share this list.
    ways.length = 0;
    if (followPageLink({ isTopFrame, url }, opensOutside)) ways.push(kHere);
    // The way out is not awaited by `followPageLink`, so pending steps get a turn before the list
    // is read.
    await Promise.resolve();
    return ways.join();
  };

  const appLink = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=store';
  expect(await follow('https://www.lorimo.example/help')).toBe(kHere);
  expect(await follow('https://www.lorimo.example/help', true)).toBe(kBrowser);
  expect(await follow(appLink)).toBe(kApp);
  expect(await follow(appLink, true)).toBe(kApp);
  expect(await follow('https://lorimo3.links.example/table1')).toBe(kApp);
  // The app's domain is only the front part of a foreign host here, so `qv_action` has no effect.
  const stolenLink = 'https://lorimo.example.evil.example/?qv_action=navigate&qv_screen=purchase_dialog';
  expect([await follow(stolenLink), await follow(stolenLink, true)]).toEqual([kHere, kBrowser]);
  // A frame inside the page loads in place, even when links open outside.
  expect(await follow('https://elsewhere.example/', true, false)).toBe(kHere);
  for (const url of [
    'tel:112',
    'intent://pay#Intent;end',
    'javascript:alert(1)',
    'file:///etc/hosts',
    'sms:1?body=x',
  ]) {
    expect([await follow(url), await follow(url, true)], url).toEqual(['', '']);
  }
});
