/*
 * Buys the missing part of a tile style on one device and checks that a second one, with a game
 * open, wears it as well. Purchases are pressed twice in quick succession, and the count of
 * requests at the end shows whether that charged once.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

flow(
  'What is missing of a limited tile style is bought once, and all devices wear it',
  async ({ play, playSecond }) => {
    const device = await play();
    const second = await playSecond();
    await second.press('78 – 101');
    await device.openLink(
      'https://www.lorimo.example/?qv_action=navigate&qv_screen=tile_info_dialog&qv_tileset_id=tileset_honeycomb',
    );
    const buy = device.app.getByRole('button').filter({ hasText: 'Buy' });
    await device.sees('90 /100');
    // The double click stands for an impatient finger; the second half must not buy again.
    await buy.first().dblclick();
    await device.sees('10 pots of paint are missing.');
    await buy.last().dblclick();
    await device.sees('Honeycomb is yours!');
    await device.press('Use');
    await device.sees('1,200');
    const tiles = second.app.locator('.rack .tile.styled');
    // Seven styled tiles are a full rack, on the device where nobody pressed "Use".
    await eventually(() => tiles.count(), 7);
    await second.picture('board');
    await eventually(() => device.countOf('POST hubix/coin_transactions'), 1);
  },
);
