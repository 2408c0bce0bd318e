import type { Player } from './players';
import { memory } from './service';

/** By platform, as the app names itself. */
const products = ['Lorimo3', 'NewLorimoAndroid'];

/** Who has accepted new terms, and for which products; nothing while there are none. */
const accepted = memory((): Map<number, readonly string[]> | undefined => undefined);

/** Newcomers accept them by signing up. */
export const acceptedTerms = ({ id }: Player): Readonly<Record<string, true>> =>
  Object.fromEntries((accepted.now ? (accepted.now.get(id) ?? []) : products).map(product => [product, true]));

export const acceptTerms = ({ id }: Player, product: string): unknown =>
  accepted.now?.set(id, [...(accepted.now.get(id) ?? []), product]);

/** Everybody has to accept them. */
export function renewTerms(): void {
  accepted.now = new Map();
}
