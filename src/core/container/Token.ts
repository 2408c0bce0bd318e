declare const resolved: unique symbol;

/**
 * The name of a singleton, carrying the type of what it resolves to. A plain string at run time:
 * also the `name` of the store bound to it and the key under which that store's state is kept.
 */
export type Token<T> = string & { readonly [resolved]: { readonly type: T } };

/** What a token resolves to. */
export type Resolved<K extends Token<unknown>> = K extends Token<infer T> ? T : never;

/** Token strings outlive a build: device storage and the server hold data under them. Never change one. */
export const token = <T>(name: string): Token<T> => name as Token<T>;

/**
 * What each token resolves to, by its text. A class adds itself where it is declared, so that nobody edits the tables:
 * `declare module '@/core/container/Token' { interface Bound { CoinStore: CoinStore } }`
 */
export interface Bound {}

/**
 * What code asks of classes that other features are still to bring, in a list of its own for each that asks:
 * `interface Expected { links: { ReferralStore: LinkedReferrals } }`. A class that adds itself to `Bound` takes the place
 * of all that is expected of it, and the compiler then finds what it lacks.
 */
export interface Expected {}
type Wish<Name, Asker> = Asker extends keyof Expected
  ? Name extends keyof Expected[Asker]
    ? (value: Expected[Asker][Name]) => void
    : never
  : never;
type AllWishes<Name> = [Wish<Name, keyof Expected>] extends [(value: infer All) => void] ? All : unknown;

type BoundTo<Name extends string> = Name extends keyof Bound ? Bound[Name] : AllWishes<Name>;

/** The token of a class that adds itself to `Bound`; until it is there, of something unknown. */
export const tokenOf = <const Name extends string>(name: Name): Token<BoundTo<Name>> => token(name);

/** Wishes whose class is there already have no effect any more: the compiler names them, and they go. */
type None<Names extends never> = Names;
export type Settled = None<{ [Asker in keyof Expected]: Extract<keyof Expected[Asker], keyof Bound> }[keyof Expected]>;
