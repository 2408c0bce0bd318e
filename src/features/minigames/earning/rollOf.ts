import { sha1Hex } from '@/net/request/sha1Hex';

/** As many hexadecimal digits as a number holds exactly. */
const kDigits = 13;

/** A number from 0 up to 1 for one tile of a game and one kind of point: the same on all of the player's devices. */
export const rollOf = (gameId: number, tileId: number, eventDooberId: string): number =>
  parseInt(sha1Hex(`${gameId}/${tileId}/${eventDooberId}`).slice(0, kDigits), 16) / 16 ** kDigits;
