/*
 * Plays on the board and checks what the players then see, from laying tiles by drag, tap and
 * keyboard to passing, resigning, chat, links and a newcomer’s tour. The helpers at the top find
 * squares and rack tiles and move one tile at a time; openGame returns only when the board shows
 * whose turn it is. Squares are counted from 0, whereas the labels that keyTo looks for count rows
 * and columns from 1. The flows rely on given scores, racks and game numbers, so a change to that
 * data has to be carried over here.
 */
import { deepEqual, ok } from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import type { Device } from './Device.ts';
import { eventually } from './Device.ts';
import { flow, type Model } from './flow.ts';
import { seesHome, signIn } from './signIn.ts';

const square = (device: Device, index: number) => device.app.locator(`[data-square="${index}"]`);
const rackTile = (device: Device, letter: string) =>
  device.app.locator('[data-part="rack"]').getByRole('button', { name: letter, exact: true }).first();

/** The board's own. On a tablet the games beside it suggest opponents to play with. */
const playButton = (device: Device) => device.app.getByRole('button', { name: 'Play', exact: true }).last();

/**
 * The point in page coordinates, as the mouse needs it: a box at 100, 40 of 30 by 30 gives 115,
 * 55. The place must be visible, or there is no box to measure.
 */
async function middleOf(place: Locator): Promise<[number, number]> {
  const { x, y, width, height } = (await place.boundingBox())!;
  return [x + width / 2, y + height / 2];
}

/** Holds a tile over a square; the caller lets go of it. */
async function dragTo(device: Device, letter: string, index: number): Promise<void> {
  const { mouse } = device.page;
  const end = await middleOf(square(device, index));
  await mouse.move(...(await middleOf(rackTile(device, letter))));
  await mouse.down();
  // The way is made in ten small moves, so that the page sees a drag and not one jump.
  await mouse.move(...end, { steps: 10 });
}

async function tapTo(device: Device, letter: string, index: number): Promise<void> {
  await rackTile(device, letter).click();
  await square(device, index).click();
}

/** Without a finger, as a keyboard and a screen reader do. */
async function keyTo(device: Device, letter: string, row: number, column: number): Promise<void> {
  await rackTile(device, letter).press('Enter');
  // The label must go on with a comma or end here; otherwise column 1 would match column 10 as
  // well.
  const place = new RegExp(`^row ${row}, column ${column}(,|$)`);
  await device.app.getByRole('group', { name: 'Board' }).getByRole('button', { name: place }).press(' ');
}

/** Opens the game of which home says this. */
async function openGame(device: Device, text: string): Promise<void> {
  await device.press(text);
  // The game may wait for either player, so the Play button or the words about the other’s move
  // will do.
  await playButton(device).or(device.app.getByText('’s move')).last().waitFor();
}

/** The score of the game between Maya and Greta in which it is Maya's turn. */
const kScore = '78 – 101';

for (const model of ['Small', 'Phone', 'Tablet'] satisfies Model[]) {
  flow(`A word is laid on the board of a ${model.toLowerCase()} device`, async ({ play }) => {
    const device = await play(model);
    await openGame(device, kScore);
    const button = playButton(device);
    await device.picture('open');

    await dragTo(device, 'C', 9);
    await device.picture('held');
    await device.page.mouse.up();
    await tapTo(device, 'R', 10);
    // C and R alone make no word that could be played, so the button has to stay disabled.
    deepEqual(await button.isDisabled(), true);
    await tapTo(device, 'U', 11);
    await tapTo(device, 'D', 12);
    await tapTo(device, 'E', 13);
    await eventually(() => button.innerText(), 'Play\n28');
    await device.picture('laid');

    await device.press('Recall');
    await eventually(() => button.isDisabled(), true);
    // The same squares as before, by their labels: index 9 is row 1, column 10, and the last
    // letter, E, comes to column 14.
    for (const [index, letter] of Array.from('CRUDE').entries()) await keyTo(device, letter, 1, 10 + index);
    await button.press('Enter');
    await device.sees('Greta’s move');
    await device.picture('played');
  });
}

const kFinishedGames =
  'https://www.lorimo.example/?qv_action=navigate&qv_screen=games_list&qv_games_list_section=completed_games';

flow('The opponent plays while the board is open', async ({ play }) => {
  const device = await play();
  // Games that wait for others stand above the finished ones, and are drawn only when they come near.
  await device.openLink(kFinishedGames);
  await device.press('Inês');
  await device.sees('Inês’s move');
  // The order matters: first who moves, then the move itself, which has null for a value.
  for (const [name, value] of [
    ['Player', 'Inês'],
    ['Moves now', null],
  ])
    await device.server('PUT', 'switch', { service: 'Games', name, value });
  await device.sees('Inês played');
  await device.app.getByRole('button', { name: 'Play', exact: true }).waitFor();
  await device.picture('own-turn');
  await device.press('Back');
  await seesHome(device);
});

flow('Turning the device keeps the tiles on the board, and a link changes its game', async ({ play }) => {
  const device = await play('Tablet', 'Maya', { platform: 'android' });
  await openGame(device, kScore);
  await tapTo(device, 'C', 9);
  await device.set('Held', 'Upright');
  await tapTo(device, 'R', 10);
  // C was laid before the device was turned; if the board had lost it, it would be back in the
  // rack.
  deepEqual(await rackTile(device, 'C').count(), 0);
  await device.picture('upright');
  // What opens beside the board has the banner to itself: it leaves the scores and the way back in sight.
  await device.press('Dictionary');
  const banner = device.app.getByRole('complementary', { name: 'Advertisement' });
  // More than 300 pixels from the left edge, the banner keeps off the part that stays in sight.
  ok((await banner.evaluate(element => element.getBoundingClientRect().left)) > 300);
  await device.back();
  await banner.waitFor({ state: 'hidden' });
  await device.openLink('https://www.lorimo.example/?qv_action=game&qv_game_id=5002');
  await rackTile(device, 'G').waitFor();
  await device.back();
  await seesHome(device);
});

flow('Another game can be opened beside what lies over the board of a tablet', async ({ play }) => {
  const device = await play('Tablet');
  await openGame(device, kScore);
  await device.press('Stickers');
  await device.sees('Lay a word first, then a sticker');
  // Home has the same games, and lies below the board.
  await device.app.getByText('46 – 58').last().click();
  await device.seesNo('Lay a word first, then a sticker');
  await rackTile(device, 'O').waitFor();
});

flow('Both players see how their game ends', async ({ play, playSecond }) => {
  const maya = await play();
  const greta = await playSecond('Greta');
  await openGame(greta, 'You played CHART for 27');
  await openGame(maya, kScore);
  // Maya is to move, so the turns go Maya, Greta, Maya, Greta, and these four passes in a row end
  // the game. The scores stay at 78 and 101, hence the 23.
  for (const device of [maya, greta, maya, greta]) {
    await device.press('Pass');
    await device.app.getByRole('dialog').getByRole('button', { name: 'Pass', exact: true }).click();
  }
  await greta.sees('You win by 23!');
  await maya.sees('Greta wins by 23');
});

flow('A small board has its chat behind More, and back closes a question first', async ({ play }) => {
  const device = await play('Small', 'Maya', { platform: 'android' });
  await openGame(device, '46 – 58');
  const question = device.app.getByRole('dialog');
  const more = device.app.getByRole('button', { name: 'More', exact: true });
  await eventually(() => more.innerText(), '1\nMore');
  await device.picture('unread');
  await more.click();
  await device.picture('more');
  await question.getByRole('button', { name: 'Chat' }).click();
  await device.sees('Would you like to chat with Amina?');
  await device.back();
  await device.seesNo('Would you like to chat with Amina?');
  await device.picture('returned');
  // Back has to close the chat question without leaving the menu of More open behind it.
  await eventually(() => question.count(), 0);

  await device.press('Pass');
  await device.sees('Pass this turn?');
  await device.back();
  await eventually(() => question.count(), 0);
  await device.picture('closed');
  await more.waitFor();
  // With no question left, the next back leaves the board.
  await device.back();
  await seesHome(device);
});

flow('The board asks before a game is given up, and before one begins', async ({ play }) => {
  const device = await play('Phone', 'Maya', { platform: 'android' });
  await openGame(device, kScore);
  // Opens the question from the board; each of the three calls is followed by another way out of
  // it: back, Cancel and resigning.
  const askToResign = async () => {
    await device.press('More');
    await device.press('Resign');
    await device.sees('Give up this game?');
  };
  await askToResign();
  await device.picture('resign');
  await device.back();
  await device.seesNo('Give up this game?');
  await askToResign();
  await device.press('Cancel');
  await device.seesNo('Give up this game?');
  await askToResign();
  // The menu’s Resign has led to the question; this one confirms it.
  await device.press('Resign');
  await device.sees('You have given up');
  await device.press('See the board');
  await device.press('Back');

  await device.press('Kofi');
  await device.sees('Kofi wants to play with you!');
  await device.picture('proposal');
  // Some touch its notification, too.
  await device.openLink('https://www.lorimo.example/?qv_action=game&qv_game_id=5006');
  await device.settles();
  await device.press('Decline');
  await device.sees('You have declined');
});

flow('A new player is shown around the board', async ({ open }) => {
  const device = await open('Tablet');
  await signIn(device, 'Hana');
  await device.sees('Who’s at your table?');
  await device.press('Start 3 games');
  await device.press('Let’s play');
  await device.sees('Spell a word!');
  await device.sees('star in the middle');
  await device.set('Held', 'Upright');
  await device.picture('tour');
  // The touch that ends the tip takes the tile as well.
  await device.app.locator('[data-tile="slot-2"]').click();
  // The pressed state shows that the tile is picked up by the same click that closes the tip.
  await device.app.locator('[data-tile="slot-2"][aria-pressed="true"]').waitFor();
  await device.seesNo('star in the middle');
});
