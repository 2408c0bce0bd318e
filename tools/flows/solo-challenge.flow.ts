/*
 * Plays against the bot of a ladder and moves between the kinds of ladder by link. The first flow
 * counts the moves that reach the server, which shows that the bot answers even when the board is
 * no longer open.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

const kLadder = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=solo_series_ladder';

flow('The board plays a ladder’s bot, also when the player has left', async ({ play, turn }) => {
  // Their introduction comes after a move, where nothing else does, and would lie over the board.
  await turn('Configuration', 'Key', { name: 'TileBoostEnabled', fields: { Value: false } });
  const device = await play('Small');
  await device.app.getByRole('button', { name: /^Play, Comma/ }).click();
  const pass = async () => {
    await device.app.getByRole('button', { name: 'Pass', exact: true }).click();
    // The board and the dialog that asks again both have a button named Pass, so the second is
    // looked up within the dialog.
    await device.app.getByRole('dialog').getByRole('button', { name: 'Pass', exact: true }).click();
  };
  /** The player's and the bot's. */
  const moves = async () =>
    (await device.received('request')).filter(({ title }) => title === 'POST hubix/moves').length;
  await pass();
  // The count runs from the start of the flow: one pass and the bot's answer make 2, and the
  // second round makes 4.
  await eventually(moves, 2);
  await device.picture('board');
  await pass();
  // Leaves right after the pass, without waiting for the bot's move.
  await device.openLink(kLadder);
  await device.press('Continue');
  await eventually(moves, 4);
});

flow('A link leads from one kind of ladder to the other', async ({ play, turn }) => {
  await turn('Flash ladder', 'A flash ladder runs', true);
  const device = await play('Small');
  // The address already has a query, so the kind of ladder is added with an ampersand. Without it,
  // the same link leads to the usual ladder.
  await device.openLink(`${kLadder}&qv_solo_challenge_type=flash`);
  await device.sees('Quick Bang');
  await device.openLink(kLadder);
  await device.sees('Beat Comma');
});
