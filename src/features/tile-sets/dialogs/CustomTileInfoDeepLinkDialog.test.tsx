// @vitest-environment jsdom
import { act, screen, waitFor } from '@testing-library/react';
import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { showApp } from '../../../../tools/test/showApp';

afterAll(phone.server.close);

/** What the dialog says of a set that Maya has come so far with, and its main button. */
const cases = [
  ['owned', 'tileset_coral', /Yours since/, 'USE'],
  ['in use', 'default', /Yours since/, undefined],
  ['begun', 'tileset_iris', '34 /100', 'PLAY'],
  ['not begun', 'tileset_frost', '0 /100', 'PLAY'],
  ['in its last days', 'tileset_honeycomb', 'Almost yours', 'Buy'],
  ['over', 'tileset_blossom', /have left/, 'PLAY'],
  ['unknown', 'tileset_nobody', 'Oops!', 'OK'],
] as const;

/**
 * Only these labels count as a main button. The way to the inventory is not among them, so it
 * cannot upset a case although the options ask for it.
 */
const buttons = ['Buy', 'OK', 'PLAY', 'USE'] as const;

it('offers the one thing that fits a tile set, and never an empty dialog', async () => {
  const { app, arrivesAt, signIn } = await showApp(phone);
  await arrivesAt('PreAuthLogin');
  await act(signIn);
  await arrivesAt('GameList');
  await app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  const store = app.get(DomainStoreTypes.CustomTiles);
  await waitFor(() => expect(store.ownedTilesets).toHaveLength(7));
  // What the rest of a set costs comes with the goods, after the sets.
  const offers = app.get(ScreenStoreTypes.FeatureEarnedTiles);
  // The dialog asks this once, on its first paint, and keeps the answer. Opened any earlier, it
  // would go on without the offer.
  await waitFor(() => expect(offers.isDesperateBuyAvailable('tileset_honeycomb')).toBe(true));
  const { default: Dialog } = await import('./CustomTileInfoDeepLinkDialog');
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  const options = { showHeaderImage: true, showInventoryButton: true };
  for (const [, tilesetId, text, button] of cases) {
    const dialog = await act(async () =>
      dialogUIStore.show(() => <Dialog tilesetId={tilesetId} dialogOptions={options} />),
    );
    await screen.findByText(text);
    // Anchored at the start only, so a label with more text behind it still counts.
    const shown = buttons.filter(label => screen.queryAllByText(new RegExp(`^${label}`)).length > 0);
    // The id stands in both lists so that a failure names its set. For 'default' the list holds
    // the id alone: no main button may show.
    expect([tilesetId, ...shown]).toEqual(button ? [tilesetId, button] : [tilesetId]);
    await act(() => dialog.dismiss());
    // Neighbouring cases can share a text, as the first two do, so the next search must not find
    // the dialog that is leaving.
    await waitFor(() => expect(screen.queryByText(text)).toBeNull());
  }

  // The last paint comes while the rest is for sale.
  await act(async () => dialogUIStore.show(() => <Dialog tilesetId="tileset_honeycomb" dialogOptions={options} />));
  await screen.findByText('Almost yours');
  // Changes the very model that the open dialog observes.
  act(() => store.getUserDataForTileset('tileset_honeycomb')!.update({ completed_at: 1 }));
  await screen.findByText('USE');
  expect(screen.queryByText(/^Buy/)).toBeNull();
});
