import { flow } from './flow.ts';

const kLeague = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=guilds_leaderboard&qv_tab=leaderboard';

flow('A club’s week ends before its members’ eyes, and leads to the new board', async ({ play, turn }) => {
  const device = await play('Small');
  await device.openLink(kLeague);
  await device.press('Show me');
  await device.sees('Look what first place wins!');
  await device.seesNo('Look what first place wins!');
  await device.picture('board');
  await turn('Club league', 'The week ends: up');
  await device.sees('The Ink Club climbs to Gold IV');
  await device.picture('results');
  await device.press('Open our reward');
  await device.press('There’s more');
});
