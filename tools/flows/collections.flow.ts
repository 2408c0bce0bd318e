/*
 * Spends coins in a collection in three ways: one item bought and used, a guided first visit, and
 * the last item, which brings the prize and then the exchange of leftover coins. The flows enter
 * by the same link, so none depends on how home presents the collection.
 */
import { flow } from './flow.ts';

const kCollections = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=collections';

flow('A player unlocks tiles in a collection and puts them on', async ({ play }) => {
  const maya = await play('Small');
  await maya.openLink(kCollections);
  await maya.sees('Four to go');
  await maya.press('Unlock: Aurora, 30');
  await maya.sees('Your words, on every board');
  await maya.picture('dialog');
  await maya.press('Unlock it for 30 coins');
  await maya.sees('Aurora is yours!');
  await maya.press('Use it');
  // One item bought takes the remaining count from four to three.
  await maya.sees('Three to go');
  await maya.sees('In use');
  await maya.picture('collection');
});

flow('Somebody new is shown around a collection', async ({ play }) => {
  const kofi = await play('Small', 'Kofi');
  // Home tells of it, too, but only once Kofi's first week is over, and not where a start is slow.
  await kofi.openLink(kCollections);
  await kofi.sees('Goals pay coins, and coins unlock things.');
  await kofi.picture('introduction');
  await kofi.press('Got it');
  await kofi.sees('The big one.');
  await kofi.picture('prize');
  // force skips Playwright's check that the text itself would receive the click, so the press goes
  // to whatever lies at that point of the screen.
  await kofi.app.getByText('The big one.').click({ force: true });
  await kofi.sees('Each of these has its price.');
  await kofi.picture('things');
  await kofi.app.getByText('Each of these has its price.').click({ force: true });
  await kofi.press('Let’s go');
  await kofi.seesNo('Here are your coins.');
});

flow('The last thing brings the prize, and coins left over become something else', async ({ play, turn }) => {
  // Set before the device opens, so that a single purchase for 60 completes the collection.
  await turn('Collections', 'Give all of Orbit but one');
  const maya = await play('Small');
  await maya.openLink(kCollections);
  await maya.press('Unlock: Orbit, 60');
  await maya.press('Unlock it for 60 coins');
  await maya.sees('Orbit is yours!');
  await maya.press('Later');
  await maya.sees('Orbit is complete!');
  await maya.picture('complete');
  await maya.press('Later');
  await maya.sees('You have it all!');
  await maya.press('Close');
  await maya.sees('Coins to spare');
  // An id added to the common link opens one particular collection, here one that is over.
  await maya.openLink(`${kCollections}&qv_collection_id=903`);
  await maya.press('The collection is over. Turn your coins into:');
  await maya.press('Paint: 4');
  await maya.picture('exchange');
  await maya.press('Exchange');
  await maya.sees('A good trade!');
});
