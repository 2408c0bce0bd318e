import { eventually } from './Device.ts';
import { flow } from './flow.ts';

flow('The board plays a ladder’s bot, also when the player has left', async ({ play }) => {
  const device = await play('Small');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=solo_series_ladder');
  await device.press('Play 1');
  const pass = async () => {
    await device.app.getByRole('button', { name: 'Pass' }).click();
    await device.app.getByRole('dialog').getByRole('button', { name: 'Pass' }).click();
  };
  const score = device.app.getByText('Comma').locator('xpath=../..');
  await pass();
  await eventually(async () => /[1-9]/.test(await score.innerText()), true);
  const first = await score.innerText();
  await pass();
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=solo_series_ladder');
  await device.press('Continue');
  await eventually(async () => (await score.innerText()) !== first, true);
});
