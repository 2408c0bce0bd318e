import { flow } from './flow.ts';

flow('The board plays a ladder’s bot, also when the player has left', async ({ play }) => {
  const device = await play('Small');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=solo_series_ladder');
  await device.press('Play 1');
  const pass = async () => {
    await device.app.getByRole('button', { name: 'Pass' }).click();
    await device.app.getByRole('dialog').getByRole('button', { name: 'Pass' }).click();
  };
  await pass();
  await device.sees('Comma’s move');
  await device.sees(/Comma played/);
  await pass();
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=solo_series_ladder');
  await device.press('Continue');
  await device.sees(/Comma played/);
});
