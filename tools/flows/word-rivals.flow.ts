/*
 * Brings two players together in word rivals, skips close to the end and lets both act until each
 * is offered a rematch. One helper looks for a rival through a link, another makes whatever move
 * is open, and a polling loop calls it for both in turn.
 */
import { type Device, eventually } from './Device.ts';
import { flow } from './flow.ts';

async function lookForRival(device: Device): Promise<void> {
  const link = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=quick_play_events';
  await device.openLink(`${link}&qv_game=quick_play_event_word_rivals`);
  await device.sees('Take one of two tiles for your rack.');
  await device.app.getByText(/^Play/).last().click();
}

const rematch = ({ app }: Device) => app.getByRole('button', { name: /^Rematch/ });

/** Does what is up to this player: takes a tile, or passes. */
async function goOn({ app }: Device): Promise<void> {
  // The game can move on between the look and the click. A short limit and swallowed failures turn
  // that into a missed try, which the caller's next round makes good.
  const timeout = 1000;
  // The tile has no name to find it by, so it is taken as the element right before the word "or".
  const tile = app.getByText('or', { exact: true }).locator('xpath=preceding-sibling::*[1]');
  const pass = app.getByRole('button', { name: 'Pass', exact: true }).last();
  if (await tile.isVisible()) await tile.click({ timeout }).catch(() => {});
  else if (await pass.isEnabled({ timeout }).catch(() => false)) await pass.click({ timeout }).catch(() => {});
}

flow('Two players meet for word rivals, play to the end and want a rematch', async ({ play, playSecond, turn }) => {
  await turn('Challenges', 'Quick play runs', true);
  await turn('Word rivals', 'A rival comes', 'never');
  const greta = await play('Small', 'Greta');
  const leo = await playSecond('Leo');
  await lookForRival(greta);
  await lookForRival(leo);
  await greta.sees('Score more points than Leo');
  await greta.picture('met', { isPassing: true });
  // Both boards have to be up before the game is moved near its end.
  for (const { app } of [greta, leo]) await app.getByRole('button', { name: 'Shuffle' }).waitFor();

  await turn('Word rivals', 'Near the end');
  const isOver = async () => {
    for (const device of [greta, leo]) await goOn(device);
    // Both offers have to stand at the same time, since each player presses one next.
    return (await rematch(greta).isVisible()) && rematch(leo).isVisible();
  };
  await eventually(isOver, true);
  for (const device of [greta, leo]) await rematch(device).click();
  await leo.sees('Score more points than Greta');
});
