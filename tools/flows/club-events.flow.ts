/*
 * Follows the club's league, its store and its shared goal, each from a link straight to the
 * screen. What the server should hold beforehand is set with turn before play; what should change
 * in front of the player is set with turn while the device is open. The first two flows play as
 * the quiet member, while the last one names no player.
 */
import { flow } from './flow.ts';

const kLeague = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=guilds_leaderboard&qv_tab=leaderboard';
const kSharedGoal =
  'https://www.lorimo.example/?qv_action=navigate&qv_screen=personal_goals_screen&qv_section=guilds_shared_goals';

/** Has seen all her trophies: Maya is told of hers first. */
const kQuietMember = 'Greta';

flow('A club’s week ends before its members’ eyes, and leads to the new board', async ({ play, turn }) => {
  const device = await play('Small', kQuietMember);
  await device.openLink(kLeague);
  await device.press('Show me');
  await device.sees('Look what first place wins!');
  // The line passes by itself, and the picture of the board waits until it is gone.
  await device.seesNo('Look what first place wins!');
  await device.picture('board');
  await turn('Club league', 'The week ends: up');
  await device.sees('The Ink Club climbs to Gold IV');
  await device.picture('results');
  await device.press('Open our reward');
  await device.press('There’s more');
  await device.press('Skip all');
  await device.sees('To the new week');
  await device.picture('reward');
  await device.press('To the new week');
  await device.seesNo('To the new week');
});

flow('A club’s store gives its first coins, and sells a frame that its buyer wears', async ({ play, turn }) => {
  // 240 coins cover both prices below, 15 and 120, and leave 105, whatever the gift adds.
  await turn('Club store', 'Club coins of', { name: kQuietMember, fields: { 'Club coins': 240 } });
  const device = await play('Small', kQuietMember);
  // The same link with another tab: replace swaps the one parameter and keeps the rest.
  await device.openLink(kLeague.replace('qv_tab=leaderboard', 'qv_tab=store'));
  await device.sees('Your first club coins are on us.');
  await device.press('What can I get?');
  await device.sees('Treat yourself!');
  await device.picture('offer');
  await device.app.getByRole('button', { name: '3 heat maps, 15 club coins' }).last().click();
  await device.sees('Your first find in the club store');
  await device.press('OK');
  await device.press('Close');
  await device.seesNo('More club coins');
  await device.picture('store');
  await device.press('Crest, 120 club coins');
  await device.press('Buy for 120');
  await device.press('Wear it');
  // After the purchase the same item is found by another name, since its label now ends in 'Yours'
  // instead of the price.
  await device.press('Crest, Yours');
  await device.sees('In use');
  await device.picture('crest');
});

flow('A milestone of the club’s goal pays its member, and the next one takes its place', async ({ play, turn }) => {
  await turn('Goals', 'Maya’s progress', 'goals');
  await turn('Experiments', 'Name', { name: 'GuildsSharedGoals', fields: { Enabled: true } });
  const device = await play('Small');
  await device.openLink(kSharedGoal);
  await device.sees('31 more daily goals');
  await turn('Club goal', 'The club reaches the next milestone');
  await device.sees('Milestone 3 is reached!');
  await device.press('Claim: Club goal');
  await device.sees('420 of 500');
  // 500 less the 420 already reached leaves the 80 that are still asked for.
  await device.sees('80 more daily goals');
  await device.picture('next');
});
