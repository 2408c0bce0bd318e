/*
 * Looks at a player's own profile, at somebody else's, and at what the phone's home screen shows
 * of the games. The first flow repeats its visit offline after a restart, and the second reaches
 * profiles by link, one of them of a player who doesn't exist. The last works from outside the
 * app: it closes it, has an opponent move on the server, and follows the widget back into the
 * game.
 */
import { equal } from 'node:assert/strict';
import { eventually } from './Device.ts';
import { flow } from './flow.ts';
import { seesHome, signOut } from './signIn.ts';

/**
 * Takes the player's id, so a flow can open any profile without a way through the app, including
 * that of an id nobody has.
 */
const profileOf = (userId: number) =>
  `https://www.lorimo.example/?qv_action=navigate&qv_screen=profile&qv_user_id=${userId}`;

flow('A player finds their own profile, also offline, and plays on from a streak', async ({ play }) => {
  const maya = await play('Phone');
  await maya.app.getByRole('button', { name: /^Maya/ }).click();
  await maya.sees('Longest streaks');
  // The pattern takes the whole text, so a longer sentence with this word in it doesn't count.
  await maya.sees(/^Won$/);
  await maya.picture('own');
  // One of Suki's games waits: a press too many opens nothing else. Home, below the profile, has such buttons too.
  await maya.app.getByText('Play', { exact: true }).nth(-2).dblclick();
  await maya.sees('Suki played');
  await maya.app.getByRole('button', { name: 'Streak: 9' }).dblclick();
  await maya.sees('Keep the fire going!');
  // Two quick presses must open one dialog and not two on top of each other.
  equal(await maya.countDialogs(), 1);
  await maya.press('Got it');

  await maya.set('Network', 'Offline');
  // After a restart without a network, the profile must come from what the phone has kept.
  await maya.restart();
  await seesHome(maya);
  await maya.app.getByRole('button', { name: /^Maya/ }).click();
  await maya.sees('Longest streaks');
  await maya.sees(/^Won$/);
});

flow('Somebody else’s profile compares both players, and says so when nobody is there', async ({ play }) => {
  const maya = await play('Small');
  await maya.openLink(profileOf(102));
  await maya.sees('You and Greta');
  await maya.sees('4 days in a row');
  await maya.sees('13 : 6');
  await maya.press('Last game');
  await maya.sees('273 : 258');
  await maya.picture('greta');
  await maya.press('New game with Greta');
  await maya.sees('Start game');
  await maya.openLink(profileOf(99_999));
  await maya.sees('Nobody sits here');
});

flow(
  'The home screen shows what waits, hears of a move while the app is closed, and forgets the player',
  async stage => {
    const maya = await stage.play();
    // A name given as text also matches part of a label, so the icon is found even while its label
    // says more.
    const icon = maya.page.getByRole('button', { name: 'Lorimo' });
    const widget = maya.page.getByRole('region', { name: 'Widget' });
    await maya.set('App', 'Closed');
    await widget.getByRole('button', { name: 'Suki' }).waitFor();
    // Chooses who moves, and the next switch makes the move, so the order matters.
    await maya.server('PUT', 'switch', { service: 'Games', name: 'Player', value: 'Greta' });
    await maya.server('PUT', 'switch', { service: 'Games', name: 'Moves now', value: null });
    // The filter applies to the first button alone: Greta must come to the front and not just be
    // somewhere in the widget.
    await widget.getByRole('button').first().filter({ hasText: 'Greta' }).waitFor();
    await maya.set('App', 'Closed');
    await widget.getByRole('button').first().click();
    await maya.sees('Greta played');

    await signOut(maya);
    await maya.sees('Continue with Facebook');
    await maya.set('App', 'Closed');
    // Compares the whole label, so nothing may be left beside the app's name after the sign-out.
    await eventually(() => icon.getAttribute('aria-label'), 'Lorimo');
    await eventually(() => widget.getByRole('button').count(), 0);
  },
);
