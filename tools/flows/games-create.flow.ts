/*
 * Covers the ways to a new game: a random opponent, a username, a rematch, a link and a request
 * from the native part. Server switches and faults bring about the refusals, and the count of
 * creation requests shows whether repeated asking stayed one game. The simulator's panel plays the
 * native part, so a request from there can cross one made by a tap in the app.
 */
import { equal } from 'node:assert/strict';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { opponentsIn } from './gamesList.ts';
import { seesHome, signIn } from './signIn.ts';

/**
 * No status is given, so refused and failed requests count as well, and a superfluous one shows
 * even if the server turned it down.
 */
const created = (device: Device) => device.countOf('POST hubix/games');

/**
 * Some switches act without a value, such as “Is found”; for these null is sent.
 */
const turn = (device: Device, name: string, value: unknown = null) =>
  device.server('PUT', 'switch', { service: 'Games', name, value });

const openLink = (device: Device, query: string) => device.openLink(`https://www.lorimo.example/?${query}`);
const openWaysToPlay = (device: Device) => openLink(device, 'qv_action=navigate&qv_screen=create_game');

/** How the native part asks for a game. */
async function askNatively(device: Device, opponent: string, how: string): Promise<void> {
  const panel = await device.openPanel();
  await panel.getByRole('combobox', { name: 'A game with' }).selectOption({ label: opponent });
  await panel.getByRole('button', { name: how, exact: true }).click();
}

flow('A random opponent is found while the app is closed, and is ready once', async ({ play }) => {
  const maya = await play('Small');
  await openWaysToPlay(maya);
  await maya.press('Random opponent');
  await maya.sees('Choose how you’d like to play.');
  await maya.picture('choice');
  // Set before the search starts, so that it cannot end by itself before Leo is chosen below.
  await turn(maya, 'Search ends', 'never');
  await maya.press('Start game');
  await eventually(() => created(maya), 1);
  // The row below says it from the tap on, the notice once the search is kept.
  await eventually(() => maya.app.getByText('Looking for an opponent…').count(), 2);
  // The opponent is found while the app is closed, so it can learn of him only on coming back to
  // the front.
  await maya.set('App', 'Closed');
  await turn(maya, 'Player', 'Leo');
  await turn(maya, 'Is found');
  await maya.set('App', 'In front');
  await maya.sees('Leo is ready!');
  await maya.picture('ready');
  await maya.press('Later');
  await maya.seesNo('Leo is ready!');
  // Names are counted, not just looked for, because a single row with Leo would not be enough: two
  // are expected.
  await eventually(async () => (await opponentsIn(maya, 'Your turn')).filter(name => name === 'Leo').length, 2);
  await maya.restart();
  await seesHome(maya);
  // No dialog is also what a home that is still loading shows, so the count waits until things
  // have settled.
  await maya.settles();
  equal(await maya.countDialogs(), 0);
});

flow(
  'Whoever types a name is told what is wrong with it, and what else keeps a game from beginning',
  async ({ play }) => {
    const maya = await play('Phone');
    await openWaysToPlay(maya);
    await maya.press('Find by username');
    // What is typed, and the answer to it. The empty name comes first, and each dialog is closed
    // before the next try.
    const answers = { '': 'Type a name first', maya: 'That’s you!', Rumpel: 'Nobody here is called “Rumpel”' };
    for (const [name, answer] of Object.entries(answers)) {
      await maya.type('Username', name);
      await maya.press('Find player');
      await maya.sees(answer);
      await maya.press('OK');
    }
    await maya.type('Username', 'davidk');
    await maya.set('Network', 'Offline');
    await maya.press('Find player');
    // The screen below says so, too.
    await maya.app.getByTestId('app_standard_dialog').getByText('Otto can’t reach the network').waitFor();
    // The name stays in its field, so the same search is simply pressed again once the network is
    // back.
    await maya.set('Network', 'Online');
    await maya.press('OK');
    await maya.press('Find player');
    await maya.sees('New game with');
    await maya.picture('opponent');
    await turn(maya, 'Has no room', 'the opponent');
    await maya.press('Start game');
    await maya.sees('Their table is full');
    await maya.press('OK');
    await turn(maya, 'Has no room', 'the player');
    await askNatively(maya, 'Greta', 'At once');
    await maya.sees('Your table is full');
    await maya.press('OK');
    // Room is given back to everybody first, so that the fault set next is the only thing that can
    // stop the game.
    await turn(maya, 'Has no room', 'nobody');
    // The fault holds for one request, which the next line sends.
    await maya.server('PUT', 'faults', { route: 'POST hubix/games', status: 500, times: 1 });
    await askNatively(maya, 'Greta', 'At once');
    await maya.sees('Something slipped off the board');
  },
);

flow('A rematch is one game, however often it is asked for', async ({ play }) => {
  const maya = await play('Phone');
  await maya.press('You beat Greta, tied with Suki');
  await eventually(() => opponentsIn(maya, 'Results'), ['Greta', 'Suki']);
  // The creation request is held until letGo is called, so the double tap and the native request
  // both arrive while the first is still under way.
  const letGo = await maya.holdBack('POST hubix/games');
  await maya.app.getByText('Rematch').first().dblclick();
  await askNatively(maya, 'Greta', 'As a rematch');
  letGo();
  await maya.sees('The first word covers the star');
  equal(await created(maya), 1);
  await maya.back();
  // With the rematch begun, Greta has left the results and only Suki remains.
  await eventually(() => opponentsIn(maya, 'Results'), ['Suki']);
});

flow('A link and the native part lead to the dialog against a player, if there is one', async ({ open }) => {
  const maya = await open('Tablet');
  await maya.sees('Continue with Facebook');
  // The link arrives before anybody has signed in, so it has to be remembered until home is there.
  await openLink(maya, 'qv_action=create&qv_user_id=106');
  await signIn(maya);
  await maya.sees('Inês');
  await maya.sees('New game with');
  await maya.picture('link');
  await maya.press('Start game');
  await maya.sees(/^Swap$/);
  await openLink(maya, 'qv_action=create&qv_user_id=987654');
  await maya.sees('Player not found');
  await maya.press('OK');
  // This is the id of Maya herself, as the answer shows.
  await openLink(maya, 'qv_action=create&qv_user_id=101');
  await maya.sees('That’s you!');
  await maya.press('OK');
  await askNatively(maya, 'Zoë', 'After the dialog');
  await maya.sees('New game with');
});
