import { memory } from './service';

type Challenge = { readonly word: string; readonly tiles: readonly string[] };

const words = ['PLAY', 'WORD', 'TILE', 'GAME', 'HINT'];
const challenges = memory(() => new Map<string, Challenge>());

/** A word and its tiles, out of order. */
export function makeChallenge() {
  const id = String(challenges.now.size + 1);
  const word = words[challenges.now.size % words.length]!;
  const challenge = { word, tiles: word.split('').reverse() };
  challenges.now.set(id, challenge);
  return { id, ...challenge };
}

/** The answer names the challenge and the places of the tiles that spell its word: `1:3,2,1,0`. It counts once. */
export function isSolved(answer: string | undefined): boolean {
  const [id = '', places = ''] = answer?.split(':') ?? [];
  const challenge = challenges.now.get(id);
  challenges.now.delete(id);
  const order = places.split(',').map(Number);
  return challenge !== undefined && order.map(place => challenge.tiles[place]).join('') === challenge.word;
}
