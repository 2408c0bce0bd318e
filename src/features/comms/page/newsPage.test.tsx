// @vitest-environment jsdom
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { showApp } from '../../../../tools/test/showApp';
import { CommsModuleType as Type } from '../models/CommsModule';
// Loaded when a page first opens. Here it is compiled where nothing runs out of time.
import './CommsChannelScreen';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  await phone.turn('News', 'Dialogs', false);
  await phone.turn('Configuration', 'Key', { name: 'CommsScreenLoadTimeoutSeconds', fields: { Value: 3 } });
});
afterEach(cleanup);

const kSorry = 'This page won’t open right now. Please try again later.';

async function open(configuration: object) {
  const { app, arrivesAt, signIn } = await showApp(phone);
  await signIn();
  await arrivesAt('GameList');
  const counted = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count');
  await act(() => app.get(ScreenStoreTypes.Comms).showCommsScreenFromJSON(JSON.stringify(configuration), 'debug'));
  await arrivesAt('CommsChannel');
  return {
    arrivesAt,
    timesLoaded: () =>
      counted.mock.calls.filter(([{ kingdom, phylum }]) => kingdom === 'comms_channel' && phylum === 'loaded').length,
  };
}

it('is whole when each of its parts and the room between them are there, and stays', async () => {
  const modules = JSON.stringify([
    { moduleType: Type.Text, text: 'Hello', de: { text: 'Hallo' } },
    { moduleType: Type.Button, buttonText: 'dialog_ok' },
  ]);
  const { timesLoaded } = await open({ modules, unjustifiedVerticalMargin: 12 });
  await screen.findByText('Hello');
  await screen.findByText('OK');
  await waitFor(() => expect(timesLoaded()).toBe(1));
  await new Promise(resolve => setTimeout(resolve, 3500));
  expect([screen.queryByText(kSorry), timesLoaded()]).toEqual([null, 1]);
  expect(screen.getByText('Hello')).toBeTruthy();
});

it('leads home with a word when a part never comes', async () => {
  const { arrivesAt, timesLoaded } = await open({
    modules: [{ moduleType: Type.Text, text: 'Hello' }, { moduleType: 'CommsHologramModule' }],
  });
  await screen.findByText(kSorry, {}, { timeout: 6000 });
  await arrivesAt('GameList');
  expect(timesLoaded()).toBe(0);
});

it('can be left at any time, and is not missed then', async () => {
  const { arrivesAt } = await open({ modules: [{ moduleType: Type.Video, source: '' }] });
  await act(async () => void fireEvent.click(await screen.findByRole('button', { name: 'Close' })));
  await arrivesAt('GameList');
  await new Promise(resolve => setTimeout(resolve, 3500));
  expect(screen.queryByText(kSorry)).toBeNull();
});
