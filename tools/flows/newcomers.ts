import type { Device } from './Device.ts';
import type { Stage } from './flow.ts';

export async function askForAge(turn: Stage['turn']): Promise<void> {
  const ranges = [[10, 12], [13, 15], [16, 17], [18, -1]]; // prettier-ignore
  const Variables = { show: true, type: 'range', cooldown: 86_400, min_age: 13, ranges };
  await turn('Experiments', 'Name', { name: 'RegionalAgeGate', fields: { Variables } });
  await turn('Experiments', 'Name', { name: 'AgeGateTest', fields: { Variables: { enabled_final: true } } });
}

/** Two letters that make a word in English, whatever else is on the rack. */
const shortWords =
  'AD AH AM AN AS AT AX AY BE BY DO EH EN ER EX GO HA HE HI IF IN IS IT LA LO MA ME MI MY NO OF OH ON OR OX PA PI RE SO TO UP US WE YO';

/** A word of two letters that the player's tiles spell. */
export async function firstWord(device: Device): Promise<string> {
  const rack = device.app.locator('[data-part="rack"]').getByRole('button');
  const letters = (await rack.evaluateAll(tiles => tiles.map(tile => tile.ariaLabel ?? tile.textContent))).map(String);
  return shortWords.split(' ').find(([first, second]) => letters.includes(first!) && letters.includes(second!))!;
}
