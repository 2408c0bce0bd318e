/*
 * Plays against bots, with and without a network, and checks how such games begin, go on and are
 * rewarded. passTurn hands the move over without laying anything, while lay plays a real word tile
 * by tile. Two flows call turn before play, so that the experiment or the visiting bot is already
 * there when the app starts; the others start the app first and steer it afterwards.
 */
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { opponentsIn } from './gamesList.ts';

const passTurn = async (device: Device) => {
  // Two buttons named Pass follow each other: the board’s, then the one in the dialog that
  // confirms.
  await device.press('Pass');
  await device.app.getByRole('dialog').getByRole('button', { name: 'Pass', exact: true }).click();
};

flow(
  'Without a network a practice game goes on after a new start, and two taps bring one rematch',
  async ({ play }) => {
    const device = await play();
    await device.set('Network', 'Offline');
    await device.sees('You’re offline');
    await device.press('Practice');
    await device.sees('Otto plays along');
    await device.press('Start game');
    await passTurn(device);
    await device.sees('Otto played');
    await device.restart();
    // Still offline: the game must come from what the device itself has kept.
    await eventually(() => opponentsIn(device, 'Your turn'), ['Practice']);
    await device.press('Practice');
    await device.sees('Otto played');

    await device.press('More');
    await device.press('Resign');
    await device.sees('Give up this game?');
    await device.press('Resign');
    // Both taps of the double click count as one wish; a second game would show up as a second
    // Practice in the list below.
    await device.app.getByRole('dialog').getByRole('button', { name: 'Rematch' }).dblclick();
    await device.sees('The first word covers the star');
    await device.press('Back');
    await device.sees('Your turn');
    await device.picture('rematch');
    await eventually(() => opponentsIn(device, 'Your turn'), ['Practice']);
  },
);

flow('On Android, too, a practice game begins on a board, and so does the next game', async ({ play }) => {
  const device = await play('Phone', 'Maya', { platform: 'android' });
  const board = device.app.locator('[data-testid="gameboard-screen"] .native-board');
  await device.set('Network', 'Offline');
  await device.sees('You’re offline');
  await device.press('Practice');
  await device.sees('Otto plays along');
  await device.press('Start game');
  await board.waitFor();
  await device.picture('android');
  await device.back();
  await device.sees('Your turn');
  await device.set('Network', 'Online');
  // The practice game alone makes one; more than one means that the server’s games have come in
  // too.
  await eventually(async () => (await opponentsIn(device, 'Your turn')).length > 1, true);
  const opponent = (await opponentsIn(device, 'Your turn')).find(name => name !== 'Practice');
  // The comma ends the name in the label, so a longer name with the same beginning doesn’t match.
  await device.app.locator(`[role=button][aria-label^="${opponent},"]`).first().click();
  await board.waitFor();
});

/** Lays tiles of the rack in a row of squares, which are counted from the top left. */
async function lay(device: Device, letters: string, square: number): Promise<void> {
  const rack = device.app.locator('[data-part="rack"]');
  for (const [index, letter] of Array.from(letters).entries()) {
    await rack.getByRole('button', { name: letter, exact: true }).first().click();
    // The word goes to the right: SMILE from 112 fills the squares 112 to 116.
    await device.app.locator(`[data-square="${square + index}"]`).click();
  }
  await device.app.getByRole('button', { name: 'Play', exact: true }).click();
}

flow('The first game is laid down, then it goes its own way', async ({ play }) => {
  const device = await play();
  await openDebugSection(device, 'Practice Mode');
  await device.press('Start the First Game');
  await device.sees('Lay the word that shows on the board');
  await device.picture('planned');
  await lay(device, 'SMILE', 112);
  // Four planned tiles, as many as AGLE has letters, must show before the next word is laid.
  await eventually(() => device.app.locator('.tile.planned').count(), 4);
  await lay(device, 'AGLE', 56);
  await device.sees('Otto played');
  await eventually(() => device.app.locator('.tile.planned').count(), 0);
  await device.picture('free');
});

flow('A bot that is challenged by name answers', async ({ play }) => {
  const device = await play();
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=create_game');
  await device.picture('ways');
  await device.press('Find by username');
  await device.type('Username', 'ivy');
  await device.press('Find player');
  await device.sees('New game with');
  await device.picture('challenge');
  await device.press('Start game');
  await passTurn(device);
  // Without a vowel she swaps.
  await device.sees(/Ivy (played|swapped)/);
  await device.picture('answered');
});

flow('A planned game against a bot is announced, and a touch opens it', async ({ play, turn }) => {
  const fields = { Variables: { practice_partners_seconds: [20, 600] } };
  await turn('Experiments', 'Name', { name: 'ForcedPracticePartnersAutoStart', fields });
  const device = await play();
  await device.sees('Your turn');
  await device.sees('Somebody wants to play');
  await device.picture('announced');
  await device.press('Somebody wants to play');
  await device.sees(/(Pip|Dora|Rex|Fay) played/);
  await device.press('Accept');
  await device.press('Back');
  await openDebugSection(device, 'Practice Partners');
  await device.sees('Scheduled Forced Autostart Games (1)');
  await device.picture('debug');
});

flow('The third win against a famous bot brings its frame', async ({ play, turn }) => {
  await turn('Bots', 'Famous visitor', 'Lady Lexicon');
  const device = await play();
  const giveUp = () => turn('Bots', 'Visitor gives up against Maya');
  // Two of the three wins; the list of results must show both before the third game is opened.
  for (const _ of [1, 2]) await giveUp();
  await device.press('4 results');
  await eventually(() => device.app.getByText('Gave up. You won').count(), 2);
  // The link names the opponent, not a game, and leads to a board on which she has played.
  await device.openLink('https://www.lorimo.example/?qv_action=game&qv_opponent_id=19');
  await device.sees('Lady Lexicon played');
  // The third win, the one that earns the frame.
  await giveUp();
  await device.app.getByRole('button', { name: 'Get your reward' }).last().click();
  await device.sees('You did it!');
  await device.picture('frame');
  await device.press('Use');
  // Use has to reach the server exactly once, and with the answer 200.
  await eventually(() => device.countOf('PUT networkaccount/profiles', 200), 1);
});
