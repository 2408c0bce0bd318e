/*
 * Plays all planned games and compares them, one JSON line each, with the file that storedGames
 * reads.
 */
import { expect, it } from 'vitest';
import { playStoredGames } from './playStoredGames';

it('keeps the games as two bots play them; `vitest -u` writes them anew', async () => {
  const lines = (await playStoredGames()).map(game => JSON.stringify(game));
  await expect(`[\n${lines.join(',\n')}\n]\n`).toMatchFileSnapshot('./storedGames.json');
}, 120_000);
