import { flow } from './flow.ts';

flow('Keys of a goal fill the season’s bar, and the path climbs to new levels', async ({ play, turn }) => {
  await turn('Goals', 'Maya’s progress', 'season');
  const device = await play('Small');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=personal_goals_screen');
  await device.sees('340 / 500');
  await device.press('Claim: Score 30 in one move');
  await device.press('Continue');
  // The goal is also the seventh day in a row, which pays as much again.
  await device.sees('440 / 500');

  await turn('Season', 'Add five levels');
  await device.sees('0 / 500');
  await device.press('Season Pass');
  await device.sees('VIP');
  await device.rests();
  await device.picture('climbed');

  await turn('Season', 'End the season');
  await device.sees('Your turn');
});
