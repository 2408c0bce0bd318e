import { reaction, type IReactionDisposer, type IReactionOptions } from 'mobx';

export type Following<T> = [
  read: () => T,
  act: (value: T, previous: T | undefined) => void,
  how?: Pick<IReactionOptions<T, true>, 'equals' | 'delay'>,
];

/** Acts on a state now and whenever it changes: code that loads later has missed the change that brought it. */
export const follow = <T>(name: string, ...[read, act, how]: Following<T>): IReactionDisposer =>
  reaction(read, (value, previous) => act(value, previous), { ...how, name, fireImmediately: true });
