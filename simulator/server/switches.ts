/** Something of a service that the panel shows and changes. */
export type Switch = {
  readonly kind: 'toggle' | 'choice' | 'json' | 'action';
  readonly read: () => unknown;
  readonly write: (value: never) => void;
  readonly options?: readonly string[];
};

export const toggle = (read: () => boolean, write: (on: boolean) => void): Switch => ({ kind: 'toggle', read, write });

export const choice = <Option extends string>(
  options: readonly Option[],
  read: () => Option,
  write: (option: Option) => void,
): Switch => ({ kind: 'choice', read, write, options });

/** A whole record, edited as JSON. */
export const json = <T>(read: () => T, write: (value: T) => void): Switch => ({ kind: 'json', read, write });

export const action = (run: () => void): Switch => ({ kind: 'action', read: () => null, write: run });
