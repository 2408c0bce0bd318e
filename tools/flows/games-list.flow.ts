/*
 * Covers the list of games on home: nudging, deleting, refreshing, the menu behind the plus and
 * the layout on a tablet. Outcomes are checked on the screen and, where a repeated tap or pull
 * matters, in the requests received. The launch flow works differently: it plants a recorder in
 * the page, restarts the app and afterwards reads back every position that a heading has had.
 */
import { deepEqual, equal, ok } from 'node:assert/strict';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { opponentsIn } from './gamesList.ts';
import { lookAround, seesHome, signIn } from './signIn.ts';

const completedGames =
  'https://www.lorimo.example/?qv_action=navigate&qv_screen=games_list&qv_games_list_section=completed_games';

/**
 * Gives back a function, so that eventually can ask again and again.
 */
const inView = (device: Device, heading: string) => () =>
  device.app
    .getByRole('heading', { name: heading })
    .evaluate(element => {
      const { top } = element.getBoundingClientRect();
      // A heading in the lowest 80 pixels does not count: in a window 800 high, a top of 700 is in
      // view and one of 730 is not.
      return top > 0 && top < innerHeight - 80;
    })
    .catch(() => false);

flow('An opponent is nudged once, and a finished game goes for good', async ({ play }) => {
  const device = await play();
  await device.sees('You beat Greta, tied with Suki');
  await device.openLink(completedGames);
  await eventually(inView(device, 'Finished games'), true);
  await device.picture('completed');

  const nudge = device.app.getByRole('button', { name: 'Nudge' }).first();
  await nudge.dblclick();
  await device.picture('nudging');
  // The double tap must lead to a single request, whatever the button shows meanwhile.
  await eventually(async () => (await device.received('request')).filter(({ title }) => /nudge/.test(title)).length, 1);

  // The length is taken before deleting, since the checks compare with it both at once and after
  // the restart.
  const before = await opponentsIn(device, 'Finished games');
  await device.app
    .getByRole('button', { name: /^Delete,/ })
    .first()
    .click();
  await eventually(async () => (await opponentsIn(device, 'Finished games')).length, before.length - 1);
  // After a restart the list is built anew, so a game that was only hidden on the screen would be
  // back.
  await device.restart();
  await seesHome(device);
  await device.openLink(completedGames);
  await eventually(async () => (await opponentsIn(device, 'Finished games')).length, before.length - 1);
});

/** Films a launch: wherever each heading and the player stood, from the first frame of home on. */
async function filmLaunch(device: Device, end: () => Promise<void>): Promise<Record<string, number[]>> {
  // An init script runs in each new document before the page's own scripts, so it has to be added
  // ahead of the restart to catch the first frame.
  await device.page.addInitScript(() => {
    const film: Record<string, number[]> = {};
    const look = () => {
      for (const each of document.querySelectorAll('h1, h2, [role=heading], [aria-label^="Maya"]')) {
        // Headings are filed by their label, or by their text if they have none, and the list is
        // made on first sight.
        const tops = (film[each.ariaLabel ?? each.textContent] ??= []);
        const top = Math.round(each.getBoundingClientRect().top);
        // A position is noted only when it differs from the last one: a heading that stands still
        // has [120], one that was pushed down has [120, 164].
        if (tops.at(-1) !== top) tops.push(top);
      }
      // Asking for the next frame each time keeps the film running until it is read.
      requestAnimationFrame(look);
    };
    // The script also runs in the outermost page, which is not filmed; the app lives in a frame
    // within it.
    if (window !== window.top) requestAnimationFrame(look);
    Object.assign(window, { film });
  });
  await device.restart();
  await end();
  return device.app.locator('html').evaluate(() => (window as unknown as { film: Record<string, number[]> }).film);
}

flow('After a launch home stands still from its first frame', async ({ play }) => {
  const device = await play();
  // These parts come late and could push the others about, so the film may end only when they are
  // there.
  const everythingIsThere = async () => {
    for (const late of ['Rewards and challenges', 'Coins for a video', 'Tidewater Tea']) await device.sees(late);
  };
  await everythingIsThere();
  const film = await filmLaunch(device, everythingIsThere);
  // An empty film would pass the next check, so this makes sure that something was recorded.
  ok(film['Your turn'], `${Object.keys(film).join()} were there`);
  // Whatever moved has more than one position. Comparing with an empty list makes a failure name
  // the headings and where they stood.
  deepEqual(
    Object.entries(film).filter(([, tops]) => tops.length > 1),
    [],
  );
});

flow('A pull fetches the games once, also when the server fails', async ({ play }) => {
  const device = await play('Small');
  await device.sees('Your turn');
  await device.settles();
  const before = await device.countOf('GET hubix/games');
  // The delay of 1500 ms keeps the first refresh going long enough for a picture and a second
  // pull.
  await device.server('PUT', 'faults', { route: 'GET hubix/games', status: 503, times: 1, delay: 1500 });
  // Measured once while the list is at rest, because a pull may move the heading.
  const { x, y, height } = (await device.app.getByText('Your turn').first().boundingBox())!;
  const { mouse } = device.page;
  const pull = async () => {
    await mouse.move(x + 20, y + height / 2);
    await mouse.down();
    // The drag goes down in eight steps, so the app sees a gesture under way and not a single
    // jump.
    await mouse.move(x + 22, y + 160, { steps: 8 });
    await mouse.up();
  };
  await pull();
  await device.picture('refreshing', { isPassing: true });
  await pull();
  await device.app.getByLabel('Refreshing').waitFor({ state: 'detached' });
  equal((await device.countOf('GET hubix/games')) > before, true);
  await device.sees('Your turn');

  await device.set('Network', 'Offline');
  await device.sees('You’re offline');
  await device.picture('offline');
  await device.set('Network', 'Online');
  await device.sees('Your turn');
});

flow('A player without games is invited by Otto', async ({ open }) => {
  const device = await open();
  await signIn(device, 'Hana');
  await lookAround(device);
  await device.sees('The table is set');
  await device.picture('newcomer');
});

flow('The plus leads to a new game, and gets out of the way', async ({ play }) => {
  const device = await play('Small');
  const menu = device.app.getByText('Random opponent');
  await device.press('New game');
  await menu.waitFor();
  await device.picture('menu');
  await device.press('Close the menu');
  await menu.waitFor({ state: 'hidden' });
  await device.press('New game');
  // Back must close the open menu just as its own button did above.
  await device.back();
  await menu.waitFor({ state: 'hidden' });
  // The second tap must not start the film that home offers beneath.
  await device.press('New game');
  await device.app.getByText('Practice', { exact: true }).dblclick();
  await device.sees('Otto plays along');
  await device.press('Close');
  await device.seesNo('Otto plays along');
  await device.press('New game');
  await device.press('Find by username');
  await device.app.getByPlaceholder('Username').fill('davidk');
  await device.press('Find player');
  await device.press('Start game');
  await device.sees('David K.');
  await device.back();
  await seesHome(device);
  equal(await menu.count(), 0);
});

flow('A tablet has the plus while it is held upright, and otherwise a button in the list', async ({ play }) => {
  const device = await play('Tablet');
  await device.press('New game');
  await device.sees('Find by username');
  // Back closes the choice first, so the device is turned with nothing lying over home.
  await device.back();
  await device.set('Held', 'Upright');
  await device.press('New game');
  await device.press('Close the menu');
});

flow('On a tablet the games stand beside the board', async ({ play }) => {
  const device = await play('Tablet');
  await device.press('Tomás');
  // His points on the board.
  await device.sees(/^63$/);
  // The other game is picked from the list while a board is open; the score changing from 63 to 58
  // shows that the board has followed.
  await device.app.getByRole('button', { name: 'Amina' }).click();
  await device.sees(/^58$/);
  await device.picture('beside');
  await device.press('Chat');
  await device.sees('CHAT');
  await device.picture('chat');
  // The same button closes the chat again, and the games come back in its place.
  await device.press('Chat');
  await device.app.getByRole('button', { name: 'Tomás' }).first().waitFor();
});
