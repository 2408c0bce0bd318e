/*
 * Plays the club's secret word on two models, from the introduction through two guesses to sharing
 * the result, and takes a picture at each stage. The rules open over the puzzle, so going back
 * twice comes before the first letter.
 */
import { flow } from './flow.ts';
for (const model of ['Tiny', 'Phone'] as const)
  flow(`tmp puzzle ${model}`, async ({ play }) => {
    const device = await play(model as never);
    await device.app.getByRole('tab', { name: 'Clubs' }).click();
    await device.press('Nice!');
    const press = (name: string) => device.app.getByRole('button', { name, exact: true }).last().click();
    await press('Secret word');
    await device.picture('tour');
    await device.press('Let’s go');
    await device.sees('Any questions?');
    await device.back();
    await device.sees('Rules out 4 letters');
    await device.back();
    for (const letter of 'LIGHT') await press(letter);
    await press('Guess');
    // A fixed wait, as no text is awaited after this guess; the picture and the next letters come
    // after it.
    await new Promise(done => setTimeout(done, 4000));
    await device.picture('board');
    for (const letter of 'CORAL') await press(letter);
    await press('Guess');
    await device.sees('In 5 guesses');
    await device.picture('solved');
    await device.press('Share with the club');
    await new Promise(done => setTimeout(done, 3000));
    await device.picture('shared');
  });
