import { flow } from './flow.ts';

flow('Home calls for a reached goal until it is claimed, and its keys fill the bar', async ({ play, turn }) => {
  await turn('Goals', 'Maya’s progress', 'goals');
  // In a day's last hours it lies over the goal.
  await turn('Experiments', 'Name', { name: 'PersonalGoalList', fields: { Variables: { days_tooltip: false } } });
  const device = await play('Small');
  await device.closesWhenever('Play for more than points');
  await device.press('Claim 1 goal');
  await device.press('Claim: Score 30 in one move');
  // The first one of the day makes it the seventh in a row, which pays as much again.
  await device.press('Continue');
  // It also pays coins that unlock something.
  await device.sees('You can unlock something!');
  await device.press('Close');
  await device.sees('7 days in a row');
  await device.picture('claimed');
  await device.press('Back');
  await device.seesNo('Claim 1 goal');
  await device.sees('440 of 500');
});
