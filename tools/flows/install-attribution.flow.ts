/*
 * Follows a campaign both ways: events the app reports show up as text on the page around it, and
 * a campaign link opens the store tab.
 */
import { flow } from './flow.ts';

flow('A campaign hears of its players and leads them into the app', async ({ play }) => {
  const device = await play('Small');
  const noted = (title: string) => device.page.getByText(title).first().waitFor();
  await noted('AppsFlyer: deviceTracking');
  const panel = await device.openPanel();
  for (const ad of [1, 2]) {
    await panel.getByRole('button', { name: 'It earns 20 cents' }).click();
    // One ad makes 20 cents, short of the 25 in the event's name; the second makes 40.
    if (ad === 2) await noted('Firebase: adRevGenerated25cents');
  }
  await panel.getByRole('button', { name: 'Campaign link' }).click();
  await device.app.getByRole('tab', { name: 'Store', selected: true }).waitFor();
  await device.page.screenshot({ path: 'dist/flows/campaign.png' });
});
