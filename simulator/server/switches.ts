/** Something of a service that the panel shows and changes. */
export type Switch = {
  readonly kind: 'toggle' | 'choice' | 'json' | 'action' | 'named';
  readonly read: () => unknown;
  readonly write: (value: never) => unknown;
  readonly options?: readonly string[];
};

export const toggle = (read: () => boolean, write: (on: boolean) => void): Switch => ({ kind: 'toggle', read, write });

export const choice = <Option extends string>(
  options: readonly Option[],
  read: () => Option,
  write: (option: Option) => void,
): Switch => ({ kind: 'choice', read, write, options });

/** For a member of what a service remembers. */
export const toggleOf = <Name extends string>(
  memory: { readonly now: Record<NoInfer<Name>, boolean> },
  name: Name,
): Switch =>
  toggle(
    () => memory.now[name],
    isOn => {
      memory.now[name] = isOn;
    },
  );

export const choiceOf = <Option extends string, Name extends string>(
  options: readonly Option[],
  memory: { readonly now: Record<NoInfer<Name>, NoInfer<Option>> },
  name: Name,
): Switch =>
  choice(
    options,
    () => memory.now[name],
    option => {
      memory.now[name] = option;
    },
  );

/** A whole record, edited as JSON. */
export const json = <T>(read: () => T, write: (value: T) => void): Switch => ({ kind: 'json', read, write });

export const action = (run: () => unknown): Switch => ({ kind: 'action', read: () => null, write: run });

/** One of many things, with what the panel changes of it: each field by its kind, as a switch, a text or JSON. */
export type Named = {
  readonly name: string;
  readonly fields: Readonly<Record<string, unknown>>;
  readonly isChanged: boolean;
  /** When a change shows, say. */
  readonly note?: string;
};

/** Many things, of which the panel shows the one that is picked. A change holds the fields that are new; without any the thing is to be as usual again. */
export const named = (
  read: () => readonly Named[],
  write: (change: Pick<Named, 'name'> & Partial<Pick<Named, 'fields'>>) => unknown,
): Switch => ({ kind: 'named', read, write });
