/*
 * Takes purchases from the price button to what they deliver: coins, an end to banners, a payment
 * refused at first, and paint bought elsewhere. Some flows set up their conditions before the
 * purchase, such as a low balance or a server fault. Balances and banners are polled, since they
 * may change a moment after the press.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

flow('Whoever lacks coins buys some, and is back at the first purchase', async ({ play, turn }) => {
  // Starts below the price on purpose: 480 less 250 leaves the 230 coins that the dialog asks for.
  await turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins: 250 } });
  const device = await play('Small');
  await device.press('Store');
  await device.press('POWER-UPS');
  await device.press('480');
  await device.sees('230 coins to go');
  await device.picture('too-few-coins');
  await device.press('$0.99');
  await device.press('Pay');
  await device.sees('All yours!');
  await device.press('Collect');
  await device.seesNo('230 coins to go');
  // The 250 from the start and 300 from the purchase make 550, enough for the 480 asked next.
  await eventually(() => device.app.getByTestId('store_coins').innerText(), '550');
  await device.press('480');
  await device.sees('Get 15 word finders?');
  await device.press('Buy');
  // 550 less 480.
  await eventually(() => device.app.getByTestId('store_coins').innerText(), '70');
});

flow('The cross on the banner sells its end, on all devices', async ({ play, playSecond }) => {
  const device = await play();
  const second = await playSecond();
  await second.app.getByLabel('Remove ads').first().waitFor();
  await device.press('Remove ads');
  await device.sees('30 days without banners');
  await device.picture('offer');
  await device.press('Yours for $1.99');
  await device.press('Pay');
  await device.sees('The banner is gone!');
  await device.picture('bought');
  await device.press('Play on');
  // The second device bought nothing, so its count reaches 0 only if the purchase gets there too.
  for (const { app } of [device, second]) await eventually(() => app.getByLabel('Remove ads').count(), 0);
  await second.picture('second');
});

flow('A payment that the server refuses is not lost, and nobody pays again', async ({ play }) => {
  const device = await play('Small');
  await device.server('PUT', 'faults', { route: 'POST hubix/coin_transactions', status: 422, times: 2 });
  await device.press('Store');
  await device.press('$0.99');
  await device.press('Pay');
  await device.sees('Your payment isn’t lost');
  await device.picture('refused');
  await device.press('OK');
  await device.sees('Your turn');
  await device.rests();
  await device.app.getByRole('tab', { name: 'Store' }).click();
  // No press of "Pay" follows: the reward has to come from the payment already made.
  await device.press('$0.99');
  await device.sees('All yours!');
});

flow('Paint from the web shop arrives as paint', async ({ play, turn }) => {
  const device = await play('Small');
  await turn('Web shop', 'Buy paint there');
  await device.sees('It has arrived!');
  await device.sees('20 iris paint from the web shop: all yours.');
  await device.sees('x20');
  await device.picture('paint');
});
