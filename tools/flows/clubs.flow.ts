/*
 * Covers how players find, join, change and lose a club, and how two members act on each other's
 * screens. Links or the Clubs tab lead in, and turn stands for what is done to a member from
 * outside. Where a double press must count once, the flow waits for the result on the screen
 * before it compares the number of requests.
 */
import { equal } from 'node:assert/strict';
import { flow } from './flow.ts';

const kClub = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=guild_preview&qv_guild_id=702';

flow('A search finds a club whose name is full of signs, and two presses join it once', async ({ play }) => {
  const device = await play('Small', 'Leo');
  await device.app.getByRole('tab', { name: 'Clubs' }).click();
  await device.sees('Picked for you');
  await device.picture('clubs');
  // In a web address a plus can stand for a space and an ampersand ends a parameter, so a name
  // sent without encoding would search for something else.
  await device.type('Find a club by name', 'c++ & (tea)');
  await device.app.getByPlaceholder('Find a club by name').press('Enter');
  await device.seesNo('Tea & Tiles');
  await device.app.getByRole('button', { name: /^Join, / }).dblclick();
  await device.sees('Welcome to the club!');
  await device.picture('joined');
  // The double click above must lead to a single request. 'Welcome to the club!' has been seen by
  // now, so the request has been made.
  equal(await device.countOf('POST hubix/guild/join'), 1);
});

flow('A member who joins another club is asked first, and gets there though the line breaks', async ({ play }) => {
  const device = await play();
  await device.openLink(kClub);
  await device.press('Join the club');
  await device.sees('Leave The Ink Club?');
  await device.picture('asked');
  // Set before the press that sends the request. With times at 1 the fault is spent on the first
  // attempt, so the greeting below needs another one.
  await device.server('PUT', 'faults', { route: 'POST hubix/guild/join', status: 0, times: 1 });
  await device.press('Leave');
  await device.sees('Night Owls is glad to have you.');
});

flow('Members write to each other, let players in, and take up a game once', async ({ play, playSecond }) => {
  const maya = await play();
  await maya.app.getByRole('tab', { name: 'Clubs' }).click();
  await maya.sees('Your club thanks you!');
  await maya.press('Nice!');
  await maya.sees('would like to join the club');
  await maya.picture('club');
  const greta = await playSecond('Greta');
  await greta.app.getByRole('tab', { name: 'Clubs' }).click();
  await greta.sees('Say hello!');
  await maya.press('Accept');
  await greta.sees(/is new here/);
  await maya.type('Write something nice', 'Hello Greta');
  await maya.press('Send');
  await greta.sees('Hello Greta');
  // Both devices have begun games with bots by themselves.
  const begun = await maya.countOf('POST hubix/games');
  await maya.app.getByRole('button', { name: 'Play', exact: true }).last().dblclick();
  await maya.sees('The first word covers the star');
  // Counted from a number taken just before, so with 3 requests made earlier a double click must
  // end at 4, not 5.
  equal(await maya.countOf('POST hubix/games'), begun + 1);
});

flow('Whoever is removed while a club explains itself finds all other clubs', async ({ play, turn }) => {
  const device = await play('Small', 'Maya');
  // The member is picked here and removed later, once the device shows the club.
  await turn('Clubs', 'Who', 'Maya');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=profile');
  await device.press('The Ink Club');
  await device.sees('Tap members to play with them');
  await turn('Clubs', 'Is removed');
  await device.sees('You’re no longer in The Ink Club');
  // The profile below has such a button, too.
  await device.app.getByRole('button', { name: 'Find a club' }).last().click();
  await device.press('Start one');
  await device.sees('Found the club');
  // The profile leads to the clubs, not back to the form.
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=profile');
  await device.press('Find a club');
  await device.sees('Picked for you');
  await device.seesNo('Found the club');
});
