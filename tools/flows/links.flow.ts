/*
 * Sends links into the app by each way they can come: at its start, while it runs, from the
 * background, from a web page inside it, and from one player to another. Links for a start go
 * through startWithLink, those for a running app through openLink. What proves an arrival is a
 * text that belongs to the screen in question.
 */
import { equal } from 'node:assert/strict';
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { seesHome } from './signIn.ts';
import { heading } from './tabs.ts';

/**
 * The query goes behind the action: qv_screen=store becomes ?qv_action=navigate&qv_screen=store.
 */
const link = (query: string) => `https://www.lorimo.example/?qv_action=navigate&${query}`;

/** What it says on the first visit. */
const kLeaderboard = 'The week’s leaderboard';
const kStore = 'Coin packs';

/** Starts the app with a link, as a tap in another app does while this one is closed. */
async function startWithLink(device: Device, url: string): Promise<void> {
  // The field belongs to the page around the app, and has to be filled before the restart that
  // uses it.
  await device.page.getByRole('textbox', { name: 'Link' }).fill(url);
  await device.restart('Start with it');
}

flow('The link that starts the app waits for the player and is followed once', async ({ open }) => {
  const device = await open('Small');
  await device.sees('Continue with Facebook');
  await startWithLink(device, link('qv_screen=leaderboard'));
  await device.press('Continue with Facebook');
  await device.press('Continue as Maya');
  await device.sees(kLeaderboard);
  await device.picture('tab');

  await device.restart();
  await seesHome(device);
  // Home shows before a late link would be followed. Without this pause the count below could be 0
  // merely because it came too early.
  await device.settles();
  equal(await device.app.getByText(kLeaderboard).count(), 0);

  await startWithLink(device, link('qv_screen=store'));
  await device.sees(kStore);
});

flow('Links reach the running app from outside and from web pages', async ({ play }) => {
  const device = await play();
  await device.openLink(link('qv_screen=profile'));
  await device.sees('Longest streaks');
  // Each round ends on Games. Otherwise the store would still show from the round before, and the
  // check would pass without the link.
  for (const away of ['In the background', 'Closed']) {
    await device.set('App', away);
    await device.openLink(link('qv_screen=store'));
    await device.sees(kStore);
    await device.press('Games');
  }

  await openDebugSection(device, 'Deep Links');
  await device.press('navigate | events');
  await heading(device, 'Events');
  await device.press('Games');
  await openDebugSection(device, 'Web Pages');
  // The port differs from run to run, so the address is matched by its pattern.
  await device.app.getByText(/^http:\/\/localhost:\d+$/).click();
  await device.app.frameLocator('iframe').getByText('To the leaderboard').click();
  await device.sees(kLeaderboard);
  // Following the link has to close the web page too, not just change the screen beneath it.
  await eventually(() => device.app.locator('iframe').count(), 0);
});

flow('A link to a part of the game that an edition lacks says so', async ({ play }) => {
  const device = await play('Small');
  await device.set('Edition', 'Lagoon');
  await seesHome(device);
  // Some tap twice.
  await device.openLink(link('qv_screen=guild_preview'));
  await device.openLink(link('qv_screen=guild_preview'));
  await device.sees('There’s no such table here');
  await device.picture('dialog');
  // A single OK has to be enough: two taps on the link may not leave a second dialog behind the
  // first.
  await device.press('OK');
  await device.seesNo('There’s no such table here');
});

flow('A short link leads another player there too', async ({ play, playSecond }) => {
  const device = await play();
  await device.openLink('https://www.lorimo.example/?qv_feature=tiered_referrals');
  await device.press('Invite others');
  await device.press('More');
  const sheet = device.app.getByRole('dialog').filter({ hasText: 'Send' });
  const [shortLink = ''] = /https:\/\/lorimo3\.links\S+/.exec(await sheet.innerText()) ?? [];

  const friend = await playSecond('Greta');
  await friend.openLink(shortLink);
  await friend.sees('This invitation is for players who are new');
  // The same link again, now as the one that starts the app, which has to end in the same message.
  await startWithLink(friend, shortLink);
  await friend.sees('This invitation is for players who are new');
});
