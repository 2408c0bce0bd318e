/*
 * Maya opens a game by link and blocks Greta through the chat's options, after which that game is
 * gone from her list. She then unblocks her on the page of blocked players, and a link with
 * Greta's id offers a game again.
 */
import { flow } from './flow.ts';
import { openSettings } from './signIn.ts';

const link = 'https://www.lorimo.example/?qv_action=game';

flow(
  'Maya blocks an opponent, frees her on the page of blocked players, and plays with her again',
  async ({ play }) => {
    const maya = await play();
    // The blocked players are shown on a web page in an iframe, which needs a locator of its own.
    // It is looked up at each use, so it can be made before the page is open.
    const page = maya.app.frameLocator('iframe[title="Web page"]');
    await maya.openLink(`${link}&qv_game_id=5001`);
    await maya.app.getByRole('button', { name: /^Chat/ }).last().click();
    await maya.press('To the chat');
    await maya.press('Options');
    await maya.press('Block Greta');
    await maya.picture('question');
    await maya.press('Block');
    await maya.sees('Your turn');
    await maya.seesNo('78 – 101');

    await openSettings(maya);
    await maya.press('Blocked players');
    await page.getByText('Unblock Greta').click();
    await page.getByText('You can play with Greta again.').waitFor();
    await maya.back();
    await maya.sees('Notifications');
    await maya.openLink(`${link}&qv_opponent_id=102`);
    await maya.app.getByRole('button', { name: 'Play', exact: true }).last().waitFor();
  },
);
