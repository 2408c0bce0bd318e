import { type Device, eventually } from './Device.ts';
import { flow } from './flow.ts';
import { askForAge, firstWord } from './newcomers.ts';
import { wordToSpell } from './signIn.ts';

/** As readers of the screen do it: by its name, without a finger on the place where it stands. */
const choose = (device: Device, name: string | RegExp, role: 'button' | 'radio' = 'button') =>
  device.app.getByRole(role, { name, exact: true }).first().press('Enter');

/** Chooses the button of a dialog that has just come, which takes no presses at first. */
async function answer(device: Device, title: string, button: string): Promise<void> {
  await device.sees(title);
  await eventually(() => device.app.getByTestId('early-presses').count(), 0);
  await choose(device, button);
}

flow('A newcomer who hears the screen signs up, tells their age and lays a first word', async ({ open, turn }) => {
  await askForAge(turn);
  await turn('Popups', 'One piece of news a day', false);
  const device = await open('Small');
  await choose(device, 'Continue with e-mail');
  await device.type('E-mail address', 'kim@lorimo.test');
  await choose(device, 'Next');
  for (const letter of await wordToSpell(device)) await choose(device, letter);
  await device.sees('Have a look at your mail');
  // The question comes over it, and before anything else.
  await device.sees('How old are you?');
  await choose(device, '18+', 'radio');
  await device.app.getByRole('radio', { name: '18+', checked: true }).waitFor();
  await answer(device, 'How old are you?', 'That’s me');
  await answer(device, 'Have a look at your mail', 'Let’s play');
  await answer(device, 'Who’s at your table?', 'Start 3 games');
  await answer(device, 'Tiles are on the table!', 'Let’s play');
  await device.sees('Your first word covers');
  for (const [index, letter] of Array.from(await firstWord(device)).entries()) {
    await choose(device, letter);
    await choose(device, new RegExp(`^row 8, column ${8 + index}(,|$)`));
    await device.app.locator('[data-part="rack"] button:focus').waitFor();
  }
  await device.seesNo('Your first word covers');
  await choose(device, 'Play');
  await device.sees('After every turn you draw');
  await device.picture('first-word');
});
