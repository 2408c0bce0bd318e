/*
 * Plays through a season as a player meets it: goals fill a bar, a path gives rewards to claim,
 * and the end of one season makes room for the next. Calls of turn before play prepare what the
 * app starts with, while those after it change the season under an open app. From there a flow
 * goes on by links and presses, and checks the texts that the screen shows in answer.
 */
import { flow } from './flow.ts';

flow('Keys of a goal fill the season’s bar, and the path climbs to new levels', async ({ play, turn }) => {
  await turn('Goals', 'Maya’s progress', 'season');
  const device = await play('Small');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=personal_goals_screen');
  // The bar before the claim. The goal and the seventh day add 50 each, so 340 becomes 440 below.
  await device.sees('340 / 500');
  await device.press('Claim: Score 30 in one move');
  await device.press('Continue');
  // It pays coins, too: what they unlock is offered, and covers the bar.
  await device.sees('You can unlock something!');
  await device.press('Close');
  // The goal is also the seventh day in a row, which pays as much again.
  await device.sees('440 / 500');

  await turn('Season', 'Add five levels');
  // At the new level the bar starts from nothing: the 440 from before must be gone.
  await device.sees('0 / 500');
  await device.press('Season pass');
  await device.sees('VIP');
  await device.rests();
  await device.picture('climbed');

  await turn('Season', 'End the season');
  await device.sees('Your turn');
});

flow('A newcomer is led through goals and path, and claims a first reward on the way', async ({ play, turn }) => {
  await turn('Goals', 'Leo’s progress', 'season');
  const device = await play('Small', 'Leo');
  await device.press('Let’s go');
  await device.press('Next');
  await device.sees('This is one of today’s goals.');
  await device.pressAgain('Next', 'Take a look!');
  await device.press('Show me');
  await device.sees('Your first reward is here.');
  // The other one lies below, in the dark.
  await device.app
    .getByRole('button', { name: /^Claim/ })
    .last()
    .click();
  await device.press('Continue');
  await device.press('Next');
  await device.sees('these are yours too');
  await device.picture('vip-side');
  await device.back();
  await device.seesNo('these are yours too');
});

flow('Home’s card calls for the season’s rewards, and a press leads to them', async ({ play, turn }) => {
  // In a day's last hours they come before the rewards.
  await turn('Experiments', 'Name', { name: 'PersonalGoalList', fields: { Variables: { days_in_row: false } } });
  await turn('Goals', 'Maya’s progress', 'season');
  const device = await play('Small');
  await device.sees('Claim 4 rewards');
  await device.press('Season of Tides');
  // One digit between fixed ends: a label with two digits, such as Claim 12 levels, wouldn't
  // match.
  await device.sees(/^Claim \d levels$/);
});

flow('After the first claim of a season a tip points at the next reward', async ({ play, turn }) => {
  await turn('Goals', 'Maya’s progress', 'season');
  // Without a gap the next season follows as soon as the current one is ended below. Nothing has
  // been claimed in it yet, so the claim there is its first.
  await turn('Season', 'Gap after a season', 'none');
  const device = await play('Small');
  await turn('Season', 'End the season');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=season_pass');
  await device.sees('Season of Blooms');
  // Home has one beneath the path.
  await device.app
    .getByRole('button', { name: /^Claim/ })
    .last()
    .click();
  await device.press('Continue');
  await device.sees('Reach your goals to unlock');
});
