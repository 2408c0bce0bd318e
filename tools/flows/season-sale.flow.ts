/*
 * Buys the paid side of the season's path, once as a single offer and once out of three passes.
 * Both flows take the VIP side from Maya before the app starts, so that there is something to
 * sell. They go from the offer through the payment, and check that the offer has left the path.
 */
import { flow } from './flow.ts';

const kPath = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=season_pass';

flow('The VIP side is bought above the path, and its padlocks open', async ({ play, turn }) => {
  await turn('Goals', 'Maya’s progress', 'season');
  await turn('Season', 'Has the VIP side', false);
  const device = await play('Small');
  await device.openLink(kPath);
  await device.sees('12 rewards wait here');
  await device.press('See it');
  await device.press('Everything inside');
  await device.sees('3 frames');
  await device.picture('offer');
  await device.press('Get it for $9.99');
  await device.press('Pay');
  await device.sees('You’re VIP!');
  await device.press('Great');
  // The 12 rewards move from the offer to the claim button: the first text has to go, and the
  // second has to count them.
  await device.seesNo('12 rewards wait here');
  await device.sees('Claim 12 levels');
  await device.picture('open');
});

flow('Three passes are on sale, and one of them takes the ads away', async ({ play, turn }) => {
  await turn('Goals', 'Maya’s progress', 'season');
  await turn('Season', 'Has the VIP side', false);
  await turn('Season', 'Passes on sale', 'three');
  const device = await play();
  await device.openLink(kPath);
  await device.press('See it');
  await device.sees('No ads all season');
  await device.picture('passes');
  await device.press('VIP, ad-free, $12.99');
  await device.press('Pay');
  // One step more than after the purchase in the flow above: Continue comes before Great.
  await device.press('Continue');
  await device.press('Great');
  await device.seesNo('See it');
});
